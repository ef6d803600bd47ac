import App.ProfessionalDriver

/// More ways to practise for the initial qualification, on phones.
BGQ_MenuSkin {}
