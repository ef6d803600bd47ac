import QtQuick
import Varn.Components

/// A grey button face with an arrow, or one in the colour of the main action.
Item {
    id: face
    required property Skin skin
    required property string source
    property bool isMainAction: false

    anchors.fill: parent
    opacity: skin.on.disabled ? 0.5 : 1

    Rectangle {
        anchors.fill: parent
        border.color: face.isMainAction ? Theme.color.commandDefaultBorderFill : Theme.color.commandBorderFill
        border.width: Guide.line
        color: {
            const name = face.isMainAction ? "commandDefaultFill" : "commandFill";
            return Theme.color[face.skin.on.down ? name + "_Down" : face.skin.on.over ? name + "_Over" : name];
        }
        radius: face.skin.cornerRadius
    }
    SWFSymbol {
        anchors.centerIn: parent
        fill: face.isMainAction ? Theme.color.themeIconFill : Theme.color.tileDarkFontColor
        height: Guide.commandIcon
        source: face.source
        width: height
    }
}
