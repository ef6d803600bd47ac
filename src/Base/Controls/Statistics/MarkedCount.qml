import QtQuick
import Varn.Components

/// A count behind its mark.
Row {
    property alias count: count
    property alias mark: mark
    property alias result: mark.result
    /// What is counted.
    readonly property string kind: Texts.get(result === "correct" ? "Access.Right" : result === "wrong" ? "Access.Wrong"
                                             : result === "open" ? "NVLearningState.UnratedAnswered"
                                                                 : "LearningState.Unanswered")

    spacing: Guide.space1 + 2

    ResultMark {
        id: mark
        spoken: ""
    }
    Label {
        id: count
        anchors.verticalCenter: mark.verticalCenter
        font.bold: true
        height: mark.height // the room around the letters is no part of the row
        spoken: text + " " + parent.kind
    }
}
