import App.Buttons

/// An answer in the exam of professional drivers on phones. Afterwards the terms in it are underlined.
AnswerSkin {
    id: skin
    property alias richDisplay: skin.richText

    isRich: true
}
