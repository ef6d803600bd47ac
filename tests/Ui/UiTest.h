#pragma once

#include <memory>

#include "Base/TestImageCache.h"
#include "ComponentTest.h"
#include "TestApplication.h"

class DemoSession;
class ILayout;
class LearningService;
class PopUpStack;
class ScreenServices;

/// An application with a window, this edition's layout and the English texts, for tests of the app's own
/// components.
class UiTest : public ComponentTest
{
public:
    /// The login is that of the demo account behind showScreen(); null for the one that has learnt for weeks.
    explicit UiTest(bool phone = false, const QString &login = {});
    ~UiTest();

    /// Settings, features and student data of an account, as "Key=value Key=value".
    static void loadAccount(const QString &account);

    /// Shows the screen of a state, one of the STATE_ values, as a student sees it on a tablet or a phone.
    /// The student is the one of the demo school, with questions, weeks of practice and a service that
    /// answers.
    void showScreen(const QString &state, const QVariant &param = {});

    /// The loading screen is there, or a closed pop-up still keeps taps from what lies below it.
    bool isCovered();
    /// Waits until no pop-up is open either.
    void waitUntilUncovered();

    /// The one behind showScreen(): it can be late, silent or refuse.
    LearningService &service();

    const ILayout &layout() const { return *m_layout; }
    /// Before the first screen.
    void setLayout(std::unique_ptr<ILayout> layout);
    PopUpStack &popUps() { return *m_popUps; }

    /// What the open messages say.
    QStringList messages() const;
    /// Taps the newest one away.
    void dismissMessage();

    TestApplication &application() { return m_application; }
    /// The pictures on the device: none at first.
    TestImageCache &images() { return m_images; }

private:
    TestApplication m_application;
    TestImageCache m_images;
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<PopUpStack> m_popUps;
    QString m_login;
    std::unique_ptr<DemoSession> m_session;
    std::unique_ptr<ScreenServices> m_services;
};
