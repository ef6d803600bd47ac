#pragma once

#include <QObject>

#include <functional>

class IRatingPrompt;

/// The ways out of the app: log-off, the end of the program and of the account. No answer is lost on them.
class WayOut : public QObject
{
    Q_OBJECT

public:
    WayOut();

    /// Asks whether to log off, or else whether to leave the app. Both end at the login screen.
    void exit(bool logOff);
    /// The student has confirmed it. True until there is a login screen.
    bool isClosing() const { return m_isClosing; }
    /// Keeps the answer that is being given, and goes online.
    static void saveChanges();
    void finishExit();

    // Ratings. Without a prompt of the device nobody is asked.
    void setRatingPrompt(IRatingPrompt *prompt) { m_ratingPrompt = prompt; }
    bool wouldShowRateBox() const;
    /// The callback runs when the student has decided, or put it off.
    void showRateBox(const std::function<void()> &answered);

    static bool deleteAccountAvailable();
    /// Asks first; accountDeleted() tells the outcome.
    void deleteAccount();

signals:
    void accountDeleted(bool deleted);

private:
    bool m_logOff = false;
    bool m_isClosing = false;
    IRatingPrompt *m_ratingPrompt = nullptr;
};
