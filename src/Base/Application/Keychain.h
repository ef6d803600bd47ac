#pragma once

#include "IKeychain.h"

#include <QObject>

/// The keychain of the operating system.
class Keychain : public QObject, public IKeychain
{
    Q_OBJECT

public:
    void whenOpen(const std::function<void()> &then) override;
    void read(const QString &name, Answer answer) override;
    void write(const QString &name, const QByteArray &entry, Outcome outcome) override;
};
