import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Labels
import App.Practice
import App.Scrollers

/// At first what the choice is for; the lessons take its place when the student wants to choose.
Skin {
    id: skin
    property alias btnContinue1: next
    property alias btnContinue2: nextInSelection
    property alias btnShowSelection: showSelection
    property alias chkUseDefault: useDefault
    property alias decoImage: background
    property TheoryLessonSelectionView hostComponent
    property alias lblInfo: info
    property alias lblSubTitle: row.infoDisplay
    property alias lblTitle: row.titleDisplay
    property alias scroller: scroller
    property alias theoryLessonGroup: lessons

    skinStates: "info selection"
    implicitHeight: 570
    implicitWidth: 960

    Card {
        anchors.fill: parent
        flat: true
    }
    FailsafeImage {
        id: background
        anchors.fill: parent
        crop: true
    }
    TitleRow {
        id: row
        anchors.left: parent.left
        anchors.right: parent.right
        iconSource: "iconGuidedLearnpath"
    }
    ShrinkingLabel {
        id: info
        anchors.bottom: useDefault.top
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        anchors.top: row.bottom
        anchors.topMargin: 0
        verticalAlignment: Text.AlignTop
        visible: skin.on.info
    }
    Scroller {
        id: scroller
        anchors.bottom: buttons.top
        anchors.bottomMargin: Guide.space3
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: row.bottom
        visible: skin.on.selection

        FixedDataGroup { id: lessons }
    }
    CheckBox {
        id: useDefault
        anchors.bottom: skin.on.info ? buttons.top : buttons.bottom
        anchors.bottomMargin: skin.on.info ? Guide.space3 : (buttons.height - height) / 2
        anchors.left: buttons.left
        width: skin.on.info ? buttons.width : showSelection.width
    }
    Item {
        id: buttons
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.cardPadding
        anchors.right: parent.right
        height: Guide.commandHeight

        ContinueButton {
            id: showSelection
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.top: parent.top
            shown: skin.on.info
            width: (parent.width - Guide.space3) / 2
        }
        ContinueDefaultButton {
            id: next
            anchors.bottom: parent.bottom
            anchors.right: parent.right
            anchors.top: parent.top
            shown: skin.on.info
            width: showSelection.width
        }
        ContinueDefaultButton {
            id: nextInSelection
            anchors.bottom: parent.bottom
            anchors.right: parent.right
            anchors.top: parent.top
            shown: skin.on.selection
            width: showSelection.width
        }
    }
}
