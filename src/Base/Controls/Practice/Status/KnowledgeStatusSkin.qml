import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.PracticeStatus
import App.Scrollers

/// The title and all entries scroll together.
Skin {
    id: skin
    property alias btnInfo: info
    property Component fctEntry: Component {
        KnowledgeStatusEntry { width: parent?.width ?? 0 }
    }
    property KnowledgeStatus hostComponent
    property alias knowledgeContainer: entries
    property alias lblTitle: row.titleDisplay

    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 502

    Scroller {
        anchors.fill: parent

        Item {
            height: entries.y + entries.height + Guide.cardPadding

            TitleRow {
                id: row
                anchors.left: parent.left
                anchors.right: parent.right
                iconSource: "iconPracticeByKnowledge"

                InfoButton {
                    id: info
                    accessibleName: Texts.get("MessageBox.Information")
                }
            }
            Column {
                id: entries
                anchors.left: parent.left
                anchors.leftMargin: Guide.cardPadding
                anchors.right: parent.right
                anchors.rightMargin: Guide.cardPadding
                anchors.top: row.bottom
                spacing: Guide.space3
            }
        }
    }
}
