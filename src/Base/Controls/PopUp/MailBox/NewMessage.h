#pragma once

#include "MessageContainer.h"
#include "SkinnablePopUpElement.h"
#include "TextArea.h"
#include "TextField.h"
#include "TouchableDropDownList.h"
#include "VirtualKeyboardPopUp.h"

/// A message to somebody at the school: a new one, or the answer to another.
class NewMessage : public SkinnablePopUpElement
{
    Q_OBJECT
    /// What a new message begins with.
    OBSERVABLE(QString, subject, Subject, {})
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    /// The one that is answered; null for a new message.
    void setPreviousMessage(const std::shared_ptr<Message> &message) { m_previousMessage = message; }

    QString title() const override;
    QString icon() const override { return QStringLiteral("iconNewMessage"); }
    bool showCloseButton() const override { return true; }
    bool allowCloseOnOutsideClick() const override { return false; }
    /// An answer is written above what it answers.
    QQuickItem *firstControl() const override;
    bool close() override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<TouchableDropDownList> ddlRecipient{this, "ddlRecipient", SkinPartBase::Required};
    SkinPart<TextField> txtSubject{this, "txtSubject", SkinPartBase::Required};
    SkinPart<TextArea> txtBody{this, "txtBody", SkinPartBase::Required};
    SkinPart<PushButton> btnSend{this, "btnSend", SkinPartBase::Required};
    SkinPart<PushButton> btnShowKeyboard{this, "btnShowKeyboard"};

private:
    // What the fields begin with
    QString firstSubject() const;
    QString firstBody() const;
    void showRecipients();
    void updateRecipients();
    void toggleKeyboard();
    void send();
    void confirmClose();

    std::shared_ptr<Message> m_previousMessage;
    VirtualKeyboardPopUp *m_keyboard = nullptr;
    bool m_isCloseConfirmed = false;
};
