import App.Eval

/// A statement to rate on phones.
RTAnswerItemRenderer { skinClass: "RTAnswerSmartphoneItemRendererSkin" }
