import App.Trainers

TrainerScreen { sceneScale: 1.2 }
