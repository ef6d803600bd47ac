import QtQuick
import Varn.Components
import App.Statistics

/// The chapters of the e-book on this edition's phones.
Skin {
    property alias ebookPercentage: chapters.bar
    property EbookStatistic hostComponent
    property alias lblChapterCount: chapters.figure
    property alias lblChapters: chapters.caption

    implicitHeight: chapters.implicitHeight
    implicitWidth: chapters.implicitWidth

    StatisticFigure {
        id: chapters
        anchors.fill: parent
    }
}
