import App.Dashboard

/// The exams on phones.
ExamStateSkin {}
