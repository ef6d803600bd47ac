import QtQuick
import Varn.Components
import App.Design
import App.Labels
import App.News
import App.Scrollers

/// The article with its source below it. The logos of the magazines stand beside it, on phones above it.
Skin {
    id: skin

    component Logo: SWFSymbol {
        /// The article is from this magazine.
        property bool lit: false
        property string magazine

        Accessible.ignored: !lit
        Accessible.name: magazine
        Accessible.role: Accessible.Graphic
        fill: lit ? Theme.color.themeFill : Theme.color.tileFooterFill
        height: width
        source: "logoNews" + magazine
        width: Guide.phone ? 48 : 60
    }

    property alias adNewsLabel: advertisement
    property alias authorNewsLabel: author
    property alias dpaNewsLabel: agency
    property NewsDetailBox hostComponent
    property alias menuScroller: scroller
    property alias newsDetailContentLabel: article
    property alias newsDetailDateLabel: date
    property alias newsDetailFooterLabel: footer
    property alias newsDetailTitleLabel: title
    property alias newsImage: article.picture

    implicitHeight: Guide.phone ? 540 : 512
    implicitWidth: Guide.phone ? 928 : 1032

    Scroller {
        id: scroller
        anchors.fill: parent
        anchors.leftMargin: -sideMargin
        anchors.rightMargin: -sideMargin
        sideMargin: Guide.cardPadding

        Item {
            height: Math.max(column.y + column.height, logos.y + logos.height) + Guide.space4

            Rectangle {
                id: logos
                anchors.right: parent.right
                anchors.top: parent.top
                anchors.topMargin: Guide.space4
                color: Guide.phone ? "transparent" : Theme.color.questionBackgroundFill
                height: grid.height + (Guide.phone ? 0 : 2 * Guide.space5)
                radius: Guide.cardCorner
                width: grid.width + (Guide.phone ? 0 : 2 * Guide.space5)

                Grid {
                    id: grid
                    anchors.centerIn: parent
                    columns: Guide.phone ? 4 : 2
                    spacing: Guide.phone ? Guide.space5 : Guide.space4

                    Logo {
                        lit: skin.hostComponent.newsSource === magazine
                        magazine: "Roadpost"
                    }
                    Logo {
                        lit: skin.hostComponent.newsSource === magazine
                        magazine: "Coachhand"
                    }
                    Logo {
                        lit: skin.hostComponent.newsSource === magazine
                        magazine: "Coachline"
                    }
                    Logo {
                        lit: skin.hostComponent.newsSource === magazine
                        magazine: "Haulmark"
                    }
                }
            }
            Item {
                id: head
                anchors.left: parent.left
                anchors.right: logos.left
                anchors.rightMargin: Guide.space5
                anchors.top: logos.top
                height: Guide.phone ? logos.height : agency.height

                ShrinkingLabel {
                    id: date
                    anchors.left: parent.left
                    anchors.verticalCenter: parent.verticalCenter
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.labelText
                }
                ShrinkingLabel {
                    id: author
                    anchors.left: date.right
                    anchors.leftMargin: Guide.space4
                    anchors.verticalCenter: parent.verticalCenter
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.labelText
                    maxDisplayedLines: 1
                    width: Math.min(implicitWidth, head.width - date.width - agency.width - advertisement.width
                                                   - Guide.space4 - 2 * Guide.space3)
                }
                NewsMark {
                    id: agency
                    anchors.left: author.right
                    anchors.leftMargin: Guide.space3
                    anchors.verticalCenter: parent.verticalCenter
                    text: Texts.get("News.Agency")
                }
                NewsMark {
                    id: advertisement
                    anchors.left: agency.right
                    anchors.leftMargin: Guide.space3
                    anchors.verticalCenter: parent.verticalCenter
                    text: Texts.get("News.Advertisement")
                }
            }
            Column {
                id: column
                anchors.left: parent.left
                anchors.right: Guide.phone ? parent.right : head.right
                anchors.top: head.bottom
                anchors.topMargin: Guide.space1
                spacing: Guide.space3

                ShrinkingLabel {
                    id: title
                    color: Theme.color.tileHeaderFontColor
                    font.bold: true
                    font.pixelSize: Guide.figureText
                    width: parent.width
                }
                ArticleText {
                    id: article
                    width: parent.width
                    onLinkActivated: link => skin.hostComponent.openAddress(link)
                }
                HDividingRule { width: parent.width }
                ShrinkingRichText {
                    id: footer
                    color: Theme.color.tileFontColor
                    font.pixelSize: Guide.captionText
                    width: parent.width
                    onLinkActivated: link => skin.hostComponent.openAddress(link)

                    TextLinks {
                        model: footer.links
                        parent: footer.display
                    }
                }
            }
        }
    }
}
