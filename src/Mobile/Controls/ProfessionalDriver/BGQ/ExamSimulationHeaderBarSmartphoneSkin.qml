import QtQuick
import Varn.Components
import App.DriverExam
import App.Exam

/// The header of a professional driver's exam on phones: the exam above the question, and a larger bar.
DriverExamHeader {
    property alias lblExamType: exam
    property alias lblQuestion: question
    property alias lblScore: score

    barScale: 1.5

    Column {
        anchors.verticalCenter: parent.verticalCenter

        HeaderCaption {
            id: exam
            elide: Text.ElideRight
            font.pixelSize: Guide.captionText
            width: Math.min(implicitWidth, 240)
        }
        HeaderValue {
            id: question
            color: Theme.color.themeFill
            font.pixelSize: Guide.headingText
        }
    }
    HeaderLine {}
    Label {
        id: score
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
    }
}
