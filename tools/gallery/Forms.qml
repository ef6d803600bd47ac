import QtQuick
import Varn.Components
import App.FormControls

Page {
    Sample {
        showsFocus: true
        title: "CheckBox"
        CheckBox { label: Texts.get("Login.StayLoggedIn") }
    }
    Sample {
        title: "RadioButton"
        RadioButton { label: Texts.get("Command.StayOffline") }
    }
    Sample {
        title: "CustomRadioButton"
        CustomRadioButton { label: Texts.get("Command.StayOffline") }
    }
    Sample {
        title: "HSlider"
        HSlider { accessibleName: "Volume"; value: 70 }
    }
}
