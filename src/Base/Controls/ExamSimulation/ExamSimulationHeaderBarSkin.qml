import QtQuick
import Varn.Components
import App.DriverExam
import App.Exam

/// The header of a professional driver's exam on tablets and desktops: all in one line.
DriverExamHeader {
    property alias lblExamType: exam
    property alias lblQuestion: question
    property alias lblScore: score

    Label {
        id: exam
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.headingText
        width: Math.min(implicitWidth, 300)
    }
    HeaderLine {}
    Label {
        id: question
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.themeFill
        font.bold: true
        font.pixelSize: Guide.titleText
    }
    Label {
        id: score
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.color.tileFontColor
    }
}
