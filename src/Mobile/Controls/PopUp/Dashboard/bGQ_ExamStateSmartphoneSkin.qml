import App.Dashboard

/// A professional driver's exams on phones.
DriverExamList {}
