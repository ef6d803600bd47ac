import QtQuick
import Varn.Components
import App.Design

/// What decorates the screens.
Page {
    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space7

        VDividingRule { height: 80 }
        HDividingRule { width: 200 }
        HDividingDottedRule { fill: Theme.color.themeFill; width: 200 }
        PatternDivider { width: 200 }
        LoadingAnimation { fill: Theme.color.themeFill }
        RefuelAnimation {}
        RefuelAnimation { currentState: "refuelled" }
    }
}
