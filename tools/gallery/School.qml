import QtQuick
import Varn.Components
import App.Documents
import App.Lessons
import App.MailBox

/// What the student and the driving school tell each other.
Page {
    id: page
    readonly property real boxHeight: Guide.phone ? 570 : 440
    readonly property real boxWidth: Guide.phone ? 960 - 2 * Guide.margin : 720

    TheoryLessonView { height: page.boxHeight; width: page.boxWidth }
    NewDriveBox { height: page.boxHeight; width: page.boxWidth }
    ChangeDriveDateBox { height: page.boxHeight; minutes: 135; width: page.boxWidth }
    NewTheoryDateBox { height: page.boxHeight; width: page.boxWidth }
    NewTheoryHourBox { height: page.boxHeight; width: page.boxWidth }
    PriorPossessionBox { height: page.boxHeight; width: page.boxWidth }
    DocumentView { height: page.boxHeight; width: page.boxWidth }
    UploadDocumentView { height: page.boxHeight; width: page.boxWidth }
    NewDocumentsDateBox { height: page.boxHeight; width: page.boxWidth }
    DocumentsChangeBox { height: page.boxHeight; width: page.boxWidth }
    MailBox { height: page.boxHeight; width: page.boxWidth }
    NewMessage { height: page.boxHeight; width: page.boxWidth }
}
