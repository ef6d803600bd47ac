import QtQuick
import Varn.Components
import App.InfoPages

/// Pages of information as the service has them.
Page {
    id: page
    readonly property real room: Guide.phone ? 936 : 720

    Sample {
        title: "HelpPage"
        HelpPage {
            height: 460
            infoPageKey: "Help.StartScreen.Ascent"
            width: page.room
        }
    }
    Sample {
        title: "Hint2Page"
        Hint2Page {
            infoPageId: 14
            width: page.room
        }
    }
    Sample {
        title: "InfoPageWithoutHeader, with looks of its own"
        InfoPageWithoutHeader {
            backgroundColor: Theme.fill.infoPageBackgroundFill
            fontColor: Theme.color.themeFill
            fontSize: Guide.labelText
            infoPageKey: "Help.TrafficLight"
            width: page.room
        }
    }
    Sample {
        title: "InfoPageLink"
        showsFocus: true
        InfoPageLink {
            iconSource: "iconHelp"
            label: Texts.get("TopMenu.Help")
            width: page.room / 2
        }
    }
}
