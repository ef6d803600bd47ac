import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Design

/// The header, the menu, and the buttons that stand in them.
Page {
    HeaderBar {
        anchors.left: parent.left
        anchors.right: parent.right
    }
    ApplicationMenuBar { anchors.left: parent.left }
    Sample {
        title: "BackButton"
        BackButton {}
    }
    Sample {
        title: "ApplicationMenuButton"
        ApplicationMenuButton { iconSource: "iconImprint"; label: Texts.get("TopMenu.Imprint") }
    }
    Sample {
        title: "ApplicationMenuButton of the mailbox"
        ApplicationMenuButton {
            iconSource: "iconMailbox"
            label: Texts.get("TopMenu.MailBox")
            showNotification: true
            skinClass: Guide.phone ? "" : "MailNotificationApplicationMenuButtonSkin"
        }
    }
    Sample {
        title: "ApplicationMenuButton of the language"
        ApplicationMenuButton {
            label: "English"
            skinClass: Guide.phone ? "ApplicationMenuButtonLanguageSidemenuSkin" : "ApplicationMenuButtonLanguageSkin"
        }
    }
    Sample {
        title: "ApplicationMenuButton of the language, this edition"
        ApplicationMenuButton {
            iconSource: "roruLanguage"
            label: "English"
            skinClass: Guide.phone ? "ApplicationMenuButtonLanguageSidemenuSkinMR" : "ApplicationMenuButtonLanguageSkinMR"
        }
    }
    Sample {
        title: "HeaderBarButtonSkin"
        IconButton { accessibleName: "Progress"; iconSource: "iconProgress"; skinClass: "HeaderBarButtonSkin" }
    }
    Sample {
        title: "MailNotificationSidemenuButtonSkin"
        IconButton {
            accessibleName: "Menu"
            iconSource: "iconSidemenu"
            showNotification: true
            skinClass: "MailNotificationSidemenuButtonSkin"
        }
    }
    Sample {
        title: "HeaderBarHomeButtonSkin"
        IconButton { accessibleName: "Products"; skinClass: "HeaderBarHomeButtonSkin" }
    }
    Sample {
        title: "HeaderBarStartButtonSkin"
        ExtendedIconButton {
            iconSource: "iconCalendar"
            label: Texts.get("Header.drivinglesson")
            label2: "Thu, 14:00"
            label2color: Theme.color.tileFontColor
            showWarning: true
            skinClass: "HeaderBarStartButtonSkin"
        }
    }
    Sample {
        title: "HeaderBarDropdownButtonSkin"
        ExtendedIconButton {
            iconSource: "iconStudent"
            label: "Ms Berg"
            label2: "Car"
            label3: "B"
            skinClass: "HeaderBarDropdownButtonSkin"
            width: Guide.phone ? 340 : 240
        }
    }
    Sample {
        title: "HeaderBarToggleButtonSkin"
        ExtendedIconButton {
            iconSource: "iconToggleTheoryTraining"
            label: Texts.get("State.AdditionalTraining")
            skinClass: "HeaderBarToggleButtonSkin"
        }
    }
    Sample {
        title: "DocumentsChangeButtonSkin"
        IconButton { iconSource: "iconCorrect"; label: Texts.get("MessageBox.Yes"); skinClass: "DocumentsChangeButtonSkin" }
    }
}
