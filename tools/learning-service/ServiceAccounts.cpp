#include "ServiceAccounts.h"

#include "DateUtil.h"
#include "PasswordUtil.h"
#include "Xml.h"

#include <QDir>
#include <QUuid>

#include <functional>
#include <numeric>

using namespace Qt::StringLiterals;

/// What is kept of an account's profile at the social network.
static const QString SocialProfile = u"SocialProfile"_s;
/// With this begin the logins of those who have none.
static const QString Visitor = u"visitor-"_s;

/// The app writes an absent value in words.
static bool isChosen(const QString &value)
{
    return !value.isEmpty() && value != "null"_L1;
}

ServiceAccounts::ServiceAccounts(const QString &folder) : m_folder(folder)
{
    readNew();
}

void ServiceAccounts::readNew()
{
    for (const QString &name : QDir(m_folder).entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        const int id = name.toInt();
        m_nextId = std::max(m_nextId, id + 1);
        if (m_accounts.contains(id))
            continue;
        auto account = std::make_unique<ServiceAccount>(m_folder + u'/' + name);
        if (account->isValid())
            m_accounts[id] = std::move(account);
    }
}

ServiceAccount *ServiceAccounts::find(const QString &login)
{
    for (const auto &[id, account] : m_accounts) {
        if (account->isValid() && account->login().compare(login, Qt::CaseInsensitive) == 0)
            return account.get();
    }
    return nullptr;
}

ServiceAccount *ServiceAccounts::findByToken(const QString &token)
{
    for (const auto &[id, account] : m_accounts) {
        if (account->isValid() && account->token() == token)
            return account.get();
    }
    return nullptr;
}

ServiceAccount *ServiceAccounts::add(const QString &login, const QString &password, const QString &firstname,
                                     const QString &lastname, const QDateTime &firstLogin,
                                     const QString &kind, const pugi::xml_node &own)
{
    pugi::xml_document document;
    pugi::xml_node studentData = own ? document.append_copy(own) : document.append_child("StudentData");
    Xml::setAttribute(studentData, "Firstname", firstname);
    Xml::setAttribute(studentData, "Lastname", lastname);
    Xml::setAttribute(studentData, "FirstLogin", firstLogin.toString(u"dd.MM.yyyy HH:mm"_s));
    return create(login, password, kind, studentData);
}

ServiceAccount *ServiceAccounts::addVisitor(const QString &languages, const QString &licenseClasses)
{
    pugi::xml_document document;
    pugi::xml_node studentData = document.append_child("StudentData");
    Xml::setAttribute(studentData, "FirstLogin", DateUtil::now().toString(u"dd.MM.yyyy HH:mm"_s));
    choose(studentData, languages, licenseClasses);
    const QString login = Visitor + QUuid::createUuid().toString(QUuid::WithoutBraces);
    return create(login, login, {}, studentData);
}

ServiceAccount *ServiceAccounts::visitor(const QString &session)
{
    return session.startsWith(Visitor) ? find(session) : nullptr;
}

void ServiceAccounts::choose(pugi::xml_node studentData, const QString &languages,
                             const QString &licenseClasses)
{
    // Every student may read German as well. The last language is the one that was chosen.
    QStringList all{u"DE"_s};
    for (const QString &key : languages.split(u';')) {
        all.removeAll(key);
        all.append(key);
    }
    if (isChosen(languages))
        Xml::setAttribute(studentData, "Languages", all.join(u';'));
    const QMap<quint32, QString> classes = ServiceCatalogue::licenseClasses(licenseClasses);
    if (classes.isEmpty())
        return;
    const auto bits = classes.keys();
    Xml::setAttribute(studentData, "LicenseClasses",
                      QString::number(std::accumulate(bits.begin(), bits.end(), quint32(0), std::bit_or())));
    Xml::setAttribute(studentData, "LicenseClassesKeys", QStringList(classes.values()).join(u';'));
}

ServiceAccount *ServiceAccounts::create(const QString &login, const QString &password, const QString &kind,
                                        pugi::xml_node studentData)
{
    // Another process may have added accounts since.
    readNew();
    if (find(login))
        return nullptr;
    const int id = m_nextId;
    Xml::setAttribute(studentData, "AccountId", QString::number(id));
    if (!ServiceAccount::create(m_folder + u'/' + QString::number(id), login, password, kind, studentData))
        return nullptr;
    readNew();
    return find(login);
}

bool ServiceAccounts::remindOfPassword(const QString &login)
{
    ServiceAccount *account = find(login);
    if (!account)
        return true;
    const QString password = PasswordUtil::GeneratePassword();
    if (!account->addPassword(password))
        return false;
    if (sendPassword)
        sendPassword(account->login(), password);
    return true;
}

ServiceAccount *ServiceAccounts::findByProfile(const QString &profile)
{
    for (const auto &[id, account] : m_accounts) {
        if (account->isValid() && Xml::text(account->kept(SocialProfile).document_element(), "Id") == profile)
            return account.get();
    }
    return nullptr;
}

bool ServiceAccounts::giveProfile(ServiceAccount &account, const QString &profile)
{
    pugi::xml_document document;
    pugi::xml_node element = document.append_child("SocialProfile");
    ServiceAccount *last = findByProfile(profile);
    if (last && !last->keep(SocialProfile, element))
        return false;
    Xml::setAttribute(element, "Id", profile);
    return account.keep(SocialProfile, element);
}

ServiceAccount *ServiceAccounts::logIn(const QString &login, const QString &password)
{
    if (login == "$TOKEN$"_L1) {
        const QString token = password.section(u'/', -1);
        for (const auto &[id, account] : m_accounts) {
            if (account->isValid() && account->hasLogInToken(token))
                return account.get();
        }
        return nullptr;
    }
    // Another process may have added the account since.
    if (!find(login))
        readNew();
    ServiceAccount *account = find(login);
    return account && account->checkPassword(password) ? account : nullptr;
}
