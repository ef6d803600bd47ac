import QtQuick
import Varn.Components
import App.PracticalModules

/// The practical exercises.
Page {
    Sample {
        title: "ScrollLeftButton"
        ScrollLeftButton { accessibleName: Texts.get("Access.Previous") }
    }
    Sample {
        title: "ScrollRightButton"
        ScrollRightButton { accessibleName: Texts.get("Command.Next") }
    }
    Sample {
        title: "ScrollRightButton, main action"
        ScrollRightButton {
            accessibleName: Texts.get("Command.Next")
            isMainAction: true
        }
    }
    PracticalPackageMenu {
        height: Guide.phone ? 460 : 340
        width: parent.width
    }
    PracticalModuleMenu {
        height: Guide.phone ? 200 : 220
        width: parent.width
    }
}
