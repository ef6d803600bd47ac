#pragma once

#include "IKeychain.h"
#include "LearningService.h"
#include "TestStorage.h"
#include "WheelhouseAndroid.h"

#include <QTemporaryDir>

/// A keychain in the test's hands.
class TestKeychain : public IKeychain
{
public:
    void read(const QString &, Answer answer) override;
    void write(const QString &, const QByteArray &entry) override { stored = entry; }

    /// Nothing while there is no keychain.
    std::optional<QByteArray> stored = QByteArray();
    /// It waits to be unlocked.
    bool isLocked = false;
};

/// The real program without a display, and a learning service for it alone. One for each process.
class RunningProgram
{
public:
    RunningProgram();

    void start();

    /// The log-in screen's work.
    void logIn(const QString &login, const QString &password);

    /// Waits for the control with the text of that key, and presses it.
    bool tap(const QString &textKey);
    void press(Qt::Key key);

    static QString state();

    TestKeychain keychain;
    LearningService &service() { return *m_service; }
    QQuickWindow &window() { return m_program->window(); }

private:
    TestStorage m_storage;
    QTemporaryDir m_folder;
    std::unique_ptr<LearningService> m_service;
    std::unique_ptr<WheelhouseAndroid> m_program;
};
