#pragma once

#include <QObject>

#include <pugixml.hpp>

class CandidateExams;
class Credentials;
class IKeychain;

/// Leads from the start of the app, and from each later log-in, to the first screen: the log-in, what has to
/// be loaded and sent before anything else, and the gates that a student has to pass.
class StartupSequence : public QObject
{
    Q_OBJECT

public:
    /// The start waits no longer for the keychain. It may be locked, and the student elsewhere.
    static constexpr double KeychainSeconds = 5;

    explicit StartupSequence(Credentials &credentials, QObject *parent);

    void startup(IKeychain &keychain);
    void continueApplicationStartup3(bool skipMediaCache);
    /// All data are there, and what is still under way can wait until later.
    bool isEntering() const { return m_isEntering; }
    bool studentAGBAcceptedAlreadyAtStartup() const { return m_studentAGBAcceptedAlreadyAtStartup; }

private:
    void enter();
    bool autoLogin();
    void onLoadedCommonData();
    /// For the next start, once the service has confirmed it.
    void keepLogin();
    /// Goes on with that step, unless the student has logged off meanwhile.
    void goOnWith(void (StartupSequence::*step)());
    /// False when there are enough exams on the device.
    bool loadExams();
    void continueApplicationStartup1();
    void continueApplicationStartup2();
    void onThemeInitialized();
    void receiveNextCandidate(const QString &state);
    void startPresentationSystemMode();
    void showSmartQuestionHelp();
    static void newVersionAvailable(const pugi::xml_node &version);

    Credentials &m_credentials;
    IKeychain *m_keychain = nullptr;
    CandidateExams *m_candidateExams;
    bool m_isWaitingForKeychain = false;
    bool m_isEntering = false;
    bool m_isWaitingForTheme = false;
    bool m_studentAGBAcceptedAlreadyAtStartup = false;
};
