#include "MessageContainer.h"

#include "GetText.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "Xml.h"

#include <algorithm>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

/// In the marks: the list in which a message stands.
QString directionOf(bool fromInbox)
{
    return fromInbox ? u"0"_s : u"1"_s;
}

bool isMark(const pugi::xml_node &change)
{
    return bool(change.attribute("Direction"));
}

} // namespace

Recipient::Recipient(const pugi::xml_node &element)
    : m_id(Xml::id(element, "RecipientId")),
      m_name(Xml::text(element, "Firstname") + u' ' + Xml::text(element, "Lastname"))
{
}

Message::Message(const pugi::xml_node &element)
    : m_id(Xml::id(element, "Id")),
      m_isRead(Xml::text(element, "Read") != "0"_L1),
      m_sender(Xml::text(element, "Sender")),
      m_senderId(Xml::id(element, "SenderId")),
      m_recipient(Xml::text(element, "Recipient")),
      m_subject(Xml::text(element, "Subject")),
      m_date(Xml::text(element, "Date")),
      m_timestamp(Xml::date(element, "Date")),
      m_body(Xml::content(element))
{
}

Message::Message(const pugi::xml_node &unsent, qint64 timestamp)
    : m_id(-timestamp),
      m_isRead(true),
      m_senderId(0),
      m_recipient(Xml::text(unsent, "RecipientName")),
      m_subject(Xml::text(unsent, "Subject")),
      m_timestamp(QDateTime::fromMSecsSinceEpoch(timestamp)),
      m_body(Xml::content(unsent)),
      m_isWaiting(true)
{
}

QString Message::date() const
{
    return m_isWaiting ? getText(u"MailBox.Waiting"_s) : m_date;
}

bool Message::isAnswerPossible() const
{
    return bool(SessionData::messages().getRecipientById(m_senderId));
}

MessageContainer::MessageContainer()
    : m_changes(UnsentChanges::MESSAGES,
                {.load = [] { return IRequestManager::instance().saveMessages({}, {}); },
                 .isUpToDate = [this] { return !m_isUnclear; },
                 .isLoaded = [this](const IRequest &) { return !m_isUnclear; },
                 .save = [this](const QList<UnsentChange> &changes) { return request(changes); },
                 .name =
                     [](const pugi::xml_node &change) {
                         return isMark(change) ? QString() : Xml::text(change, "Subject");
                     }})
{
    // The answer brings them back as sent ones.
    connect(&m_changes, &SchoolChanges::confirmed, this, &MessageContainer::showWaiting);
}

void MessageContainer::cleanup()
{
    m_changes.reset();
    m_isLoaded = m_isUnclear = false;
    m_recipients.clear();
    m_inboxMessages.clear();
    m_sentMessages.clear();
}

void MessageContainer::loadFromXML(const pugi::xml_node &element)
{
    m_recipients.clear();
    for (const pugi::xml_node group : element.children("Recipients")) {
        for (const pugi::xml_node child : Xml::Elements(group))
            m_recipients.append(std::make_shared<Recipient>(child));
    }
    const auto read = [&](const char *name) {
        Messages messages;
        for (const pugi::xml_node group : element.children(name)) {
            for (const pugi::xml_node child : Xml::Elements(group))
                messages.append(std::make_shared<Message>(child));
        }
        // Without a date a message counts as the oldest.
        std::ranges::stable_sort(messages, std::greater(), [](const auto &message) {
            return message->timestamp().isValid() ? message->timestamp().toMSecsSinceEpoch()
                                                  : std::numeric_limits<qint64>::min();
        });
        return messages;
    };
    m_inboxMessages = read("Inbox");
    m_sentMessages = read("Outbox");
    m_isLoaded = true;
    compareWithService();
    m_changes.forEach([this](const pugi::xml_node &change, qint64) { lay(change); });
    showWaiting();
}

int MessageContainer::countSent(const QString &subject, const QString &body) const
{
    return int(std::ranges::count_if(m_sentMessages, [&](const auto &message) {
        return message->subject().simplified() == subject.simplified() &&
               message->body().simplified() == body.simplified();
    }));
}

bool MessageContainer::hasArrived(const pugi::xml_node &message) const
{
    return countSent(Xml::text(message, "Subject"), Xml::content(message)) > Xml::integer(message, "Earlier");
}

/// Only what the service has told stands in the lists.
void MessageContainer::compareWithService()
{
    m_isUnclear = false;
    QList<qint64> arrived;
    m_changes.forEach([&](const pugi::xml_node &change, qint64 timestamp) {
        if (!isMark(change) && hasArrived(change))
            arrived.append(timestamp);
    });
    for (const qint64 timestamp : arrived)
        m_changes.remove(timestamp);
    m_withdrawn.forEach([&](const pugi::xml_node &message, qint64 timestamp) {
        if (hasArrived(message))
            showMessage(getText(u"MailBox.AlreadySent"_s, Xml::text(message, "Subject")));
        m_withdrawn.remove(timestamp);
    });
}

void MessageContainer::showWaiting()
{
    m_sentMessages.removeIf([](const auto &message) { return message->isWaiting(); });
    m_changes.forEach([this](const pugi::xml_node &change, qint64 timestamp) {
        if (!isMark(change))
            m_sentMessages.prepend(std::make_shared<Message>(change, timestamp));
    });
    emit update();
}

int MessageContainer::unreadMessageCount() const
{
    return int(
        std::ranges::count_if(m_inboxMessages, [](const auto &message) { return !message->isRead(); }));
}

std::shared_ptr<Recipient> MessageContainer::getRecipientById(qint64 id) const
{
    const auto found =
        std::ranges::find_if(m_recipients, [id](const auto &recipient) { return recipient->id() == id; });
    return found == m_recipients.end() ? nullptr : *found;
}

std::shared_ptr<Message> MessageContainer::getInboxMessageById(qint64 id) const
{
    const auto found =
        std::ranges::find_if(m_inboxMessages, [id](const auto &message) { return message->id() == id; });
    return found == m_inboxMessages.end() ? nullptr : *found;
}

void MessageContainer::lay(const pugi::xml_node &change)
{
    if (!isMark(change))
        return;
    const qint64 id = Xml::id(change, "Id");
    if (Xml::flag(change, "Deleted")) {
        Messages &messages =
            Xml::text(change, "Direction") == directionOf(true) ? m_inboxMessages : m_sentMessages;
        messages.removeIf([id](const auto &message) { return message->id() == id; });
    } else if (const auto message = getInboxMessageById(id)) {
        message->setRead(true);
    }
}

/// The marks of a message travel together.
void MessageContainer::keepMark(const char *mark, bool fromInbox, qint64 id)
{
    pugi::xml_document document;
    const QString number = QString::number(id);
    m_changes.forEach([&](const pugi::xml_node &earlier, qint64) {
        if (isMark(earlier) && Xml::text(earlier, "Id") == number)
            document.append_copy(earlier);
    });
    pugi::xml_node change = document.document_element();
    if (!change)
        change = document.append_child("Message");
    Xml::setAttribute(change, "Id", number);
    Xml::setAttribute(change, "Direction", directionOf(fromInbox));
    Xml::setAttribute(change, mark, u"1"_s);
    m_changes.add(change, number);
    lay(change);
    emit update();
}

void MessageContainer::deleteMessage(bool fromInbox, qint64 id)
{
    const auto isWaiting = [id](const auto &message) { return message->isWaiting() && message->id() == id; };
    if (fromInbox || std::ranges::none_of(m_sentMessages, isWaiting))
        return keepMark("Deleted", fromInbox, id);
    m_changes.forEach([&](const pugi::xml_node &message, qint64 timestamp) {
        // It may have arrived without an answer.
        if (timestamp == -id)
            m_withdrawn.add(message);
    });
    m_changes.remove(-id);
    showWaiting();
}

void MessageContainer::markMessageAsRead(qint64 id)
{
    const auto message = getInboxMessageById(id);
    if (message && !message->isRead())
        keepMark("Read", true, id);
}

void MessageContainer::sendMessage(qint64 recipientId, const QString &recipientName, const QString &subject,
                                   const QString &body)
{
    pugi::xml_document document;
    pugi::xml_node message = document.append_child("Message");
    Xml::setAttribute(message, "RecipientId", QString::number(recipientId));
    Xml::setAttribute(message, "RecipientName", recipientName);
    Xml::setAttribute(message, "Subject", subject);
    Xml::setAttribute(message, "Earlier", QString::number(countSent(subject, body)));
    message.text().set(body.toUtf8().constData());
    m_changes.add(message);
    showWaiting();
}

IRequest *MessageContainer::request(const QList<UnsentChange> &changes)
{
    pugi::xml_document document;
    pugi::xml_node messages = document.append_child("Messages");
    pugi::xml_node marks = document.append_child("Messages");
    for (const UnsentChange &unsent : changes) {
        pugi::xml_document change;
        if (Xml::parse(change, unsent.data))
            (isMark(change.document_element()) ? marks : messages)
                .append_copy(change.document_element())
                .remove_attribute("Earlier");
    }
    IRequest *request = IRequestManager::instance().saveMessages(messages, marks);
    QObject::connect(request, &IRequest::failed, this, [this, request] {
        // What the service refuses has not arrived.
        m_isUnclear = !request->isNotTaken();
    });
    return request;
}

#include "moc_MessageContainer.cpp"
