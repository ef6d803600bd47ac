import QtQuick

/// How pop-ups come and go.
NumberAnimation {
    property bool appears

    duration: appears ? 180 : 120
    easing.type: Easing.OutCubic
}
