import App.ProfessionalDriver

/// More ways to practise for the initial qualification.
BGQ_MenuSkin {}
