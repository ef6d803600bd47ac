#include "NewMessage.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "DiscardQuestion.h"
#include "DynamicTitleWindow.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

namespace {

std::shared_ptr<Recipient> recipientOf(const QVariant &item)
{
    return item.value<std::shared_ptr<Recipient>>();
}

} // namespace

QString NewMessage::title() const
{
    return getText(u"MailBox.NewMessage"_s);
}

QQuickItem *NewMessage::firstControl() const
{
    return m_previousMessage && txtBody ? txtBody : SkinnablePopUpElement::firstControl();
}

void NewMessage::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    onClick(part, btnSend, &NewMessage::send);
    onClick(part, btnShowKeyboard, &NewMessage::toggleKeyboard);
    if (part == ddlRecipient) {
        ddlRecipient->setLabelFunction(
            [](const QVariant &item) { return recipientOf(item) ? recipientOf(item)->name() : QString(); });
        showRecipients();
    } else if (part == txtSubject) {
        txtSubject->setText(firstSubject());
        connect(txtSubject, &TextField::enter, this,
                [this] { txtBody->forceActiveFocus(Qt::TabFocusReason); });
    } else if (part == txtBody) {
        txtBody->setText(firstBody());
    } else if (part == btnShowKeyboard) {
        btnShowKeyboard->setShown(!config().mobile);
    }
}

QString NewMessage::firstSubject() const
{
    // The school sorts its mail by what stands before the subject, whatever the student's language.
    return m_previousMessage ? u"AW: "_s + m_previousMessage->subject() : subject();
}

QString NewMessage::firstBody() const
{
    return m_previousMessage ? u"\n\n\n"_s + QString(46, u'-') + u"\n\n"_s + m_previousMessage->body()
                             : QString();
}

void NewMessage::enterScreen()
{
    SkinnablePopUpElement::enterScreen();
    subscribe(&SessionData::messages(), &MessageContainer::update, this, &NewMessage::updateRecipients);
}

void NewMessage::showRecipients()
{
    const MessageContainer &messages = SessionData::messages();
    ddlRecipient->setDataProvider(DataGroup::items<Recipient>(messages.recipients()));
    ddlRecipient->setSelectedItem(
        QVariant::fromValue(m_previousMessage ? messages.getRecipientById(m_previousMessage->senderId())
                                              : messages.recipients().value(0)));
}

/// The mailbox has been loaded anew, while the student writes.
void NewMessage::updateRecipients()
{
    const MessageContainer &messages = SessionData::messages();
    const auto chosen = recipientOf(ddlRecipient->selectedItem());
    ddlRecipient->setDataProvider(DataGroup::items<Recipient>(messages.recipients()));
    ddlRecipient->setSelectedItem(
        QVariant::fromValue(chosen ? messages.getRecipientById(chosen->id()) : nullptr));
}

void NewMessage::toggleKeyboard()
{
    if (!m_keyboard) {
        m_keyboard = new VirtualKeyboardPopUp({txtSubject, txtBody});
        m_keyboard->setParent(this);
    }
    if (m_keyboard->isOpen() && !m_keyboard->isClosing())
        m_keyboard->close();
    else
        m_keyboard->open(popUp());
}

void NewMessage::send()
{
    // The second tap of two comes while the box closes.
    if (m_isCloseConfirmed)
        return;
    const auto recipient = recipientOf(ddlRecipient->selectedItem());
    if (!recipient || txtSubject->text().isEmpty() || txtBody->text().isEmpty())
        return showError(getText(u"MailBox.NewMessage.PopupText"_s));
    SessionData::messages().sendMessage(recipient->id(), recipient->name(), txtSubject->text(),
                                        txtBody->text());
    confirmClose();
}

void NewMessage::confirmClose()
{
    m_isCloseConfirmed = true;
    closePopUp();
}

bool NewMessage::close()
{
    const bool isUntouched = txtSubject->text() == firstSubject() && txtBody->text() == firstBody();
    if (m_isCloseConfirmed || isUntouched) {
        if (m_keyboard)
            m_keyboard->close();
        SessionData::messages().save();
        return true;
    }
    askToDiscard(this, [this] { confirmClose(); });
    return false;
}

#include "moc_NewMessage.cpp"
