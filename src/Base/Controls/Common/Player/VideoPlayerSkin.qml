import App.Players

/// On desktops the volume is beside the other controls.
VideoPlayerTabletSkin {
    property alias volumeBar: volume.volumeBar

    supplement: VolumeControl { id: volume }
}
