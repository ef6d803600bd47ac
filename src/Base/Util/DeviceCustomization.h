#pragma once

/// Corrections of the phone layout for screens with a notch, in layout pixels.
class DeviceCustomization
{
public:
    static int viewerAreaLeft();
    static int viewerAreaRight();
    static double viewerAreaBottom();
    static int bottomBarHeight();
    static int progressHeight();
    /// How much of the window's height the layout leaves free, in the window's units.
    static double stageHeightCorrection();
    static int feedbackCorrection();
};
