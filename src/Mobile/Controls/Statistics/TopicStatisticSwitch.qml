import QtQuick
import Varn.Components
import App.Buttons
import App.Statistics

/// Lets all topic statistics show their counts or their bars.
Row {
    spacing: Guide.space2

    IconButton {
        id: btnShowNumbers
        accessibleName: Texts.get("Access.Counts")
        iconSource: "iconTopicScore"
        selected: TopicStatisticDisplay.showNumbers
        skinClass: "TopicStatisticButtonSmartphoneSkin"
        onClicked: TopicStatisticDisplay.showNumbers = true
    }
    IconButton {
        id: btnShowPercentageBar
        accessibleName: Texts.get("Access.Shares")
        iconSource: "iconTopicChart"
        selected: TopicStatisticDisplay.showPercentage
        skinClass: "TopicStatisticButtonSmartphoneSkin"
        onClicked: TopicStatisticDisplay.showNumbers = false
    }
}
