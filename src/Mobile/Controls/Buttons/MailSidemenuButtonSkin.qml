import Varn.Components

/// The side menu's mailbox, which has an information at its end.
ApplicationMenuButtonSmartphoneSkin {
    endRoom: Guide.target - Guide.space3
    labelDisplay.minimumPixelSize: Guide.captionText - 4
}
