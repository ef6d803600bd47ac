import QtQuick
import Varn.Components
import App.Downloads

/// Boxes with the progress of downloads, and the screen that starts them.
Page {
    Sample {
        title: "ImageCacheStatusPopUpElement"
        ImageCacheStatusPopUpElement { text: Texts.get("Cache.Status").replace("{0}", "2").replace("{1}", "5") }
    }
    Sample {
        title: "MediaItemCacheStatusPopUpElement"
        MediaItemCacheStatusPopUpElement {
            Component.onCompleted: {
                const shown = {
                    lblFileTitle: Texts.get("MediaItemCache.FileProgress"),
                    lblFileStatus: "1,2 / 4,8 MB",
                    lblTotalTitle: Texts.get("MediaItemCache.TotalProgress").replace("{0}", "60"),
                    lblTotalStatus: "307,2 / 512,0 MB"
                }
                for (const part in shown)
                    skin[part].text = shown[part]
                skin["filePercentage"].correctPercentage = 25
                skin["totalPercentage"].correctPercentage = 60
            }
        }
    }
    Sample {
        title: "MediaItemQualityItemRenderer"
        MediaItemQualityItemRenderer { label: Texts.get("Command.MediaCache") }
    }
    Sample {
        title: "MediaItemCacheView"
        MediaItemCacheView {}
    }
}
