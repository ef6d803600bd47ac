import QtQuick
import Varn.Components
import App.Buttons

Page {
    Sample {
        showsFocus: true
        title: "TouchButton"
        TouchButton { label: Texts.get("Command.GuestLogin") }
    }
    Sample {
        title: "IconButton"
        IconButton { accessibleName: "Back"; iconSource: "iconBack" }
    }
    Sample {
        title: "IconButton without background"
        IconButton { accessibleName: "Close"; iconSource: "iconClose"; showBackground: false }
    }
    Sample {
        title: "ContinueDefaultButton"
        ContinueDefaultButton { label: Texts.get("Command.Login"); width: Guide.phone ? 400 : 300 }
    }
    Sample {
        title: "ContinueButton"
        ContinueButton { label: Texts.get("Command.GuestLogin") }
    }
    Sample {
        title: "ContinueButton with an icon"
        ContinueButton { iconSource: "iconMailbox"; label: Texts.get("Command.GuestLogin") }
    }
    Sample {
        title: "CommandDefaultButton"
        CommandDefaultButton { accessibleName: "Next"; iconSource: "iconForward" }
    }
    Sample {
        title: "CommandButton"
        CommandButton { accessibleName: "Mark"; iconSource: "iconQuestionMark" }
    }
    Sample {
        title: "FacebookButtonSkin"
        IconButton { label: Texts.get("State.FacebookConnect"); skinClass: "FacebookButtonSkin" }
    }
    Sample {
        title: "NotificationBarCloseButton"
        IconButton { accessibleName: "Close"; iconSource: "iconClose"; skinClass: "NotificationBarCloseButton" }
    }
    Sample {
        title: "ToggleButton"
        ToggleButton { accessibleName: "Videos" }
    }
    Sample {
        title: "ToolBarButton"
        ToolBarButton { iconSource: "iconPasswordLost"; label: Texts.get("State.PasswordLost") }
    }
    Sample {
        title: "IconToolButton"
        IconToolButton { iconSource: "iconEraser"; label: Texts.get("MessageBox.Cancellation") }
    }
    Sample {
        title: "SmartQuestionHelpToolButton"
        SmartQuestionHelpToolButton {
            accessibleName: "Torch"
            iconSource: "iconTorch"
            skinClass: "SmartQuestionHelpToolButtonSmartphoneSkin"
        }
    }
    Sample {
        title: "InfoButton"
        InfoButton { accessibleName: "Explanation" }
    }
    Sample {
        title: "RedInfoButton"
        RedInfoButton { accessibleName: "Explanation" }
    }
    Sample {
        title: "DarkInfoButton"
        DarkInfoButton { accessibleName: "Explanation" }
    }
    Sample {
        title: "BlackInfoButton"
        BlackInfoButton { accessibleName: "Explanation" }
    }
    Sample {
        title: "TileButton"
        TileButton { label: Texts.get("InteractiveElementMenu.BreakingDistance"); width: Guide.phone ? 400 : 260 }
    }
    Sample {
        title: "LanguageButton"
        LanguageButton { height: Guide.phone ? 158 : 122; label: "English"; languageKey: "EN"; width: 180 }
    }
    Sample {
        title: "CustomLanguageSelectIconButton"
        CustomLanguageSelectIconButton {
            // Its labels are white.
            backGround: Theme.fill.themeFill
            backGroundDown: Theme.fill.themeFill
            backGroundDownSelected: Theme.fill.themeFill
            backGroundOver: Theme.fill.themeFill
            height: Guide.phone ? 150 : 120
            label: "English"
            toggleIconSource: "flagEN"
            width: 120
        }
    }
    Sample {
        title: "VClassSelectIconButton"
        VClassSelectIconButton { height: 120; label: "B"; toggleIconSource: "licenseClassB"; width: 120 }
    }
    Sample {
        title: "HClassSelectIconButton"
        HClassSelectIconButton {
            height: 80
            label: "CZV C"
            label2: Texts.get("News.Truck")
            toggleIconSource: "licenseClassC"
            width: Guide.phone ? 420 : 300
        }
    }
}
