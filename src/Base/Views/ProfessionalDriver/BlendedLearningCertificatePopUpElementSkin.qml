import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.ProfessionalDriver

/// A row for the certificate and one for the course, each with its button.
Skin {
    property alias btnExportCertificate: certificate
    property alias btnStartCourse: course
    property BlendedLearningCertificatePopUpElement hostComponent

    implicitHeight: rows.implicitHeight
    implicitWidth: Guide.phone ? 720 : 480

    component OpenButton: CommandButton { iconSource: "symbolOpenOutside" }

    Column {
        id: rows
        anchors.left: parent.left
        anchors.right: parent.right

        ListRow {
            iconSource: "iconFurtherTraining"
            title: Texts.get("Course.Certificate")
            width: parent.width

            OpenButton {
                id: certificate
                accessibleName: Texts.get("Course.Certificate")
            }
        }
        ListRow {
            iconSource: "iconEbook"
            title: Texts.get("Course.Again")
            width: parent.width

            OpenButton {
                id: course
                accessibleName: Texts.get("Course.Again")
            }
        }
    }
}
