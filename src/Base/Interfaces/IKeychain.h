#pragma once

#include <QByteArray>
#include <QString>

#include <functional>
#include <optional>

/// The system's protected storage for credentials.
class IKeychain
{
public:
    /// The entry, empty when there is none yet; nothing when the keychain cannot be used.
    using Answer = std::function<void(const std::optional<QByteArray> &entry)>;

    using Outcome = std::function<void(bool isDone)>;

    virtual ~IKeychain() = default;

    /// Calls soon where nobody would be asked for a password first, and never elsewhere.
    virtual void whenOpen(const std::function<void()> &then) { then(); }
    /// The answer may take as long as the student needs to unlock the keychain.
    virtual void read(const QString &name, Answer answer) = 0;
    /// An empty entry is removed. Tells whether that has worked; the student may refuse it.
    virtual void write(const QString &name, const QByteArray &entry, Outcome outcome) = 0;
};

/// For starts that only show something: they neither use nor leave a log-in.
class NoKeychain : public IKeychain
{
public:
    void read(const QString &, Answer answer) override { answer(QByteArray()); }
    void write(const QString &, const QByteArray &, Outcome outcome) override { outcome(false); }
};

/// One that nobody has unlocked. It asks for nothing.
class ClosedKeychain : public IKeychain
{
public:
    void whenOpen(const std::function<void()> &) override {}
    void read(const QString &, Answer answer) override { answer(std::nullopt); }
    void write(const QString &, const QByteArray &, Outcome outcome) override { outcome(false); }
};
