import App.Exam

/// In a classroom everybody sees at once which answers were right.
ExamCell {
    id: skin

    border.border.width: hostComponent.current ? 2 : 1
    isJudged: hostComponent.isReview || hostComponent.isPresentation
}
