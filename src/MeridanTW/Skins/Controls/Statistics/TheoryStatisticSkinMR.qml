import QtQuick
import App.Statistics

/// The theory statistic on this edition's tablets, which have no room for the open questions beside the exams.
TheoryStatisticSmartphoneSkinMR {
    id: skin
    property Item grpNotAnswered: skin.lblNotAnsweredCount.parent
}
