import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.FormControls
import App.Labels
import App.Practice
import App.Scrollers

/// What the choice is for, and beside it the lessons.
Skin {
    id: skin
    property alias btnContinue1: next
    property alias chkUseDefault: useDefault
    property alias decoImage: background
    property TheoryLessonSelectionView hostComponent
    property alias lblInfo: info
    property alias lblSubTitle: row.infoDisplay
    property alias lblTitle: row.titleDisplay
    property alias scroller: scroller
    property alias theoryLessonGroup: lessons

    skinStates: "info selection"
    implicitHeight: 446
    implicitWidth: 1024

    Card {
        id: start
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.top: parent.top
        width: (parent.width - Guide.margin) / 2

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
        }
        CheckBox {
            id: useDefault
            anchors.bottom: next.top
            anchors.bottomMargin: Guide.space3
            anchors.left: parent.left
            anchors.leftMargin: Guide.cardPadding
            anchors.right: next.right
        }
        ContinueDefaultButton {
            id: next
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.margins: Guide.cardPadding
            anchors.right: parent.right
        }
    }
    Card {
        anchors.bottom: parent.bottom
        anchors.right: parent.right
        anchors.top: parent.top
        width: start.width

        FailsafeImage {
            id: background
            anchors.fill: parent
            crop: true
            radius: parent.radius
        }
        Scroller {
            id: scroller
            anchors.bottomMargin: Guide.space3
            anchors.fill: parent
            anchors.topMargin: Guide.space3

            FixedDataGroup { id: lessons }
        }
    }
}
