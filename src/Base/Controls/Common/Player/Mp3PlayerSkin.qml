import App.Players

/// On desktops the volume is beside the other controls.
Mp3PlayerTabletSkin {
    property alias volumeBar: volume.volumeBar

    supplement: VolumeControl { id: volume }
}
