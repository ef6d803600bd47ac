import QtQuick

/// A column in a list of exams: its caption, and what stands below it in each row.
QtObject {
    property int alignment: Text.AlignLeft
    /// An ExamCell.
    property Component cell
    /// The room between the column's ends and its texts.
    property real endMargin: 0
    property real startMargin: 0
    property string title: ""
    /// A further column takes its width from the others: they share that of the list.
    property real width: 0
}
