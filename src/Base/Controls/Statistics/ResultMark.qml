import QtQuick
import Varn.Components

/// A tick for right answers, a cross for wrong ones, a pen for those in the student's own words, an empty ring for
/// those that are not given yet.
Rectangle {
    id: mark
    /// "correct", "wrong", "open" or nothing.
    property string result
    /// What a screen reader says. Nothing where a text beside the mark or the control around it says it.
    property string spoken: result === "correct" ? Texts.get("Access.Right")
                          : result === "wrong" ? Texts.get("Access.Wrong") : ""
    readonly property bool isRead: ScreenReader.isListening && describe()

    /// Screens have many of them, and a screen reader seldom asks.
    function describe() {
        Accessible.ignored = Qt.binding(() => spoken === "")
        Accessible.name = Qt.binding(() => spoken)
        Accessible.role = Accessible.StaticText
        return true
    }

    border.color: Theme.color.tileFontColor
    border.width: result ? 0 : Guide.strongLine
    color: result === "correct" ? Theme.color.feedbackCorrectFill
         : result === "wrong" ? Theme.color.feedbackWrongFill
         : result === "open" ? Theme.color.feedbackOpenFill : "transparent"
    implicitHeight: Guide.markIcon
    implicitWidth: implicitHeight
    radius: height / 2

    SWFSymbol {
        anchors.centerIn: parent
        fill: mark.result === "correct" ? Theme.color.tileDarkFontColor : Theme.color.themeIconFill
        height: Math.round(mark.height * 0.7)
        source: mark.result === "correct" ? "iconCorrect"
              : mark.result === "wrong" ? "iconWrong" : mark.result === "open" ? "iconOpenQuestion" : ""
    }
}
