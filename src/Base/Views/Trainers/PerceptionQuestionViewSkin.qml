import App.Trainers

PerceptionScreen {}
