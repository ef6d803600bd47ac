import QtQuick
import Varn.Components
import App.Keyboards
import App.Practice
import App.QuestionBars

/// The question on the whole screen. The keys cover the commands while a number is typed.
QuestionScreen {
    id: skin
    property alias numbers: numbers
    property alias tools: tools
    /// The Enter key on the screen leads from the first number to the second. Otherwise it ends the typing.
    property bool enterLeadsOn: false
    /// Where the controls below the answers begin.
    property real controlsTop: commandRow.y
    readonly property bool isTyping: on.keyboardStates && (tiNumericAnswer1.focused || tiNumericAnswer2.focused)

    function onOutsideNumericKeyboardClick() {
        btnNext.forceActiveFocus()
    }

    answersBottom: (isTyping ? keys.y - column.y : controlsTop) - Guide.space3
    implicitHeight: 570
    implicitWidth: 960
    resultPanel.anchors.left: variationOverlay.left
    resultPanel.anchors.right: variationOverlay.right
    resultPanel.anchors.top: tools.bottom
    resultPanel.anchors.topMargin: Guide.space2

    QuestionToolBarSmartphone {
        id: tools
        anchors.left: skin.variationOverlay.left
        anchors.right: skin.variationOverlay.right
        anchors.top: skin.variationOverlay.bottom
        anchors.topMargin: Guide.space2
        height: 88
        questions: skin.hostComponent.questions
    }
    QuestionIndexSmartphoneBar {
        id: numbers
        anchors.bottom: parent.bottom
        anchors.left: skin.variationOverlay.left
        anchors.right: skin.variationOverlay.right
        height: 64
        questions: skin.hostComponent.questions
    }
    Connections {
        function onEnter() {
            if (skin.enterLeadsOn && skin.on.numeric2States)
                skin.tiNumericAnswer2.forceActiveFocus()
            else
                skin.onOutsideNumericKeyboardClick()
        }
        target: skin.tiNumericAnswer1
    }
    Connections {
        function onEnter() { skin.onOutsideNumericKeyboardClick() }
        target: skin.tiNumericAnswer2
    }
    KeyboardPlate {
        id: keys
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.space2
        anchors.left: skin.column.left
        anchors.leftMargin: -Guide.space3
        anchors.right: parent.right
        anchors.rightMargin: Guide.space2
        height: 180
        visible: skin.isTyping

        NumericKeyboard {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.space2
            anchors.right: commands.left
            anchors.rightMargin: Guide.space4
            anchors.top: parent.top
            tabOrder: [skin.tiNumericAnswer1, skin.tiNumericAnswer2]
        }
        CommandKeyboard {
            id: commands
            anchors.bottom: parent.bottom
            anchors.margins: Guide.space2
            anchors.right: parent.right
            anchors.top: parent.top
            order: [1, 2, 0, 3]
            tabOrder: [skin.tiNumericAnswer1, skin.tiNumericAnswer2]
            width: 134

            onClose: skin.onOutsideNumericKeyboardClick()
        }
    }
    // A press beside the keys ends the typing, whatever takes it: an item on top only looks on.
    Item {
        anchors.fill: parent
        z: 1

        PointHandler {
            enabled: skin.isTyping
            margin: Guide.headerHeight // the title above the screen is beside the keys, too
            onActiveChanged: {
                if (active && !keys.contains(keys.mapFromItem(parent, point.position)))
                    skin.onOutsideNumericKeyboardClick()
            }
        }
    }
}
