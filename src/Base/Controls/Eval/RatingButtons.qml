import QtQuick
import Varn.Components
import App.FormControls

/// The six columns of a statement, from very good to very bad.
Row {
    id: row
    required property string statement
    readonly property RadioButtonGroup group: RadioButtonGroup {}

    Repeater {
        model: 6

        RadioButton {
            required property int index
            accessibleName: row.statement + ", " + Texts.get("EvalQuestion.Rating" + value)
            group: row.group
            height: row.height
            skinClass: "RatingButtonSkin"
            value: index + 1 // 0 is never sent
            width: Guide.phone ? 154 : 84
        }
    }
}
