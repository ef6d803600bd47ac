import QtQuick
import Varn.Components
import App.Keyboards

/// The on-screen keyboards. They run from left to right in every language.
Page {
    Sample {
        title: "VirtualKeyboardButton"
        VirtualKeyboardButton { height: 44; label: "a"; width: 78 }
    }
    Sample {
        title: "VirtualKeyboardButton with an icon"
        VirtualKeyboardButton { accessibleName: "Delete"; height: 44; icon: "iconDelete"; width: 78 }
    }
    Sample {
        title: "ExamKeyboardButton"
        ExamKeyboardButton { height: 44; label: "C"; width: 78 }
    }
    Flow {
        anchors.left: parent.left
        anchors.right: parent.right
        spacing: Guide.space5

        KeyboardPlate {
            height: 212
            width: 264

            QuestionKeyboard {
                anchors.fill: parent
                anchors.margins: 9
            }
        }
        KeyboardPlate {
            height: 212
            width: 264

            ExamKeyboard {
                anchors.fill: parent
                anchors.margins: 9
            }
        }
        KeyboardPlate {
            height: 180
            width: 520

            NumericKeyboard {
                id: digits
                anchors.left: parent.left
                anchors.margins: 8
                anchors.top: parent.top
                height: 164
                width: 345
            }
            CommandKeyboard {
                anchors.margins: 8
                anchors.right: parent.right
                anchors.top: parent.top
                height: 164
                order: [1, 2, 0, 3]
                width: 134
            }
        }
    }
    KeyboardPlate {
        anchors.horizontalCenter: parent.horizontalCenter
        height: wide.height + 16
        width: wide.width + 16

        WideKeyboard {
            id: wide
            anchors.centerIn: parent
        }
    }
}
