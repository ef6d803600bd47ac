import QtQuick.Dialogs
import Varn.Components

/// The dialog in which the student picks what the driving school can read.
FileDialog {
    /// The device has all else elsewhere.
    property bool onlyPictures: false

    fileMode: FileDialog.OpenFiles
    nameFilters: [Texts.get("State.Documents") + " (*.jpg *.jpeg *.png *.gif *.bmp"
                  + (onlyPictures ? ")" : " *.pdf *.doc *.docx)")]
}
