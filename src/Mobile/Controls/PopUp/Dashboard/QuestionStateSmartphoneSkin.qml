import QtQuick
import Varn.Components
import App.Dashboard

/// The counts alone, in tall rows.
QuestionShares {
    implicitHeight: 426
    implicitWidth: 936
    rows.spacing: hasOpenQuestions ? 24 : 52
    rows.topPadding: hasOpenQuestions ? 12 : 24
}
