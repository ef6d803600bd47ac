#include "Credentials.h"

#include "ConfigContainer.h"
#include "IKeychain.h"
#include "Log4Flex.h"
#include "SessionData.h"

#include <QJsonDocument>
#include <QJsonObject>
#include <QPointer>
#include <QUuid>

using namespace Qt::StringLiterals;

namespace {
constexpr QLatin1String Entry = "TW-credentials"_L1;
}

void Credentials::open(IKeychain &keychain)
{
    m_keychain = &keychain;
    keychain.read(Entry, [guard = QPointer(this)](const std::optional<QByteArray> &stored) {
        if (!guard)
            return;
        if (stored)
            guard->read(*stored);
        else
            Log4Flex::warn("There is no keychain: the log-in is not kept.");
        emit guard->answered();
    });
}

void Credentials::read(const QByteArray &stored)
{
    m_isOpen = true;
    const QJsonObject entries = QJsonDocument::fromJson(stored).object();
    for (auto entry = entries.begin(); entry != entries.end(); ++entry)
        m_entries.insert(entry.key(), entry->toString());
    if (m_lateChange)
        m_lateChange();
    if (guid().isNull()) {
        set(Guid, QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper());
        flush();
    }
}

void Credentials::setHashedPassword(const QString &hashedPassword)
{
    if (!m_isOpen)
        return;
    set(HashedPassword, hashedPassword);
    flush();
}

void Credentials::store(const QString &login, const QString &hashedPassword)
{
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
    if (!m_isOpen)
        m_lateChange = [this] { forgetLogin(); };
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

void Credentials::flush() const
{
    QJsonObject entries;
    for (const auto &[name, value] : m_entries.asKeyValueRange())
        entries.insert(name, value);
    m_keychain->write(Entry, QJsonDocument(entries).toJson(QJsonDocument::Compact));
}

#include "moc_Credentials.cpp"
