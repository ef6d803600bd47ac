/// Stands in the tool bar of a question.
InfoPageSmartphoneSkin {}
