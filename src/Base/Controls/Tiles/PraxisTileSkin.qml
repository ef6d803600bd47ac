import QtQuick
import Varn.Components
import App.Buttons
import App.Menus
import App.Statistics

/// A large tile with the trainers below the text. Many of them take the place of the picture.
TrainingTileSkin {
    id: skin
    property alias statisticGearlingBreakingDistance: breakingDistanceButton
    property alias statisticGearlingPerceptionQuestions: perceptionButton
    property alias statisticGearlingRightOfWaySituation: rightOfWayButton
    property alias statisticPerceptionQuestions: perceptionQuestions
    property alias statisticPracticalModules: practicalModules
    property alias statisticPracticalPackages: practicalPackages
    property alias statisticRoadlens: roadlens

    readonly property PraxisTile tile: hostComponent as PraxisTile
    readonly property int count: [roadlens, practicalPackages, practicalModules, perceptionQuestions]
        .filter(statistic => statistic.shown).length
    readonly property bool crowded: count > 2
    readonly property string statisticSkin: !crowded ? "" : Guide.phone ? "PraxisStatisticTinySmartphoneSkin"
                                                                        : "PraxisStatisticSkin"
    readonly property real statisticWidth: Guide.phone && !crowded ? grpStatistic.width
        : (grpStatistic.width - (count - 1) * Guide.space2) / Math.max(1, count)
    /// They take all the room of phones.
    readonly property bool hasOnlyButtons: Guide.phone && (tile?.showsButtons ?? false)

    infoBesideTitle: hasOnlyButtons || pictureWidth > 0
    infoDisplay.visible: !hasOnlyButtons
    panel: tile?.showsButtons ? grpStatisticGearling : grpStatistic
    pictureWidth: crowded || hasOnlyButtons ? 0 : Guide.phone ? 130 : 170

    Grid {
        id: grpStatistic
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: skin.crowded ? parent.right : skin.decoImage.left
        anchors.rightMargin: Guide.cardPadding
        columns: Guide.phone && !skin.crowded ? 1 : 4
        spacing: Guide.space2
        visible: skin.panel === grpStatistic

        PraxisStatistic {
            id: roadlens
            label: Texts.get("State.Roadlens")
            skinClass: skin.statisticSkin
            width: skin.statisticWidth
        }
        PraxisStatistic {
            id: practicalPackages
            label: Texts.get("InteractiveElementMenu.PracticalPackages")
            skinClass: skin.statisticSkin
            width: skin.statisticWidth
        }
        PraxisStatistic {
            id: practicalModules
            label: Texts.get("InteractiveElementMenu.PracticalModules")
            skinClass: skin.statisticSkin
            width: skin.statisticWidth
        }
        PraxisStatistic {
            id: perceptionQuestions
            label: Texts.get("InteractiveElementMenu.PerceptionQuestions")
            skinClass: skin.statisticSkin
            width: skin.statisticWidth
        }
    }
    Column {
        id: grpStatisticGearling
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Guide.cardPadding
        anchors.left: parent.left
        anchors.leftMargin: Guide.cardPadding
        anchors.right: skin.hasOnlyButtons ? parent.right : skin.decoImage.left
        anchors.rightMargin: Guide.cardPadding
        spacing: Guide.space1 + 2
        visible: skin.panel === grpStatisticGearling

        TileButton {
            id: perceptionButton
            label: Texts.get("InteractiveElementMenu.PerceptionQuestions")
            width: parent.width
        }
        TileButton {
            id: breakingDistanceButton
            label: Texts.get("InteractiveElementMenu.BreakingDistance")
            width: parent.width
        }
        TileButton {
            id: rightOfWayButton
            label: Texts.get("InteractiveElementMenu.RightOfWaySituations")
            width: parent.width
        }
    }
}
