import QtQuick
import App.Settings

/// The settings on phones.
SettingRows { implicitWidth: 960 }
