import QtQuick
import App.Program

Page {
    Preloader { height: 600; width: 1064 }
}
