import Varn.Components

/// A count below or beside its mark. A screen reader says what is counted.
Label {
    /// "correct", "wrong", "open" or nothing.
    property string result

    spoken: text + " " + Texts.get(result === "correct" ? "Access.Right" : result === "wrong" ? "Access.Wrong"
                                 : result === "open" ? "NVLearningState.UnratedAnswered" : "LearningState.Unanswered")
}
