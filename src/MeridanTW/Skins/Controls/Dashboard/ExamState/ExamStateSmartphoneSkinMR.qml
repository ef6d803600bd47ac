import App.Dashboard

/// The exams of this edition on phones.
ExamStateSkinMR {}
