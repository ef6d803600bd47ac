import Varn.Components

/// A skin of a text input: it knows the states that every input has.
Skin {
    skinStates: "normal disabled:disabledStates normalWithPrompt:promptStates
                 disabledWithPrompt:disabledStates,promptStates"
}
