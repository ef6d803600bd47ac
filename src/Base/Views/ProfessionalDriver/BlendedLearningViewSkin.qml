import QtQuick
import Varn.Components
import App.Design
import App.ProfessionalDriver

/// The online courses.
Skin {
    id: skin
    property alias btnInfo: screen.btnInfo
    property alias courseGroup: screen.courseGroup
    property alias decoImage: screen.decoImage
    property BlendedLearningView hostComponent
    property alias tabAdditionalQualification: additionalQualification
    property alias tabFurtherTraining: furtherTraining

    beginning: screen.courseGroup
    skinStates: "loading failed empty normal"
    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 1024

    CourseScreen {
        id: screen
        anchors.fill: parent
        emptyTitle: Texts.get("Course.None")
        iconSource: "iconFurtherTraining"
        info: Texts.get("Command.FurtherTraining.Info")
        skin: skin
        title: Texts.get("State.FurtherTraining")

        Tabs {
            visible: skin.hostComponent.hasBothKinds
            width: parent.width

            Tab {
                id: additionalQualification
                label: Texts.get("Course.AdditionalQualification")
            }
            Tab {
                id: furtherTraining
                label: Texts.get("State.FurtherTraining")
            }
        }
    }
}
