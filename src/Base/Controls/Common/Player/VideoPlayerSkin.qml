import Varn.Components
import App.Players

/// On desktops the volume is beside the other controls.
VideoPlayerTabletSkin {
    property alias volumeBar: volume.volumeBar

    supplement: VolumeControl {
        id: volume
        volumeBar.width: 2 * Guide.target // the time bar is the longer one
    }
}
