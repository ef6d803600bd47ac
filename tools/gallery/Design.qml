import QtQuick
import Varn.Components
import App.Design

/// What decorates the screens.
Page {
    Row {
        anchors.left: parent.left
        height: 80
        spacing: Guide.space7

        VDividingRule { height: parent.height }
        HDividingRule { width: 200 }
        HDividingDottedRule { fill: Theme.color.themeFill; width: 200 }
        PatternDivider { width: 200 }
        LoadingAnimation { fill: Theme.color.themeFill }
        RefuelAnimation {}
        RefuelAnimation { currentState: "refuelled" }
    }
}
