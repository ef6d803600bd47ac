import QtQuick
import Varn.Components

/// What is painted: pictures and fills.
Page {
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        FailsafeImage { height: 120; source: "defaultBackground"; width: 160 }
        FailsafeImage { crop: true; height: 120; radius: Guide.controlCorner; source: "defaultBackground"; width: 160 }
        FailsafeImage { crop: true; gray: true; height: 120; radius: Guide.controlCorner; source: "defaultBackground"; width: 160 }
        Rectangle {
            clip: true
            color: Theme.color.buttonFill
            height: 120
            width: 160

            MultitouchImage { source: "licenseClassB" }
        }
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        FillRectangle { fill: Theme.fill.buttonFill; height: 60; radius: 10; width: 120 }
        FillRectangle { borderFill: Theme.color.themeFill; borderWidth: 2; fill: "white"; height: 60; radius: 10; squareEnd: true; width: 120 }
        FillRectangle { fill: Theme.fill.themeFill; gray: true; height: 60; radius: 30; squareStart: true; width: 120 }
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space4

        SWFSymbol { fill: Theme.fill.themeFill; height: 60; source: "iconForward" }
        SWFSymbol { height: 60; source: "licenseClassB" }
        SWFSymbol { gray: true; height: 60; source: "licenseClassB" }
    }
}
