import QtQuick
import Varn.Components
import App.Buttons
import App.Players

/// Players, and the buttons beside questions and settings.
Page {
    Sample {
        title: "VideoPlayer"
        VideoPlayer { height: 300; width: Guide.phone ? 800 : 480 }
    }
    Sample {
        title: "EmbeddedVideoPlayer"
        EmbeddedVideoPlayer {}
    }
    Sample {
        title: "Mp3Player"
        Mp3Player { duration: 135; width: Guide.phone ? 900 : 640 }
    }
    Sample {
        title: "Mp3PlayerSkin"
        Mp3Player { duration: 135; skinClass: "Mp3PlayerSkin"; width: Guide.phone ? 900 : 800 }
    }
    Sample {
        title: "ScrubBar"
        ScrubBar { accessibleName: "Position"; loadedRangeEnd: 70; value: 40; width: 300 }
    }
    Sample {
        title: "VideoItemRenderer"
        VideoItemRenderer { itemData: "Turning left"; width: Guide.phone ? 640 : 480 }
    }
    Sample {
        title: "VideoMenuEntryButton"
        VideoMenuEntryButton { height: 48; label: Texts.get("MessageBox.Yes"); labelSize: 0.6 * height; width: 160 }
    }
    Sample {
        title: "VideoMenuPlaceSkin"
        VideoMenuEntryButton { height: 80; label: "Brake"; skinClass: "VideoMenuPlaceSkin"; width: 160 }
    }
    Sample {
        title: "AreaTabButton"
        AreaTabButton { area: "mainArea"; label: Texts.get("TopMenu.Imprint"); width: 200 }
    }
    Sample {
        title: "HeaderButton"
        HeaderButton { label: Texts.get("Command.ShowExam"); skinClass: "HeaderButtonSkin" }
    }
    Sample {
        title: "SettingButton"
        SettingButton { iconSource: "iconPlayVideo"; label: Texts.get("Help.VideoTour") }
    }
    Sample {
        title: "CustomIconButton"
        CustomIconButton {
            backgroundAlpha: 1
            iconColor: Theme.color.tileDarkFontColor
            iconSource: "iconClose"
            label: Texts.get("MessageBox.Cancel")
        }
    }
    Sample {
        title: "DocumentFeedbackButtonSkin"
        IconButton { iconSource: "iconVideo"; label: "Document"; skinClass: "DocumentFeedbackButtonSkin" }
    }
    Sample {
        title: "ShowTopicSelectionButtonSmartphoneSkin"
        IconButton {
            iconSource: "iconVideo"
            label: Texts.get("FlashCard.AllTopics")
            skinClass: "ShowTopicSelectionButtonSmartphoneSkin"
        }
    }
}
