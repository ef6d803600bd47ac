import QtQuick
import Varn.Components
import App.News

/// The news for professional drivers.
Page {
    Sample {
        title: "NewsItemRenderer"
        NewsItemRenderer {
            isNew: true
            label: Texts.get("Command.ProfessionalDriverNews")
            width: Guide.phone ? 936 : 720
        }
    }
    Sample {
        title: "NewsFilterBox"
        NewsFilterBox {}
    }
}
