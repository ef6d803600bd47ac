#pragma once

#include "LocalStore.h"

#include <QMap>
#include <QObject>
#include <QString>

#include <functional>
#include <optional>

class IKeychain;

/// What the app remembers of the device and of the last log-in. The log-in lies in the system's keychain;
/// without one nothing is remembered. The keychain may ask the student at each write, so nothing is written
/// there before there is a log-in to keep.
class Credentials : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    /// Reads what is stored, and gives the device its identifier at the first time. answered() follows, which
    /// may take as long as the student needs to unlock the keychain. The keychain belongs to the program.
    void open(IKeychain &keychain);
    bool isOpen() const { return m_isOpen; }

    // Null while there is none.
    QString guid() const { return m_entries.value(Guid); }
    QString loginPrefix() const { return m_entries.value(LoginPrefix); }
    QString secondPrefix() const { return m_entries.value(SecondPrefix); }
    QString login() const { return m_entries.value(Login); }
    QString hashedPassword() const { return m_entries.value(HashedPassword); }

    void setHashedPassword(const QString &hashedPassword);
    /// Keeps the log-in with the markers that lead to its service.
    void store(const QString &login, const QString &hashedPassword);
    /// Forgets the log-in; the device keeps its identifier. That holds even when the keychain is locked.
    void forgetLogin();

signals:
    /// The keychain has answered, or there is none that can be used.
    void answered();

private:
    static constexpr QLatin1String Guid{"guid"};
    static constexpr QLatin1String LoginPrefix{"loginPrefix"};
    static constexpr QLatin1String SecondPrefix{"secondPrefix"};
    static constexpr QLatin1String Login{"login"};
    static constexpr QLatin1String HashedPassword{"hashedPassword"};
    /// In the open: the log-in that the keychain may still have is not to be used.
    static constexpr QLatin1String IsForgotten{"isLoginForgotten"};

    QString deviceGuid();
    void setForgotten(bool isForgotten);
    void answer(const std::optional<QByteArray> &stored);
    void read(const QByteArray &stored);
    void set(QLatin1String name, const QString &value);
    void flush();
    void onWritten(bool isDone, bool hasLogin);

    /// What is no secret.
    LocalStore m_device{QStringLiteral("TW-device")};
    IKeychain *m_keychain = nullptr;
    bool m_isOpen = false;
    /// The entry still has the name that it had before editions had entries of their own.
    bool m_hasSharedEntry = false;
    /// The keychain holds a log-in.
    bool m_isLoginKept = false;
    bool m_isWriting = false;
    bool m_hasChanged = false;
    bool m_isRefused = false;
    /// What became of the log-in before the keychain answered.
    std::function<void()> m_lateChange;
    QMap<QString, QString> m_entries;
};
