import QtQuick
import Varn.Components
import App.Buttons
import App.Design
import App.Documents
import App.Scrollers

/// The steps on the way to the exam beside the lists of papers, and below them the account with the school.
Skin {
    id: skin
    property alias btnDocuments: documentsTab
    property alias btnInvoices: invoicesTab
    property alias btnPayNow: payNow
    property alias decoImage: emptyPicture
    property alias examTaskComponent: examTask
    property alias examTaskRequestComponent: request
    property DocumentView hostComponent
    property alias menuGroup: documents
    property alias menuGroupInvoices: invoices
    property alias mofaTitleLbl: mofaTitle
    property alias paymentCommercialPayedLbl: payed.valueDisplay
    property alias paymentCommercialSaldoLbl: balance.valueDisplay
    property alias paymentCommercialSaldoTitle: balance.nameDisplay
    property alias paymentCommercialToPayLbl: total.valueDisplay
    property alias paymentCommonLblBalance: commonBalance
    property alias paymentCommonLblText: commonText
    property alias saldoInfoButton: balanceInfo
    /// In a window, its edge keeps the distance.
    readonly property real sideMargin: Guide.phone ? Guide.margin : 0

    skinStates: "noPaymentInfo commonPaymentInfo:paymentInfo detailedPaymentInfo:paymentInfo"
    implicitHeight: Guide.phone ? 570 : 427
    implicitWidth: Guide.phone ? 960 : 688

    Rectangle {
        anchors.fill: parent
        color: Theme.color.tileHeaderBackgroundFill
    }
    Scroller {
        id: steps
        anchors.bottom: payment.top
        anchors.left: parent.left
        anchors.leftMargin: skin.sideMargin
        anchors.top: parent.top
        anchors.topMargin: Guide.space3
        visible: request.shown || examTask.shown
        width: visible ? (Guide.phone ? 372 : 279) : 0

        Column {
            bottomPadding: Guide.space3
            spacing: Guide.space3

            DocumentExamTaskRequestComponent {
                id: request
                width: parent.width
            }
            DocumentExamTaskComponent {
                id: examTask
                width: parent.width
            }
        }
    }
    Item {
        id: lists
        anchors.bottom: payment.top
        anchors.left: steps.right
        anchors.leftMargin: steps.visible ? Guide.space4 : 0
        anchors.right: parent.right
        anchors.rightMargin: skin.sideMargin
        anchors.top: parent.top
        anchors.topMargin: Guide.space3

        Label {
            id: mofaTitle
            anchors.left: parent.left
            anchors.right: parent.right
            elide: Text.ElideRight
            font.bold: true
            font.pixelSize: Guide.headingText
            height: visible ? implicitHeight + Guide.space2 : 0
            text: Texts.get("Header.documents.MyDocuments")
        }
        Tabs {
            id: tabs
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: mofaTitle.bottom

            Tab {
                id: documentsTab
                label: Texts.get("State.Documents")
            }
            Tab {
                id: invoicesTab
                label: Texts.get("Documents.Invoices")
            }
        }
        Scroller {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: tabs.bottom
            anchors.topMargin: Guide.space2
            memory: "Documents"
            visible: !skin.hostComponent.showsInvoices && !skin.hostComponent.isListEmpty

            DataGroup { id: documents }
        }
        Scroller {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: tabs.bottom
            anchors.topMargin: Guide.space2
            visible: skin.hostComponent.showsInvoices && !skin.hostComponent.isListEmpty

            DataGroup { id: invoices }
        }
        EmptyNotice {
            id: notice
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: tabs.bottom
            title: Texts.get("Documents.Empty")
            visible: skin.hostComponent.isListEmpty
        }
        FailsafeImage {
            id: emptyPicture
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Guide.space3
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: notice.bottom
            radius: Guide.controlCorner
            visible: notice.visible
        }
    }
    Item {
        id: payment
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.leftMargin: skin.sideMargin
        anchors.right: parent.right
        anchors.rightMargin: skin.sideMargin
        height: skin.on.paymentInfo ? (Guide.phone ? 84 : 63) : 0
        visible: skin.on.paymentInfo

        HDividingRule {
            anchors.left: parent.left
            anchors.right: parent.right
            anchors.top: parent.top
        }
        Row {
            id: amounts
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            spacing: Guide.space6

            NamedValue {
                id: total
                name: Texts.get("LearningState.Total")
                visible: skin.on.detailedPaymentInfo
            }
            NamedValue {
                id: payed
                name: Texts.get("Documents.Payed")
                visible: skin.on.detailedPaymentInfo
            }
            NamedValue {
                id: balance
                visible: skin.on.detailedPaymentInfo
            }
            Row {
                anchors.verticalCenter: parent.verticalCenter
                visible: skin.on.commonPaymentInfo

                Label { id: commonText }
                Label {
                    id: commonBalance
                    font.bold: true
                }
            }
            InfoButton {
                id: balanceInfo
                accessibleName: Texts.get("Header.documents.balance")
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        ContinueDefaultButton {
            id: payNow
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            height: Guide.phone ? 64 : 47
            label: Texts.get("Documents.PayNow")
            width: Math.min(implicitWidth, parent.width - amounts.width - Guide.space3)
        }
    }
}
