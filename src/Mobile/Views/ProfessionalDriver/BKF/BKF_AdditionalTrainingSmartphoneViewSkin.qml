import App.ProfessionalDriver

/// More ways to practise for the further training, on phones.
BKF_AdditionalTrainingViewSkin {}
