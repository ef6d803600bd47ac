import App.PracticeStatus

/// The good news on the whole screen.
GoodNews {
    implicitHeight: 640
    implicitWidth: 960
}
