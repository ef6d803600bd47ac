import QtQuick
import Varn.Components
import App.BookPages
import App.Buttons
import App.Design
import App.PopUps

/// What stands in the windows over the screens, and the crosses that close these.
Page {
    id: page

    component Box: Card {
        default property alias element: content.data

        height: content.childrenRect.height + 2 * Guide.boxPadding
        width: content.childrenRect.width + 2 * Guide.boxPadding

        Item {
            id: content
            anchors.fill: parent
            anchors.margins: Guide.boxPadding
        }
    }
    component Sharing: ShareBox {
        message: Texts.get("ExamResult.Congratulation")
        title: Texts.get("ExamResult.ShareYourSuccess")
        width: implicitWidth
    }

    Sample {
        title: "AlertCloseButtonSkin"
        IconButton { accessibleName: "Close"; iconSource: "iconClose"; skinClass: "AlertCloseButtonSkin" }
    }
    Sample {
        title: "FullscreenCloseButtonSkin"
        IconButton { accessibleName: "Close"; iconSource: "iconClose"; skinClass: "FullscreenCloseButtonSkin" }
    }
    Sample {
        title: "FullscreenCloseButtonSmartphoneSkin"
        IconButton {
            accessibleName: "Close"
            iconSource: "iconClose"
            skinClass: "FullscreenCloseButtonSmartphoneSkin"
        }
    }
    Sample {
        title: "BookPagePreviewItemRenderer"
        BookPagePreviewItemRenderer { itemData: "B 11010"; width: Guide.phone ? 420 : 300 }
    }
    Box { Sharing {} }
    Box { Sharing { skinClass: "ShareBoxSkin" } }
    Box { BookPageSelectionPopUpElement { bookPages: ["B 11010", "B 11020", "C 11030"] } }
    BookPageImagePopUpElement {
        bookPages: ["B 11010"]
        height: 400
        width: 600
    }
}
