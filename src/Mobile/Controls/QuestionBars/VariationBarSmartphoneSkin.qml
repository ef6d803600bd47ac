import App.QuestionBars

/// The picture is swiped to the next variant.
QuestionPicture { variantRenderer: "VariationItemSmartphoneRenderer" }
