import QtQuick
import Varn.Components
import App.Buttons
import App.Design

/// In place of the answers of a question that begins with a film: the way to the film, and from it to the question.
Column {
    id: film
    property real buttonWidth: 340
    property alias info: info
    property alias showQuestion: show
    property alias startVideo: start
    /// How often the film can still be seen.
    property alias starts: starts

    spacing: Guide.space3

    Label {
        id: starts
        color: Theme.color.tileFontColor
        visible: text !== ""
        width: parent.width
        wrapMode: Text.Wrap
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space3

        SettingButton {
            id: start
            iconSource: "iconPlayVideo"
            label: Texts.get("Question.StartVideo")
            width: film.buttonWidth
        }
        InfoButton {
            id: info
            accessibleName: Texts.get("Question.VideoInfo")
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    SettingButton {
        id: show
        anchors.left: parent.left
        iconSource: "iconForward"
        label: Texts.get("Question.ShowQuestion")
        width: film.buttonWidth
    }
}
