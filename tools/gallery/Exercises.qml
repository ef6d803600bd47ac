import QtQuick
import Varn.Components
import App.PracticalModules

/// The arrows of the practical exercises.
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
}
