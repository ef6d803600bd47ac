import App.Trainers

Interactive360VideosMenuSkin {}
