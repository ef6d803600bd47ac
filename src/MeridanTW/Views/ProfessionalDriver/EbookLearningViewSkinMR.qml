import QtQuick
import Varn.Components
import App.ProfessionalDriver
import App.Statistics

/// The chapters of the e-book.
Skin {
    id: skin
    property alias btnInfo: screen.btnInfo
    property alias courseGroup: screen.courseGroup
    property alias decoImage: screen.decoImage
    property EbookLearningView hostComponent

    beginning: screen.courseGroup
    skinStates: "loading failed empty normal"
    implicitHeight: Guide.phone ? 570 : 446
    implicitWidth: Guide.phone ? 960 : 1024

    CourseScreen {
        id: screen
        anchors.fill: parent
        emptyInfo: Texts.get("Ebook.None.Info")
        emptyTitle: Texts.get("Ebook.None")
        iconSource: "iconEbook"
        info: skin.on.normal ? Texts.get("Ebook.OpensDaily") : ""
        skin: skin
        statistic: EbookStatistic { width: Guide.phone ? 236 : parent.width }
        title: Texts.get("Common.Chapters")
    }
}
