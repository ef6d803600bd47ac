import App.PracticalModules

PracticalPackageViewSkin {}
