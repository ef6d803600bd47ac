#pragma once

/// Corrections of the phone layout for screens with a notch, in layout pixels.
class DeviceCustomization
{
public:
    static int viewerAreaLeft();
    static int viewerAreaRigtht();
    static double viewerAreaBottom();
    static int bottomBarHeight();
    static int progressHeight();
    /// Pixels by which the layout leaves the window free.
    static int stageHeightCorrection();
    static int feedbackCorrection();
};
