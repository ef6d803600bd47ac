#pragma once

#include "AlertPopUpElement.h"
#include "IScreenServices.h"
#include "SWFSymbol.h"
#include "TextField.h"
#include "TouchButton.h"

/// Tells the student something, or asks for a yes or no. It answers once, whatever is tapped.
class MessageBox : public AlertPopUpElement
{
    Q_OBJECT
    Q_PROPERTY(bool autoSizeButtons READ autoSizeButtons CONSTANT)
    /// Lets the student type an answer, in skins that have a field for it. Set these before the box is shown.
    OBSERVABLE(bool, allowTextInput, AllowTextInput, false)
    OBSERVABLE(QString, textInputPrompt, TextInputPrompt, {})
    OBSERVABLE(QString, textInputText, TextInputText, {})
    QML_ELEMENT

public:
    explicit MessageBox(const MessageRequest &request = {});

    const MessageRequest &request() const { return m_request; }
    /// It wants a yes or a no.
    bool isQuestion() const { return m_isQuestion; }
    bool autoSizeButtons() const { return m_request.autoSizeButtons; }
    /// What stands in the field when the box answers; null without a field.
    QString typedText() const { return txtInput ? txtInput->text() : QString(); }

    void setPopUp(DynamicTitleWindow *popUp) override;
    QString title() const override;
    bool showCloseButton() const override { return m_request.hasCloseButton; }
    bool allowCloseOnOutsideClick() const override;
    /// Of a long message the text scrolls, and the buttons stay in reach.
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }
    bool close() override;

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;

    SkinPart<SWFSymbol> imgIcon{this, "imgIcon", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblMessage{this, "lblMessage", SkinPartBase::Required};
    SkinPart<TouchButton> btnOk{this, "btnOk", SkinPartBase::Required};
    SkinPart<TouchButton> btnYes{this, "btnYes", SkinPartBase::Required};
    SkinPart<TouchButton> btnNo{this, "btnNo", SkinPartBase::Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel"};
    SkinPart<TextField> txtInput{this, "txtInput"};

private:
    void enterInput();
    void setUpButton(TouchButton *button, const QString &label,
                     std::function<void()> MessageRequest::*answer);
    /// Calls it, if there is one, unless the box has answered before.
    void answer(std::function<void()> MessageRequest::*answer);

    MessageRequest m_request;
    bool m_isQuestion;
    bool m_answered = false;
};
