/*
 * Keeps the log-in and the device identifier as one JSON object in a keychain entry, with a copy
 * in m_entries that the getters answer from. open() starts an asynchronous read whose result runs
 * through answer() to read(); a change made before that waits in m_lateChange. Later changes go
 * through set() and then flush(), which lets one write run at a time, and onWritten() settles what
 * follows. The marker in m_device outlives a refused write, so that the next start does not use an
 * old log-in.
 */
#include "Credentials.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "IKeychain.h"
#include "Log4Flex.h"
#include "SessionData.h"

#include <QJsonDocument>
#include <QJsonObject>
#include <QPointer>
#include <QUuid>

using namespace Qt::StringLiterals;

namespace {

constexpr QLatin1String SharedEntry = "TW-credentials"_L1;

/// An account of one edition is nobody, or somebody else, in another.
QString ownEntry()
{
    // The base edition's title gives "Tarnwick-credentials". With another title the log-in stored
    // under the old one is no longer found.
    return SessionData::edition().title + "-credentials"_L1;
}

} // namespace

void Credentials::open(IKeychain &keychain)
{
    m_keychain = &keychain;
    keychain.read(ownEntry(), [guard = QPointer(this)](const std::optional<QByteArray> &own) {
        if (!guard)
            return;
        // No value means no keychain, while an empty one means that this edition has stored
        // nothing yet. Only the latter leads on to the shared entry.
        if (!own || !own->isEmpty())
            return guard->answer(own);
        guard->m_keychain->read(SharedEntry, [guard](const std::optional<QByteArray> &shared) {
            if (!guard)
                return;
            guard->m_hasSharedEntry = shared && !shared->isEmpty();
            guard->answer(shared);
        });
    });
}

void Credentials::answer(const std::optional<QByteArray> &stored)
{
    if (stored)
        read(*stored);
    else
        Log4Flex::warn("There is no keychain: the log-in is not kept.");
    emit answered();
}

void Credentials::read(const QByteArray &stored)
{
    // Has to come before the late change runs, or store() and forgetLogin() would only queue
    // themselves again.
    m_isOpen = true;
    const QJsonObject entries = QJsonDocument::fromJson(stored).object();
    for (auto entry = entries.begin(); entry != entries.end(); ++entry)
        m_entries.insert(entry.key(), entry->toString());
    m_isLoginKept = !login().isNull();
    if (guid().isNull())
        set(Guid, deviceGuid());
    // A late store() may itself have set the marker. Obeying the marker as well would forget the
    // log-in that has just been given.
    if (m_lateChange)
        m_lateChange();
    else if (m_isLoginKept && m_device.value(IsForgotten).toBool())
        forgetLogin();
    // Moves the shared entry to this edition's own name even if nothing else has changed.
    if (m_hasSharedEntry)
        flush();
}

QString Credentials::deviceGuid()
{
    QString guid = m_device.value(Guid).toString();
    if (guid.isEmpty()) {
        guid = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
        m_device.setValue(Guid, guid);
        m_device.flush();
    }
    return guid;
}

void Credentials::setForgotten(bool isForgotten)
{
    if (m_device.value(IsForgotten).toBool() == isForgotten)
        return;
    m_device.setValue(IsForgotten, isForgotten);
    if (!m_device.flush())
        Log4Flex::error("The log-off is only kept in the keychain.");
}

void Credentials::setHashedPassword(const QString &hashedPassword)
{
    // Unlike store(), this queues nothing while the keychain has yet to answer.
    if (!m_isOpen)
        return;
    set(HashedPassword, hashedPassword);
    flush();
}

void Credentials::store(const QString &login, const QString &hashedPassword)
{
    // The keychain may not take it, and must not lead into an earlier account then.
    if (login != this->login())
        setForgotten(true);
    // The strings are copied, as the caller's are gone by the time read() runs this. A later
    // change before the answer replaces this one.
    if (!m_isOpen) {
        m_lateChange = [=, this] { store(login, hashedPassword); };
        return;
    }
    set(LoginPrefix, SessionData::config().loginPrefix());
    set(SecondPrefix, SessionData::config().secondPrefix());
    set(Login, login);
    set(HashedPassword, hashedPassword);
    flush();
}

void Credentials::forgetLogin()
{
    // A locked keychain seems to be empty.
    setForgotten(true);
    if (!m_isOpen)
        m_lateChange = [this] { forgetLogin(); };
    // Before the keychain has answered m_entries is empty, so this returns too and leaves the rest
    // to the late change.
    if (login().isNull() && hashedPassword().isNull())
        return;
    set(Login, {});
    set(HashedPassword, {});
    flush();
}

void Credentials::set(QLatin1String name, const QString &value)
{
    if (value.isNull())
        m_entries.remove(name);
    else
        m_entries.insert(name, value);
}

void Credentials::flush()
{
    // The system asks at each attempt, so a refusal holds until the next start. But a log-in that lies there
    // has to go with its student.
    if (m_isRefused && !(m_isLoginKept && login().isNull()))
        return;
    // A change during a write is only noted here; onWritten() then calls flush() again, which
    // sends the newest entries.
    m_hasChanged = m_isWriting;
    if (m_isWriting)
        return;
    m_isWriting = true;
    QJsonObject entries;
    for (const auto &[name, value] : m_entries.asKeyValueRange())
        entries.insert(name, value);
    // hasLogin is taken now, because m_entries may change before the write ends.
    m_keychain->write(ownEntry(), QJsonDocument(entries).toJson(QJsonDocument::Compact),
                      [guard = QPointer(this), hasLogin = !login().isNull()](bool isDone) {
                          if (guard)
                              guard->onWritten(isDone, hasLogin);
                      });
}

void Credentials::onWritten(bool isDone, bool hasLogin)
{
    m_isWriting = false;
    m_isRefused = !isDone;
    if (isDone) {
        m_isLoginKept = hasLogin;
        // With a newer change waiting, the marker stays: that change may be a log-off which the
        // keychain does not have yet.
        if (!m_hasChanged)
            setForgotten(false);
        // The shared entry is emptied only once the own one is written, so a refusal loses
        // nothing.
        if (std::exchange(m_hasSharedEntry, false))
            m_keychain->write(SharedEntry, {}, [](bool) {});
    }
    if (std::exchange(m_hasChanged, false))
        flush();
}

#include "moc_Credentials.cpp"
