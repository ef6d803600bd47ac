import QtQuick
import Varn.Components
import App.Practice
import App.PracticeStatus

/// The tree of question sheets beside a picture.
Skin {
    property alias decoImage: screen.decoImage
    property PracticeByQuestionnaireView hostComponent
    property alias lblTitle: screen.lblTitle

    implicitHeight: 446
    implicitWidth: 1024

    TopicScreen {
        id: screen
        anchors.fill: parent
        btnInfo.shown: false
        iconSource: "iconEnumeration"

        QuestionnaireFilter { anchors.fill: parent }
    }
}
