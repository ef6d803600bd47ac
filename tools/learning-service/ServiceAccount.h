#pragma once

#include "AccountState.h"

/// One account of the service and all that its student has done, kept in a folder of its own.
class ServiceAccount
{
public:
    /// Opens the account in this folder; it is not valid when there is none.
    explicit ServiceAccount(const QString &folder);

    /// Writes a new account into the folder. The password is kept as a salted digest only.
    static bool create(const QString &folder, const QString &login, const QString &password,
                       const QString &kind, const pugi::xml_node &studentData);

    /// Lays the entries over those of the list with the same key.
    static void lay(const pugi::xml_node &entries, pugi::xml_node list);

    bool isValid() const { return bool(studentData()); }
    QString login() const;
    /// The demo account whose features, settings and classes this one shares; null for the school's own.
    QString kind() const;
    bool checkPassword(const QString &password);

    /// Adds a password beside the one that the account began with, in place of an earlier added one.
    bool addPassword(const QString &password);

    /// Makes a token that logs in like a password; null when the disk refuses it.
    QString addLogInToken();
    bool hasLogInToken(const QString &token) const;

    /// Stands for the log-in on pages in the browser, as long as the service runs.
    QString token() const;

    /// Deletes all that is kept of the student. The account is not valid any more.
    bool remove();

    /// The attributes that this account has of its own.
    pugi::xml_node studentData() const;

    /// Settings that the student changed.
    pugi::xml_node settings() const { return m_settings.document_element(); }
    const ServiceRuns &runs() const { return m_runs; }

    /// Both return only when the disk holds what was delivered; false means that it does not.
    bool storeSettings(const pugi::xml_node &changes);
    bool storeRuns(const pugi::xml_node &results);
    /// Takes the place of what was kept under that name.
    bool keep(const QString &name, const pugi::xml_node &element);
    pugi::xml_document kept(const QString &name) const;

private:
    QString m_folder;
    pugi::xml_document m_account;
    pugi::xml_document m_settings;
    ServiceRuns m_runs;
    /// A quick hash of the password that was right, since the same one comes with every request.
    QByteArray m_knownPassword;
};
