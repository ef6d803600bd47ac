import QtQuick
import Varn.Components
import App.Menus
import App.Practice
import App.PracticeStatus

/// What follows a step of the guided learning path, and the tile that leads on with it.
Page {
    Sample {
        title: "GuidedTile"
        GuidedTile { itemData: "Command.GuidedTraining" }
    }
    Sample {
        title: "GuidedStepStatus"
        GuidedStepStatus {}
    }
    Sample {
        title: "GuidedStepFinishStatus"
        GuidedStepFinishStatus {}
    }
    Sample {
        title: "GuidedFinishStatus"
        GuidedFinishStatus {}
    }
    Sample {
        title: "TheoryLessonSelectionView"
        TheoryLessonSelectionView {}
    }
}
