#include "MailBox.h"

#include "Accessors.h"
#include "GetText.h"
#include "Guide.h"
#include "IScreenServices.h"
#include "NewMessage.h"
#include "PopUpStack.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "WriteLabel.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

void compose(const std::shared_ptr<Message> &answered)
{
    auto *message = new NewMessage;
    message->setPreviousMessage(answered);
    PopUpStack::instance().showPopUp(message);
}

} // namespace

QString MailBox::title() const
{
    return getText(u"MailBox.Title"_s);
}

bool MailBox::isFullscreen() const
{
    return Guide::instance().isPhone();
}

bool MailBox::close()
{
    SessionData::messages().save();
    return true;
}

bool MailBox::isWritable()
{
    return !settings().generalReadOnlyMailBox() && !status().offlineMode();
}

void MailBox::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    onClick(part, btnInbox, [this] { showFolder(true); });
    onClick(part, btnSent, [this] { showFolder(false); });
    onClick(part, btnAnswer, [this] {
        if (m_selectedMessage)
            compose(m_selectedMessage);
    });
    onClick(part, btnDelete, [this] { askToDelete(); });
    onClick(part, btnNew, [] { compose(nullptr); });
    onClick(part, btnBack, [this] {
        if (m_selectedMessage)
            select(nullptr);
        else
            closePopUp();
    });
    if (part == commandGroup) {
        commandGroup->setVisible(isWritable());
    } else if (part == messageGrid) {
        messageGrid->setTextFunction([this](const QVariant &item, const QString &dataField) {
            const auto message = item.value<std::shared_ptr<Message>>();
            if (!message)
                return QString();
            if (dataField == "person"_L1)
                return m_showInbox ? message->sender() : message->recipient();
            return dataField == "subject"_L1 ? message->subject() : message->date();
        });
        messageGrid->setBoldFunction([this](const QVariant &item) {
            const auto message = item.value<std::shared_ptr<Message>>();
            return m_showInbox && message && !message->isRead();
        });
        connect(messageGrid, &DataGrid::selectedIndexChanged, this, [this] {
            // Without a selection the open message is on its way to another row.
            if (const auto message = messageGrid->selectedItem().value<std::shared_ptr<Message>>())
                select(message);
        });
    } else if (part == messageGroup) {
        connect(messageGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
            if (event->type != "change"_L1)
                return;
            event->consumed = true;
            select(messages().value(event->data.value<IndexChange>().newIndex));
        });
    }
}

void MailBox::enterScreen()
{
    SkinnablePopUpElement::enterScreen();
    subscribe(&SessionData::messages(), &MessageContainer::update, this, &MailBox::updateMessages);
    updateMessages();
    // What could not be sent before gets another chance.
    SessionData::messages().save();
}

QString MailBox::currentSkinState() const
{
    const QString folder = m_showInbox ? u"inbox"_s : u"sent"_s;
    const QString open = folder + u"Message"_s;
    return m_selectedMessage && skin()->hasState(open) ? open : folder;
}

const MessageContainer::Messages &MailBox::messages() const
{
    return m_showInbox ? SessionData::messages().inboxMessages() : SessionData::messages().sentMessages();
}

void MailBox::showFolder(bool isInbox)
{
    m_showInbox = isInbox;
    m_selectedMessage = nullptr;
    applySkinState();
    updateMessages();
}

void MailBox::select(const std::shared_ptr<Message> &message)
{
    if (m_selectedMessage == message)
        return;
    m_selectedMessage = message;
    if (message)
        ScreenReader::sayBeginning(this, message->body());
    applySkinState();
    if (message && !message->isRead())
        SessionData::messages().markMessageAsRead(message->id());
    updateMessages();
}

/// Each change of the mailbox may bring new records.
void MailBox::updateMessages()
{
    if (m_selectedMessage) {
        const auto latest = std::ranges::find(messages(), m_selectedMessage->id(), &Message::id);
        m_selectedMessage = latest == messages().end() ? nullptr : *latest;
        invalidateSkinState();
    }
    const QVariantList items = DataGroup::items<Message>(messages());
    if (messageGrid) {
        messageGrid->setDataProvider(items);
        messageGrid->setSelectedItem(QVariant::fromValue(m_selectedMessage));
    }
    if (messageGroup) {
        messageGroup->setItemRenderer(m_showInbox ? u"InboxMessageItemRenderer"_s
                                                  : u"SentMessageItemRenderer"_s);
        messageGroup->setDataProvider(items);
    }
    showMessage();
}

void MailBox::showMessage()
{
    const Message *message = m_selectedMessage.get();
    writeLabel(lblSubject, message ? message->subject() : QString());
    writeLabel(lblPerson, !message      ? QString()
                          : m_showInbox ? getText(u"MailBox.From"_s, message->sender())
                                        : getText(u"MailBox.To"_s, message->recipient()));
    writeLabel(lblDate, !message               ? QString()
                        : message->isWaiting() ? message->date()
                                               : getText(u"MailBox.Timestamp"_s, message->date()));
    writeLabel(txtBody, message ? message->body() : QString());
}

void MailBox::askToDelete()
{
    const auto remove = [this] {
        if (!m_selectedMessage)
            return;
        const qint64 id = m_selectedMessage->id();
        select(nullptr);
        SessionData::messages().deleteMessage(m_showInbox, id);
    };
    screen().showMessage({.message = getText(u"MailBox.Delete.PopUpText"_s),
                          .icon = MessageRequest::Icon::Question,
                          .subject = this,
                          .yes = remove});
}

#include "moc_MailBox.cpp"
