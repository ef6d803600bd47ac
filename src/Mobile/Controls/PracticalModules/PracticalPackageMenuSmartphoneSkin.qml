import App.PracticalModules

PracticalPackageMenuSkin {}
