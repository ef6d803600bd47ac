import App.Labels

/// The solution on phones.
ScrollableRichTextSkin {}
