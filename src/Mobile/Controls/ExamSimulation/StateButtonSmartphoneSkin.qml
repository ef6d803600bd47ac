import App.Exam

/// The frame of the question in sight lies around its cell.
ExamCell {
    id: skin

    border.anchors.margins: hostComponent.current ? -3 : 0
    border.border.width: hostComponent.current || hostComponent.answered ? 3 : 0
    border.radius: hostComponent.current ? 3 : 0
}
