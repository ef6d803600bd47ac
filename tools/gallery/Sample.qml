import QtQuick
import Varn.Components

/// A component once in each state of its skin, with the state's name above it.
Column {
    id: sample
    property string title
    /// One sample of a page can show the keyboard's focus as well.
    property bool showsFocus: false
    default property Component component
    property var states: []

    spacing: Guide.space2
    width: parent.width

    Label {
        anchors.left: parent.left
        font.bold: true
        font.pixelSize: Guide.labelText
        text: sample.title
    }
    Loader {
        sourceComponent: sample.component
        visible: false
        onLoaded: sample.states = (item as SkinnedComponent).skin.skinStates.split(/\s+/)
    }
    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space4

        Repeater {
            model: sample.showsFocus ? sample.states.concat("keyboardFocus") : sample.states

            Column {
                id: example
                required property string modelData
                readonly property string state: modelData.split(":")[0]
                spacing: Guide.space1

                Label {
                    anchors.left: parent.left
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.captionText
                    text: example.state
                }
                Loader {
                    id: loader
                    readonly property Skin skin: (item as SkinnedComponent)?.skin ?? null

                    function holdState() {
                        if (skin && example.state !== "keyboardFocus")
                            skin.setCurrentState(example.state)
                    }
                    anchors.left: parent.left
                    sourceComponent: sample.component
                    onLoaded: {
                        if (example.state === "keyboardFocus")
                            Qt.callLater(() => item.forceActiveFocus(Qt.TabFocusReason)) // once it is shown
                    }
                    onSkinChanged: holdState()
                }
                Connections {
                    target: loader.skin
                    // The component names the state that it is in whenever something about it changes.
                    function onOnChanged() { loader.holdState() }
                }
            }
        }
    }
}
