import QtQuick
import Varn.Components
import App.Buttons
import App.Exam

/// What stands around the questions of an exam.
Page {
    screen: "ExamSimulation"

    Sample {
        title: "ExamSimulationHeaderBar"
        ExamSimulationHeaderBar {}
    }
    Sample {
        title: "InfoBar"
        InfoBar {}
    }
    Sample {
        title: "StateButton"
        StateButton {
            index: 0
            label: "1"
            questions: Gallery.exam
        }
    }
    Sample {
        title: "StateButton: QuestionOverviewButtonSkin"
        StateButton {
            index: 0
            label: Texts.get("Exam.SymbolMarkQuestion")
            questions: Gallery.exam
            skinClass: "QuestionOverviewButtonSkin"
        }
    }
    Sample {
        title: "ClassButton"
        ClassButton {
            label: "B"
            showMark: true
        }
    }
    // The partner's exam
    Sample {
        title: "StateButton: StateButtonRUZSkin"
        StateButton {
            index: 0
            label: "1"
            questions: Gallery.exam
            skinClass: "StateButtonRUZSkin"
        }
    }
    Sample {
        title: "StateButton: MarkButtonRUZSkin"
        StateButton {
            index: 0
            label: Texts.get("Exam.SymbolMarkQuestion")
            questions: Gallery.exam
            skinClass: "MarkButtonRUZSkin"
        }
    }
    Sample {
        title: "CustomIconButton: ExamButtonRUZSkin"
        CustomIconButton {
            iconSource: "iconSidemenu"
            label: Texts.get("RORU.Index.View")
            skinClass: "ExamButtonRUZSkin"
        }
    }
    Sample {
        title: "InfoBarRUZ"
        InfoBarRUZ {
            fontSize: Guide.headingText
            skinClass: "InfoBarRUZSkin"
        }
    }
    // On phones it opens upwards.
    Item { height: Guide.phone ? 220 : 1; width: 1 }
    Sample {
        title: "IndexBar"
        IndexBar { questions: Gallery.exam }
    }
}
