import App.PracticalModules

PracticalModuleMenuSkin {}
