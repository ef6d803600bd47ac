import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.PracticalModules

/// Shows the rest or begins anew; the arrows lead to the modules beside this one.
GridLayout {
    id: commands
    required property PracticalModuleView view

    columnSpacing: Guide.space2
    columns: Guide.phone ? 2 : 3
    layoutDirection: Texts.rightToLeft ? Qt.RightToLeft : Qt.LeftToRight
    rowSpacing: Guide.space3
    LayoutMirroring.enabled: false

    TouchButton {
        Layout.columnSpan: Guide.phone ? 2 : 1
        Layout.fillWidth: true
        Layout.preferredHeight: Guide.commandHeight
        label: Texts.get(commands.view.isRevealed ? "Command.Retry" : "PracticalModule.Reveal")
        onClicked: commands.view.isRevealed ? commands.view.restart() : commands.view.reveal()
    }
    ScrollLeftButton {
        Layout.fillWidth: Guide.phone
        Layout.preferredHeight: Guide.commandHeight
        accessibleName: Texts.get("Access.Previous")
        enabled: commands.view.hasPrevious
        onClicked: commands.view.move(-1)
    }
    ScrollRightButton {
        Layout.fillWidth: Guide.phone
        Layout.preferredHeight: Guide.commandHeight
        accessibleName: Texts.get("Command.Next")
        enabled: commands.view.hasNext
        isMainAction: commands.view.isRevealed
        onClicked: commands.view.move(1)
    }
}
