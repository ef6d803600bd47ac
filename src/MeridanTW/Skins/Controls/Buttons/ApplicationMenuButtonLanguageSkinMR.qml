import Varn.Components
import App.Buttons

/// This edition's language entry looks the same.
ApplicationMenuButtonLanguageSkin { readonly property SWFSymbol iconCorrect: icon }
