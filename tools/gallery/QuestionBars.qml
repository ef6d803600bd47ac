import QtQuick
import Varn.Components
import App.QuestionBars

/// What stands around the questions of a practice.
Page {
    screen: "Question"

    Component {
        id: numbers
        QuestionIndexBar { questions: Gallery.questions }
    }
    Component {
        id: phoneNumbers
        QuestionIndexSmartphoneBar { questions: Gallery.questions }
    }
    Component {
        id: tools
        QuestionToolBar { questions: Gallery.questions }
    }
    Component {
        id: phoneTools
        QuestionToolBarSmartphone { questions: Gallery.questions }
    }

    Sample {
        title: "VariationBar"
        VariationBar { accessibleName: Texts.get("ToolBar.Zoom"); questions: Gallery.questions }
    }
    Sample {
        title: "QuestionInfoBar"
        QuestionInfoBar {}
    }
    Item { height: Guide.phone ? 100 : 1; width: 1 }
    Sample {
        component: Guide.phone ? phoneNumbers : numbers
        title: "QuestionIndexBar"
    }
    // Its panels open upwards.
    Item { height: 320; width: 1 }
    Sample {
        component: Guide.phone ? phoneTools : tools
        title: "QuestionToolBar"
    }
}
