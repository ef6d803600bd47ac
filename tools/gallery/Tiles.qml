import QtQuick
import Varn.Components
import App.Menus

/// Tiles in their states.
Page {
    Sample {
        title: "TileBase"
        showsFocus: true
        TileBase { itemData: "State.AdditionalTraining" }
    }
    Sample {
        title: "TrainingTile that needs the service, while it is away"
        TrainingTile { dimmed: true; itemData: "Command.PraxisTraining" }
    }
    Sample {
        title: "KnowledgeTile"
        KnowledgeTile { itemData: "Command.PracticeByKnowledge" }
    }
    Sample {
        title: "DriverTopicsTile"
        DriverTopicsTile { itemData: "NVMainMenu.BGQTopics" }
    }
    Sample {
        title: "DriverExamTile"
        DriverExamTile { itemData: "NVMainMenu.ExamSimulation" }
    }
    Sample {
        title: "ProductTile"
        ProductTile { itemData: "Command.Tarnwick" }
    }
    Sample {
        title: "ProductTile beside three others"
        ProductTile { itemData: "Command.BrindleCheck"; width: Guide.phone ? 225 : 241 }
    }
    Sample {
        title: "PraxisTile"
        PraxisTile { itemData: "Command.PraxisTraining" }
    }
    Sample {
        title: "RoadlensTile"
        RoadlensTile { itemData: "Command.Roadlens" }
    }
    Sample {
        title: "HopscotTile"
        HopscotTile { itemData: "Command.Hopscot" }
    }
    Sample {
        title: "OnlineTile"
        OnlineTile { itemData: "Command.OnlineMode" }
    }
    Sample {
        title: "SweepStakeTile without a picture"
        SweepStakeTile { itemData: "Command.SweepStake" }
    }
    Sample {
        title: "NewsTile"
        NewsTile { itemData: "Command.ProfessionalDriverNews" }
    }
    Sample {
        title: "NewsTile beside three others"
        NewsTile { itemData: "Command.ProfessionalDriverNews"; width: Guide.phone ? 225 : 241 }
    }
    Sample {
        title: "LargeTile"
        visible: !Guide.phone
        LargeTile { itemData: "BasicMenu.FlashCard" }
    }
    Sample {
        title: "LargeSmartphoneTile"
        visible: Guide.phone
        LargeSmartphoneTile { itemData: "BasicMenu.FlashCard" }
    }
    Sample {
        title: "MediumTile"
        visible: !Guide.phone
        MediumTile { itemData: "BasicMenu.DifficultQuestion" }
    }
    Sample {
        title: "SmallTile"
        SmallTile { itemData: "Command.NumericTraining" }
    }
    Sample {
        title: "TinyTile"
        TinyTile { itemData: "MainMenu.AudioBook" }
    }
    Sample {
        title: "TilePassedOverlay"
        TilePassedOverlay {}
    }
}
