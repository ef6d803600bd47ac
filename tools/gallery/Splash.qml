import QtQuick
import App.Program

Page {
    Preloader { height: 600; skinClass: "PreloaderSkin"; width: 1064 }
}
