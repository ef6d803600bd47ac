import Varn.Components
import App.Statistics

/// The theory statistic on phones.
TheoryStatisticSkin {
    countsGap: 8
    countSize: on.theoryAndExam ? Guide.captionText : 22
}
