import QtQuick
import Varn.Components
import App.Buttons
import App.Labels
import App.PracticeStatus

/// A picture with the news in its middle, and below them the way on.
Skin {
    id: skin
    property alias backgroundImage: picture
    property alias btnContinue: next
    property StatusGreenPopUpElement hostComponent
    property alias lblCongratulations: congratulations
    property alias lblExamReady: examReady
    property alias lblYouAre: youAre
    property alias picture: picture

    component Line: ShrinkingLabel {
        color: Theme.color.tileDarkFontColor
        font.bold: true
        font.pixelSize: Guide.titleText
        height: implicitHeight
        horizontalAlignment: Text.AlignHCenter
        maxDisplayedLines: 1
        width: parent.width
    }

    FailsafeImage {
        id: picture
        anchors.fill: parent
        crop: true
        // The green light and the cup
        subject: Guide.phone ? Qt.size(960, 640) : Qt.size(1064, 446)
    }
    Column {
        anchors.bottom: next.top
        anchors.bottomMargin: Guide.space6
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Guide.space1
        width: next.width

        Line {
            id: congratulations
            color: Theme.color.themeFontColor
            font.pixelSize: Guide.figureText
        }
        Line { id: youAre }
        Line { id: examReady }
    }
    ContinueDefaultButton {
        id: next
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: parent.height / 6
        // Between the light and the cup
        width: 0.4 * Math.min(parent.width, parent.height * picture.subject.width / picture.subject.height)
    }
}
