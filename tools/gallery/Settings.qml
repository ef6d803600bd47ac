import QtQuick
import Varn.Components
import App.Design
import App.Settings

/// The settings of this edition on top; below, all that there are.
Page {
    id: page
    readonly property real boxWidth: Guide.phone ? 900 : 790

    Card {
        height: box.height
        width: page.boxWidth

        SettingBox {
            id: box
            width: parent.width
        }
    }
    Card {
        height: rows.height
        width: page.boxWidth

        SettingRows {
            id: rows
            btnChangeCZVLicenseClasses.label: Texts.get("Setting.ChangeLicenseClass").replace("{0}", "CZV D")
            btnChangeHaulmarkLicenseClasses.label: Texts.get("Setting.ChangeLicenseClass").replace("{0}", "D")
            extendedAdditionalTrainingButton.selected: true
            volumeSlider.value: 70
            width: parent.width
        }
    }
}
