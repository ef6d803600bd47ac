import App.PracticeStatus

/// The boxes one below the other.
GuidedStepBoxes {
    implicitHeight: 446
    implicitWidth: 502
}
