#pragma once

#include "ServiceAccount.h"

#include <memory>

/// All accounts of the service, each in a folder of its own below theirs.
class ServiceAccounts
{
public:
    explicit ServiceAccounts(const QString &folder);

    /// True until the first account is added.
    bool isEmpty() const { return m_accounts.empty(); }

    /// Null when the login exists already or the disk refuses the account.
    ServiceAccount *add(const QString &login, const QString &password, const QString &firstname,
                        const QString &lastname, const QDateTime &firstLogin);

    /// Null when there is no such account or the password is another one.
    ServiceAccount *logIn(const QString &login, const QString &password);

private:
    void readNew();
    ServiceAccount *find(const QString &login);

    QString m_folder;
    /// By account id, which is the name of the account's folder.
    std::map<int, std::unique_ptr<ServiceAccount>> m_accounts;
};
