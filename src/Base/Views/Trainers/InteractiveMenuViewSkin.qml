import App.Trainers

TrainerScreen {}
