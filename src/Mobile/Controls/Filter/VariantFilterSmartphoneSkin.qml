import App.PracticeStatus

/// The choice of variants on phones.
VariantFilterSkin {}
