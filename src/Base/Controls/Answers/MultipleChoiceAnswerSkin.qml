import App.Buttons

/// An answer on tablets and desktops.
AnswerSkin {
    id: skin
    property alias labelDisplay: skin.text
}
