import QtQuick
import Varn.Components
import App.FormControls

/// The six columns of a statement, from very good to very bad. Their values begin with 1, since 0 is never sent.
Row {
    id: row
    required property string statement
    readonly property RadioButtonGroup group: RadioButtonGroup {}

    component Rating: RadioButton {
        id: rating
        required property string statement
        accessibleName: rating.statement + ", " + Texts.get("EvalQuestion.Rating" + rating.value)
        height: parent?.height ?? 0
        skinClass: "RatingButtonSkin"
        width: Guide.phone ? 154 : 84
    }

    Rating { id: rdButton1; group: row.group; statement: row.statement; value: 1 }
    Rating { id: rdButton2; group: row.group; statement: row.statement; value: 2 }
    Rating { id: rdButton3; group: row.group; statement: row.statement; value: 3 }
    Rating { id: rdButton4; group: row.group; statement: row.statement; value: 4 }
    Rating { id: rdButton5; group: row.group; statement: row.statement; value: 5 }
    Rating { id: rdButton6; group: row.group; statement: row.statement; value: 6 }
}
