import App.Trainers

PerceptionQuestionMenuSkin {}
