import App.Dashboard

/// The counts alone, in tall rows.
QuestionShares {
    implicitHeight: 426
    implicitWidth: 936
    rowHeight: hasOpenQuestions ? 86 : 114
}
