#pragma once

#include "LearningService.h"
#include "QuickFolder.h"
#include "TestKeychain.h"
#include "TestStorage.h"
#include "WheelhouseAndroid.h"

#include <functional>

/// The real program without a display, and a learning service for it alone. One for each process.
class RunningProgram
{
public:
    /// What takes a moment may take so many milliseconds on a busy machine.
    static constexpr int Long = 30000;

    RunningProgram();

    void start(MobileApplication::Form form = MobileApplication::Form::Phone);

    /// The log-in screen's work.
    void logIn(const QString &login, const QString &password);

    /// A candidate of the exam terminal chooses the language and agrees to the terms.
    void beginExam(const QString &language);
    /// Answers all questions rightly.
    static void finishExam();

    /// Waits for the control with the text of that key, and presses it.
    bool tap(const QString &textKey);
    /// The same with what a screen reader calls the control.
    bool tapNamed(const QString &name);
    /// The same with the part of that name in whatever skin is in sight.
    bool tapPart(const char *name);
    /// The loading screen, or a pop-up that has just closed, takes the taps from what lies below.
    bool isCovered() const;
    void press(Qt::Key key);
    /// Screens follow their data at the next frame.
    static void waitForNextFrame();

    static QString state();

    TestKeychain keychain;
    LearningService &service() { return *m_service; }
    QQuickWindow &window() const { return m_program->window(); }

private:
    bool tapFound(const std::function<const QQuickItem *()> &find);

    TestStorage m_storage;
    QuickFolder m_folder;
    std::unique_ptr<LearningService> m_service;
    std::unique_ptr<WheelhouseAndroid> m_program;
};
