import QtQuick
import Varn.Components
import App.Practice
import App.PracticeStatus

/// The tree of question sheets on phones.
Skin {
    property PracticeByQuestionnaireView hostComponent
    property alias lblTitle: screen.lblTitle

    implicitHeight: 570
    implicitWidth: 960

    TopicScreen {
        id: screen
        anchors.fill: parent
        btnInfo.shown: false
        iconSource: "iconEnumeration"

        QuestionnaireFilter { anchors.fill: parent }
    }
}
