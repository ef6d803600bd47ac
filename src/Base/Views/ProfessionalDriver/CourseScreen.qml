import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Scrollers

/// A card with a list of courses: a picture at the start with the student's progress below it; on phones the
/// progress stands in the title row.
Card {
    id: screen
    /// Above the list.
    default property alias head: head.data
    property alias btnInfo: info
    property alias courseGroup: courses
    property alias decoImage: picture
    property alias iconSource: titleRow.iconSource
    property alias info: titleRow.info
    required property Skin skin
    property Component statistic
    property alias title: titleRow.title
    /// In the place of an empty list.
    property alias emptyInfo: empty.info
    property alias emptyTitle: empty.title

    flat: Guide.phone

    FailsafeImage {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: Guide.phone ? 0 : Guide.cardPadding
        anchors.top: parent.top
        anchors.topMargin: Guide.cardPadding
        crop: true
        // A wide picture stays whole.
        height: implicitWidth > implicitHeight ? width * implicitHeight / implicitWidth
                                               : figure.y - y - (figure.height > 0 ? Guide.space3 : 0)
        radius: Guide.controlCorner
        width: Guide.phone ? 0 : 230
    }
    Loader {
        id: figure
        active: !Guide.phone && screen.skin.on.normal
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: picture.left
        anchors.right: picture.right
        sourceComponent: screen.statistic
    }
    TitleRow {
        id: titleRow
        anchors.left: picture.right
        anchors.leftMargin: Guide.phone ? 0 : Guide.cardPadding
        anchors.right: parent.right

        InfoButton {
            id: info
            accessibleName: Texts.get("MessageBox.Information")
        }
        Loader {
            active: Guide.phone && screen.skin.on.normal
            sourceComponent: screen.statistic
            visible: active
        }
    }
    HDividingRule {
        id: line
        anchors.left: titleRow.left
        anchors.right: parent.right
        anchors.top: titleRow.bottom
    }
    EmptyNotice {
        id: empty
        anchors.left: titleRow.left
        anchors.right: parent.right
        anchors.top: line.bottom
        visible: screen.skin.on.empty
    }
    EmptyNotice {
        anchors.left: empty.left
        anchors.right: empty.right
        anchors.top: empty.top
        title: Texts.get("InfoPage.NotLoaded")
        visible: screen.skin.on.failed
    }
    Column {
        id: head
        anchors.left: titleRow.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: parent.right
        anchors.rightMargin: Guide.cardPadding
        anchors.top: line.bottom
        bottomPadding: topPadding
        topPadding: visibleChildren.length > 0 ? Guide.space3 : 0
    }
    Scroller {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.phone ? 0 : Guide.space3
        anchors.left: titleRow.left
        anchors.right: parent.right
        anchors.top: head.bottom

        DataGroup { id: courses }
    }
}
