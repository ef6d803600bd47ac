import QtQuick
import Varn.Components
import App.InfoPages

/// The legal notes on phones, which they fill.
Skin {
    property alias btnAGB: notes.btnAGB
    property alias btnDatenschutz: notes.btnDatenschutz
    property alias btnImprint: notes.btnImprint
    property alias closeButton: notes.closeButton
    property LegalPopUpElement hostComponent
    property alias infoPageDisplay: notes.infoPageDisplay

    implicitHeight: notes.implicitHeight
    implicitWidth: notes.implicitWidth

    LegalNotes { id: notes }
}
