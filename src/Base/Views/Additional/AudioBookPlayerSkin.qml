import App.Additional
import App.Players

/// On desktops the volume is beside the position.
AudioBookPlayerTabletSkin {
    property alias volumeBar: volume.volumeBar

    supplement: VolumeControl { id: volume }
}
