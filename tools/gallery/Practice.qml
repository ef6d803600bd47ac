import QtQuick
import Varn.Components
import App.PracticeStatus

/// What narrows the questions of a practice down.
Page {
    id: page
    screen: "PracticeByTopics"

    VariantFilter {
        anchors.left: parent.left
        width: implicitWidth
    }
    Row {
        anchors.left: parent.left
        spacing: Guide.space5

        Loader {
            active: Guide.phone
            sourceComponent: FlashCardFilterPopUpElement {
                height: 640
                width: 900
            }
        }
        Loader {
            active: !Guide.phone
            sourceComponent: FlashCardFilter {
                height: 360
                width: 502
            }
        }
        Loader {
            active: !Guide.phone
            sourceComponent: FlashCardFilter {
                height: 360
                showFlashCardStatistic: false
                width: 400
            }
        }
    }
}
