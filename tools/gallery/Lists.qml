import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Scrollers
import App.Settings

Page {
    id: page
    readonly property real rowWidth: Guide.phone ? 460 : 330

    Sample {
        showsFocus: true
        title: "NodeItemRenderer"
        NodeItemRenderer { itemData: Gallery.tree[1]; width: page.rowWidth }
    }
    Sample {
        title: "VideoLeafNodeItemRenderer"
        VideoLeafNodeItemRenderer { itemData: Gallery.tree[2]; width: page.rowWidth }
    }
    Sample {
        title: "AudioLeafNodeItemRenderer"
        AudioLeafNodeItemRenderer { itemData: Gallery.tree[2]; width: page.rowWidth }
    }
    Sample {
        title: "QuestionSearchItemRenderer"
        QuestionSearchItemRenderer { label: Texts.get("QuestionSearch.NoSearchTerm"); width: page.rowWidth }
    }
    Sample {
        title: "BackgroundItemRenderer"
        BackgroundItemRenderer { itemData: "bg002" }
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space5

        Column {
            spacing: Guide.space2

            Label {
                anchors.left: parent.left
                font.bold: true
                font.pixelSize: Guide.labelText
                text: "A tree in a Scroller"
            }
            Scroller {
                height: Guide.phone ? 380 : 260
                persistentBar: true
                width: page.rowWidth

                DataGroup {
                    dataProvider: Gallery.tree
                    objectName: "tree"
                }
            }
        }
        Column {
            spacing: Guide.space2

            Label {
                anchors.left: parent.left
                font.bold: true
                font.pixelSize: Guide.labelText
                text: "FlowLayout"
            }
            DataGroup {
                dataProvider: Gallery.tree.slice(2, 7)
                itemRenderer: "VideoLeafNodeItemRenderer"
                layout: FlowLayout { columnWidth: (page.rowWidth - 6) / 2 }
                width: page.rowWidth
            }
        }
        Column {
            spacing: Guide.space2
            visible: !Guide.phone

            Label {
                anchors.left: parent.left
                font.bold: true
                font.pixelSize: Guide.labelText
                text: "DragGroup"
            }
            DragGroup {
                dataProvider: Gallery.tree.slice(5)
                itemRenderer: "VideoLeafNodeItemRenderer"
                width: page.rowWidth

                DropIndicator {
                    anchors.left: parent.left
                    anchors.right: parent.right
                    height: 2 * Guide.strongLine
                    y: 48 - Guide.strongLine
                    z: 1
                }
            }
        }
    }
}
