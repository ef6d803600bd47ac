import Varn.Components
import App.InfoPages

/// A page of information on phones, below the line of a title.
InfoPageSkin {
    topPadding: Math.max(padding, Guide.space3)
}
