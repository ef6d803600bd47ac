import Varn.Components

/// A skin of a button: it knows the states that every button has.
Skin { skinStates: "up over down disabled" }
