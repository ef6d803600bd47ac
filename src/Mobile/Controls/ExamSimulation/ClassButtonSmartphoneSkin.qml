import App.Exam

ClassButtonSkin {}
