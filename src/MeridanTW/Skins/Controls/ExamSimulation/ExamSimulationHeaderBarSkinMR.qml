import App.Exam

/// The header of an exam on tablets.
ExamHeader {}
