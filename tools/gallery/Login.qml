import QtQuick
import Varn.Components
import App.Bars
import App.Login

/// The way in: the login screen with and without an error, and the gates behind it.
Page {
    id: page
    readonly property real screenHeight: Guide.phone ? 570 : 382
    readonly property real screenWidth: Guide.phone ? 960 - 2 * Guide.margin : 756

    LoginView { height: Guide.phone ? 570 : 332; width: page.screenWidth }
    LoginView {
        height: Guide.phone ? 570 : 332
        width: page.screenWidth
        Component.onCompleted: skin.setCurrentState("LoginError")
    }
    AGBView { height: page.screenHeight; width: page.screenWidth }
    QMVUpgradeView { height: page.screenHeight; width: page.screenWidth }
    NotificationBar { iconSource: "iconNew"; text: Texts.get("AdditionalTraining.StatusGreenRequired"); width: 600 }
    ValidationNotificationBar {
        infoButtonString: "Info.Login"
        skinClass: "ValidationNotificationBarSkin"
        text: Texts.get("Login.IncorrectData")
        width: 600
    }
    LoginDemoView { height: page.screenHeight - 50; skinClass: "LoginDemoViewSkin"; width: page.screenWidth }
    LoginDemoView { height: Guide.phone ? 570 : 332; width: page.screenWidth }
    LoginMidwayView { height: 332; width: 756 }
    PasswordLostView { height: Guide.phone ? 570 : 332; width: page.screenWidth }
    PasswordPopUpElement {}
    LanguageSelectPopUpElement { height: Guide.phone ? 640 : 446; width: Guide.phone ? page.screenWidth : 790 }
}
