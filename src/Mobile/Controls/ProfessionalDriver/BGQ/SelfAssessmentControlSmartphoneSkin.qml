import App.DriverExam

/// The points on phones.
SelfAssessmentControlSkin {}
