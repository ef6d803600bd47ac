import QtQuick
import Varn.Components
import App.Bars
import App.Buttons
import App.Register
import App.Scrollers
import App.TextInputs

/// The fields for a new student's data, two in a row. What a skin does not offer it leaves out.
Item {
    id: form
    property alias btnGeneratePassword: suggestion
    property alias grpShowHidePassword: eye
    property alias grpShowHidePassword2: eye2
    property alias lblErrorMessage: notice
    property alias rectClosed: eye.closed
    property alias rectClosed2: eye2.closed
    property alias rectOpen: eye.open
    property alias rectOpen2: eye2.open
    property alias txtEmail: email
    property alias txtEmail2: email2
    property alias txtFirstName: firstName
    property alias txtLastName: lastName
    property alias txtPwd: password
    property alias txtPwd2: password2
    /// One thin line around the fields, in which the eyes stand then.
    property bool isThin: false
    property bool hasEyes: true
    /// The address is typed twice.
    property bool repeatsAddress: false

    readonly property real margin: Guide.phone ? Guide.margin : Guide.space6
    readonly property real fieldWidth: Guide.phone ? Math.max(410, (width - 160) / 2)
                                                   : Math.max(100, (width - 2 * margin - gap) / 2)
    /// Behind each field on phones.
    readonly property real gap: Guide.phone ? (width - 2 * margin) / 2 - fieldWidth : Guide.space4

    anchors.fill: parent

    component Field: TextField {
        id: field
        property alias symbol: symbol.source
        property real eyeRoom: 0

        endRoom: eyeRoom + (isError ? sign.width : 0)
        focusSkin: form.isThin ? "EmptyFocusSkin" : "FocusRing" // qmllint disable unqualified
        skinClass: form.isThin ? "CustomTextInputSmartphoneSkin" : "" // qmllint disable unqualified
        width: form.fieldWidth // qmllint disable unqualified

        FieldSymbol { id: symbol }
        Rectangle {
            id: sign
            anchors.right: parent.right
            anchors.rightMargin: Guide.space3 + field.eyeRoom
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.color.defaultTextInputErrorBorderColor
            height: width
            radius: width / 2
            visible: field.isError
            width: Guide.markIcon

            SWFSymbol {
                anchors.centerIn: parent
                fill: "white"
                height: parent.height * 0.8
                source: "iconCallSign"
                width: height
            }
        }
    }
    component Password: Field {
        displayAsPassword: true
        eyeRoom: form.isThin && form.hasEyes ? Guide.target - Guide.space3 : 0 // qmllint disable unqualified
        inputMethodHints: Qt.ImhHiddenText | Qt.ImhSensitiveData | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
        symbol: "iconPassword"
    }
    component Address: Field {
        inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
        symbol: "iconMailbox"
    }

    Scroller {
        id: scroller
        anchors.bottom: bottomRow.top
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        sideMargin: form.margin

        Item {
            height: grid.height + (suggestion.shown ? suggestion.height : 0) + 2 * grid.y

            Grid {
                id: grid
                anchors.left: parent.left
                columnSpacing: form.gap
                columns: 2
                rowSpacing: Guide.phone ? Guide.space5 : Guide.space4
                verticalItemAlignment: Grid.AlignVCenter
                y: Guide.space6

                Field {
                    id: firstName
                    prompt: Texts.get("CreateAccount.FirstName")
                    symbol: "iconStudent"
                }
                Field {
                    id: lastName
                    prompt: Texts.get("CreateAccount.LastName")
                    symbol: "iconStudent"
                }
                Address {
                    id: email
                    prompt: Texts.get("Login.Email")
                }
                Item {
                    height: email.height
                    width: form.fieldWidth // qmllint disable unqualified

                    Label {
                        anchors.left: parent.left
                        anchors.right: parent.right
                        anchors.verticalCenter: parent.verticalCenter
                        color: Theme.color.tileFontColor
                        font.pixelSize: Guide.labelText
                        text: Texts.get("CreateAccount.LoginHint")
                        visible: !form.repeatsAddress
                        wrapMode: Text.Wrap
                    }
                    Address {
                        id: email2
                        prompt: Texts.get("CreateAccount.RepeatEmail")
                        shown: form.repeatsAddress
                    }
                }
                Password {
                    id: password
                    prompt: Texts.get("Login.Password")
                }
                Password {
                    id: password2
                    prompt: Texts.get("CreateAccount.RepeatPassword")
                }
            }
            PasswordEye {
                id: eye
                field: password
                grid: grid
                gap: form.isThin ? -width : form.gap
                shown: form.hasEyes
            }
            PasswordEye {
                id: eye2
                accessibleName: eye.accessibleName + ", " + password2.prompt
                field: password2
                grid: grid
                gap: form.isThin ? -width : form.gap
                shown: form.hasEyes
            }
            IconButton {
                id: suggestion
                anchors.left: parent.left
                anchors.top: grid.bottom
                anchors.topMargin: Guide.space1
                iconSource: "iconKey"
                label: Texts.get("CreateAccount.SuggestPassword")
                skinClass: "LinkButtonSkin"
            }
        }
    }
    Item {
        id: bottomRow
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        height: (notice.shown ? notice.height : Guide.commandHeight) + form.margin

        ValidationNotificationBar {
            id: notice
            anchors.bottom: parent.bottom
            anchors.bottomMargin: form.margin
            anchors.left: parent.left
            anchors.leftMargin: form.margin
            anchors.right: parent.right
            // The button of the wizard stands beside it.
            anchors.rightMargin: form.margin + Guide.space4 + (Guide.phone ? 284 : 224)
            height: Math.max(implicitHeight, Guide.commandHeight)
            shown: text !== ""
        }
    }
}
