#pragma once

#include "ServiceAccount.h"

#include <functional>
#include <memory>

/// All accounts of the service, each in a folder of its own below theirs.
class ServiceAccounts
{
public:
    explicit ServiceAccounts(const QString &folder);

    /// True until the first account is added.
    bool isEmpty() const { return m_accounts.empty(); }

    /// Of the kind of a demo account, or with what the school gives to everybody; `own` has further
    /// attributes and an ApplicationFeatureList of this account alone. Null when the login exists already or
    /// the disk refuses the account.
    ServiceAccount *add(const QString &login, const QString &password, const QString &firstname,
                        const QString &lastname, const QDateTime &firstLogin, const QString &kind = {},
                        const pugi::xml_node &own = {});

    /// Null when there is none. Logins differ by more than the case of their letters.
    ServiceAccount *find(const QString &login);

    /// Null when it is nobody's.
    ServiceAccount *findByToken(const QString &token);

    /// Sends the student another password; the old one stays good, since anyone may ask for this. Nobody
    /// learns whether there is such an account. False when the disk refuses the password.
    bool remindOfPassword(const QString &login);

    /// The account to which that profile at the social network belongs; null when there is none.
    ServiceAccount *findByProfile(const QString &profile);
    /// False when the disk refuses it.
    bool giveProfile(ServiceAccount &account, const QString &profile);

    /// Asks the social network whose log-in this is; null when it knows of none.
    std::function<QString(const pugi::xml_node &login)> askNetwork;
    /// Stands in for the mail.
    std::function<void(const QString &login, const QString &password)> sendPassword;

    /// A new account for somebody without a log-in, who has chosen languages and licence classes. Its
    /// password is its login, which also names the session.
    ServiceAccount *addVisitor(const QString &languages, const QString &licenseClasses);
    /// Writes down what a new student has chosen; the school decides on the rest.
    static void choose(pugi::xml_node studentData, const QString &languages, const QString &licenseClasses);
    /// The one who came with that session; null when it is over.
    ServiceAccount *visitor(const QString &session);

    /// Null when there is no such account or the password is another one. With the login "$TOKEN$" the
    /// password is an address that ends with a token.
    ServiceAccount *logIn(const QString &login, const QString &password);

private:
    void readNew();

    ServiceAccount *create(const QString &login, const QString &password, const QString &kind,
                           pugi::xml_node studentData);

    QString m_folder;
    /// By account id, which is the name of the account's folder.
    std::map<int, std::unique_ptr<ServiceAccount>> m_accounts;
    /// Never one that was in use before.
    int m_nextId = 1001;
};
