import QtQuick
import Varn.Components
import App.Viewer

/// The start screen in its frame.
Viewer {
    height: Guide.phone ? 640 : 600
    width: Guide.phone ? 960 : 1064
}
