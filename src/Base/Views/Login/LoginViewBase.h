#pragma once

#include "TextField.h"
#include "TouchButton.h"
#include "ValidationNotificationBar.h"

#include <QPointer>

#include <functional>

class Request;
class SocialLogin;
class VirtualKeyboardPopUp;

/// Base of the log-in screens: they tell why the last attempt has failed, and have a keyboard of their own.
class LoginViewBase : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    QString currentSkinState() const override;
    void enterScreen() override;
    void leaveScreen() override;

    virtual void updateTexts();
    /// The key of what a student is told who leaves a field empty.
    virtual QString emptyDataKey() const { return QStringLiteral("Login.EmptyData"); }

    /// What the driving schools' students log in with.
    static QString usernamePrompt();

    /// Forgets the last error. False when the log-in cannot begin, which the screen tells.
    bool begin(bool isComplete);
    /// The same for an account. Keeps what was typed, and leaves in the field what the service knows.
    bool begin(TextField &username, const TextField &password, QString &lastUsername);

    /// Leads the student to the social network. What comes of it is a log-in with a token, or an error. With
    /// the log-in of an account the profile there belongs to that one from then on.
    void logInWithNetwork(const QString &login = {}, const QString &password = {});
    /// An answer that is still to come finds nobody.
    void leaveNetwork();
    virtual void onUnknownProfile();
    virtual bool shouldSave() const { return false; }

    /// Types into the fields in this order.
    void openVirtualKeyboard(const QList<QQuickItem *> &fields);
    void closeVirtualKeyboard();

    SkinPart<ValidationNotificationBar> notificationBar{this, "notificationBar", SkinPartBase::Required};

private:
    /// Why the last attempt has failed, or 0.
    int errorCode() const;
    void refresh();
    void onTokenAnswer(const Request &request);
    void askForRetry(const Request &request, const std::function<void()> &retry);
    void showNetworkError(int code);

    bool m_loginEmptyData = false;
    /// The StatusManager forgets the error with the next request, such as that for the imprint.
    int m_errorCode = 0;
    /// Made when it is first asked for.
    VirtualKeyboardPopUp *m_keyboardPopUp = nullptr;
    QPointer<SocialLogin> m_socialLogin;
    /// Log-in and password of the account that goes with it.
    std::pair<QString, QString> m_networkAccount;
};
