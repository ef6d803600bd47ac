import QtQuick
import App.Dashboard

/// What a row shows in one of its columns: texts and marks below one another.
Column {
    readonly property ExamColumn column: parent?.column ?? null
    /// The row, which knows its exam.
    readonly property var exam: parent?.exam ?? null

    width: parent?.width ?? 0
}
