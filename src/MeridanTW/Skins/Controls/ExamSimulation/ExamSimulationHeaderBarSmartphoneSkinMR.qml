import App.Exam

/// The header of an exam on phones. Android draws the same type smaller.
ExamHeader {
    readonly property bool isAndroid: Qt.platform.os === "android"

    function getBottom() { return isAndroid ? 19 : 14 }
    function getFontSize() { return isAndroid ? 24 : 18 }
    function getHeight() { return isAndroid ? 21 : 16 }

    barBottom: getBottom()
    barHeight: getHeight()
    captionSize: getFontSize()
}
