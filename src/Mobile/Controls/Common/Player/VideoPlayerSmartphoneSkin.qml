/// Phones have the controls of tablets, in their own sizes.
VideoPlayerTabletSkin {}
