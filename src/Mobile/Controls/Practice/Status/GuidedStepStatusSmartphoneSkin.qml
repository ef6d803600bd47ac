import App.PracticeStatus

/// The boxes side by side.
GuidedStepBoxes {
    implicitHeight: 482
    implicitWidth: 960
}
