import QtQuick
import Varn.Components
import App.ItemRenderers
import App.Lessons

/// The rows of the theory lessons, and of a professional driver's terms.
Page {
    id: page
    readonly property real rowWidth: Guide.phone ? 460 : 330

    Sample {
        title: "TheoryLessonClassFeedbackRenderer"
        TheoryLessonClassFeedbackRenderer { itemData: Gallery.lessons.class }
    }
    Sample {
        title: "TheoryLessonClassRenderer"
        TheoryLessonClassRenderer { itemData: Gallery.lessons.class; width: page.rowWidth }
    }
    Sample {
        title: "TheoryLessonRenderer of a topic that was attended"
        TheoryLessonRenderer { itemData: Gallery.lessons.topics[0]; width: page.rowWidth }
    }
    Sample {
        title: "TheoryLessonRenderer of a topic to come"
        TheoryLessonRenderer { itemData: Gallery.lessons.topics[1]; width: page.rowWidth }
    }
    Sample {
        title: "TheoryLessonDateRenderer"
        TheoryLessonDateRenderer { itemData: Gallery.lessons.date; width: page.rowWidth }
    }
    Sample {
        title: "TheoryLessonHourSelectionClassRenderer"
        TheoryLessonHourSelectionClassRenderer { itemData: Gallery.lessons.class; width: page.rowWidth }
    }
    Sample {
        title: "TheoryLessonHourSelectionRenderer"
        TheoryLessonHourSelectionRenderer { itemData: Gallery.lessons.topics[0]; width: page.rowWidth }
    }
    Sample {
        title: "TermTranslationItemRenderer"
        TermTranslationItemRenderer { itemData: Gallery.term; width: page.rowWidth }
    }
}
