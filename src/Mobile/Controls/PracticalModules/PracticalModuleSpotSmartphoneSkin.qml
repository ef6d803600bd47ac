import App.PracticalModules

PracticalModuleSpotSkin {}
