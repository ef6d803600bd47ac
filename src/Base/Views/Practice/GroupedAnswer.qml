import App.Buttons
import App.Practice

/// One of the answers in a group.
MultipleChoiceAnswer {
    readonly property AnswerGroup answers: parent as AnswerGroup

    compact: answers?.isCrowded ?? false
    enabled: !(answers?.isLocked ?? false)
    showFeedback: answers?.isJudged ?? false
    width: answers?.width ?? 0
}
