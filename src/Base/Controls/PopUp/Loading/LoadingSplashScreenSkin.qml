import QtQuick
import Varn.Components
import App.Login
import App.PopUps

/// The loading screen on tablets and desktops.
PopUpFrame {
    id: skin
    property alias animRefuelComplete: cover.animRefuelComplete
    property alias btnCancel: cover.btnCancel
    property alias chrome: cover.chrome
    property LoadingSplashScreen hostComponent

    fades: cover.opacity > 0
    implicitHeight: cover.implicitHeight
    implicitWidth: cover.implicitWidth

    LoadingCover {
        id: cover
        cancellable: skin.hostComponent.cancellable
        refuelling: skin.hostComponent.refuelling
        waiting: skin.hostComponent.waiting
    }
}
