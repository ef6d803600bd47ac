import QtQuick
import Varn.Components
import App.Design
import App.InfoPages
import App.PopUps

/// The legal notes in a box, on tablets and desktops.
Skin {
    property alias btnAGB: notes.btnAGB
    property alias btnDatenschutz: notes.btnDatenschutz
    property alias btnImprint: notes.btnImprint
    property alias closeButton: notes.closeButton
    property LegalPopUpElement hostComponent
    property alias infoPageDisplay: notes.infoPageDisplay

    implicitHeight: notes.implicitHeight
    implicitWidth: notes.implicitWidth

    Card {
        anchors.fill: parent
        raised: true
    }
    LegalNotes { id: notes }
}
