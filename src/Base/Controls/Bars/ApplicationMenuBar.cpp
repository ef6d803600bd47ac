/*
 * Decides which entries of the menu are shown, labels them and handles their clicks. The show
 * methods combine the current screen, the edition and the loaded features; updateToolBar applies
 * them to the skin parts and ends with updateToolBarTexts, which in turn calls updateMail. Once on
 * screen, the bar hears of changes of state, texts and messages and runs just the update that each
 * needs. Skins may lack parts, so the updates test them for null.
 */
#include "ApplicationMenuBar.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "BackAction.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "IScreenServices.h"
#include "MailBox.h"
#include "MessageContainer.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Texts.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

namespace {

bool isLoginView()
{
    return status().isAt(Screen::Login);
}

bool isExamResult()
{
    return status().isAt(Screen::ExamResult);
}

/// The student may ask the driving school about the question on the screen.
bool canAskAboutQuestion()
{
    return MailBox::isWritable() && status().isAt(Screen::Practice);
}

QString questionSubject()
{
    const auto question = SessionData::practiceQuestions().currentQuestion();
    if (!question)
        return {};
    QString subject = u"Frage "_s + question->officialQuestionNr();
    // A number with several variants needs the one on the screen: question 12 gives "Frage 12.M"
    // for variant 0 and "Frage 12.V2" for variant 2. With a single variant nothing is added.
    if (question->variantList().size() > 1) {
        const int variant = question->currentVariant()->variantId();
        subject += variant == 0 ? u".M"_s : u".V"_s + QString::number(variant);
    }
    return subject;
}

void startVoting()
{
    // The history has to be emptied before the start screen is pushed, or that entry would be lost
    // as well.
    status().clearStates();
    // A step back from the classroom leads there.
    status().pushState(status().startScreen());
    status().goToState(Enum::STATE_VotingWithBlendedLearning);
}

} // namespace

bool ApplicationMenuBar::showOptions()
{
    // Part of the conditions for mail, settings, voting, help and disconnect. They test it before
    // they read a feature, so that no flag is consulted until the features are loaded.
    return !status().isAt(Screen::WayIn) && features().isLoaded();
}

bool ApplicationMenuBar::showMail()
{
    return !isExamResult() && showOptions() && features().messageSystem;
}

bool ApplicationMenuBar::showNotification()
{
    return showMail() && SessionData::messages().unreadMessageCount() > 0;
}

bool ApplicationMenuBar::showSettings() const
{
    return !isExamResult() && showOptions() && features().setting() &&
           (edition().settingsInMenu || VarnApplication::isIOS());
}

bool ApplicationMenuBar::showVoting() const
{
    // Not offered while the student is already in the voting.
    return !status().offlineMode() && !status().pretestSystemActive() && edition().voting &&
           !isExamResult() && !status().isIn({Enum::STATE_VotingWithBlendedLearning}) && showOptions() &&
           features().voting;
}

bool ApplicationMenuBar::showHelp() const
{
    // Unlike mail, settings, voting and disconnect, help stays available on the exam result.
    return edition().programHelp && !status().offlineMode() && showOptions() && features().programHelp;
}

bool ApplicationMenuBar::showDisconnect() const
{
    return !isExamResult() && showOptions();
}

QString ApplicationMenuBar::programVersion() const
{
    return SessionData::stringTable().programVersion();
}

void ApplicationMenuBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    /// What opens takes the place of the side menu.
    const auto opens = [](const QString &element) {
        // The inner function keeps its own copy of the name, because the string passed to opens is
        // gone by the time of the click.
        return [element] {
            status().setShowSidemenu(false);
            screen().showPopUp(element);
        };
    };
    onClick(part, btnMail, [this] { onMailboxClick(); });
    onClick(part, btnMailInfo, [] { showMessage(getText(u"Info.Mailbox"_s)); });
    onClick(part, btnVoting, [this] { onVotingClick(); });
    onClick(part, btnSettings, opens(u"SettingBox"_s));
    onClick(part, btnImprint, opens(u"LegalPopUpElement"_s));
    onClick(part, btnTarnwickDE, [] { screen().openAddress(QUrl(config().linkTarnwick())); });
    onClick(part, btnHelp, [this] { onHelpClick(); });
    onClick(part, btnDisconnect, [] {
        status().setShowSidemenu(false);
        screen().exit(true);
    });
    onClick(part, btnLanguage, [this] { onLanguageClick(); });
}

void ApplicationMenuBar::componentComplete()
{
    SkinnedComponent::componentComplete();
    updateToolBar();
}

void ApplicationMenuBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&status(), &StatusManager::stateChanged, this, &ApplicationMenuBar::updateToolBar);
    subscribe(&status(), &StatusManager::offlineModeChanged, this, &ApplicationMenuBar::updateToolBar);
    subscribe(&Texts::instance(), &Texts::changed, this, &ApplicationMenuBar::updateToolBarTexts);
    subscribe(&SessionData::messages(), &MessageContainer::update, this, &ApplicationMenuBar::updateMail);
    // Catches up with whatever changed before the subscriptions were made.
    updateToolBar();
}

void ApplicationMenuBar::updateToolBar()
{
    // The imprint button stands for the skin as a whole: as long as it is missing there is nothing
    // to update.
    if (!btnImprint)
        return;
    // A divider is shown only together with an entry that exists, so a skin without the entry does
    // not keep a stray line.
    const auto show = [](QQuickItem *entry, QQuickItem *divider, bool shown) {
        if (entry)
            entry->setVisible(shown);
        if (divider)
            divider->setVisible(entry && shown);
    };
    const StringTableContainer &texts = SessionData::stringTable();
    show(btnMail, divMail, showMail());
    show(btnSettings, divSettings, showSettings());
    show(btnVoting, divVoting, showVoting());
    show(btnImprint, divImprint, !status().offlineMode());
    show(btnHelp, divHelp, showHelp());
    show(btnDisconnect, divDisconnect, showDisconnect());
    // Offered on the log-in view alone. On iOS the edition must also allow web links, and the app
    // must not be the euBkfApp one.
    show(btnTarnwickDE, nullptr,
         isLoginView() && edition().makersPage &&
             (!VarnApplication::isIOS() || (edition().webLinksOnIOS && !config().euBkfApp)));
    // With one language there is nothing to choose. Editions that are not multilingual leave the
    // entry out on the log-in view.
    const bool language = (edition().multilingual || !isLoginView()) && texts.languageCount() > 1 &&
                          status().supportMultiLanguage();
    show(btnLanguage, nullptr, language);
    // The divider is passed as an entry because it has a condition of its own: on the log-in view
    // the button may be there without it.
    show(divLanguage, nullptr, language && !isLoginView());
    show(lblVersionInfo, nullptr, edition().ownLook || isLoginView());
    updateToolBarTexts();
}

void ApplicationMenuBar::updateToolBarTexts()
{
    if (!btnImprint)
        return;
    const StringTableContainer &texts = SessionData::stringTable();
    const auto write = [](ApplicationMenuButton *entry, const QString &text) {
        if (entry)
            entry->setLabel(text);
    };
    updateMail();
    write(btnVoting, getText(u"State.VotingWithBlendedLearning"_s));
    write(btnSettings, getText(u"TopMenu.Settings"_s));
    write(btnImprint, getText(u"TopMenu.Imprint"_s));
    // The label is just the host of the link, without scheme or path.
    write(btnTarnwickDE, QUrl(config().linkTarnwick()).host());
    write(btnHelp, getText(u"TopMenu.Help"_s));
    write(btnDisconnect, getText(u"TopMenu.LogOff"_s));
    if (texts.languageCount() > 1)
        write(btnLanguage, texts.getLanguageText(texts.activeLanguageKey()));
    // Comes last, so that listeners find the new labels in place.
    emit textsChanged();
}

// Also runs alone when messages change, without touching the visibility of the other entries.
void ApplicationMenuBar::updateMail()
{
    if (btnMail) {
        btnMail->setLabel(getMailText());
        btnMail->setShowNotification(showNotification());
    }
    // In languages written from right to left nobody can write.
    if (btnMailInfo)
        btnMailInfo->setShown(btnMail && showMail() && !settings().generalReadOnlyMailBox());
}

QString ApplicationMenuBar::getMailText() const
{
    // On a question the offer to ask takes precedence over the number of unread messages.
    if (canAskAboutQuestion())
        return getText(u"MailBox.AskDrivingSchool"_s);
    const int count = SessionData::messages().unreadMessageCount();
    if (count == 0)
        return getText(u"TopMenu.MailBox"_s);
    // One unread message has a text of its own; for 3 the general text is filled with "3". None at
    // all has returned the plain title above.
    return getText(count == 1 ? u"MailBox.OneMessage"_s : u"MailBox.NewMessages"_s, QString::number(count));
}

void ApplicationMenuBar::onMailboxClick()
{
    status().setShowSidemenu(false);
    screen().showPopUp(u"MailBox"_s);
    // The mailbox is opened first and the new message after it, with the question already as its
    // subject.
    if (canAskAboutQuestion())
        screen().showPopUp(u"NewMessage"_s, {{u"subject"_s, questionSubject()}});
}

void ApplicationMenuBar::onVotingClick()
{
    status().setShowSidemenu(false);
    // startVoting is handed over, not called: it throws the history away, so leaving the current
    // screen has to be settled first.
    BackAction::leaveFor(startVoting);
}

void ApplicationMenuBar::onHelpClick()
{
    status().setShowSidemenu(false);
    const QString state = status().currentState();
    const QString type = features().applicationType();
    // The key is "Help." and the state, except that the question view shares the page of the
    // question state.
    QString key = u"Help."_s + (state == Enum::STATE_QuestionView ? QString(Enum::STATE_Question) : state);
    // The start screen has a help page for each application type; additional training has separate
    // ones for two types, and the others share the page without a suffix.
    if (state == Enum::STATE_StartScreen ||
        (state == Enum::STATE_AdditionalTraining &&
         (type == Enum::APPLICATIONTYPE_Swiftscan || type == Enum::APPLICATIONTYPE_Tidepass)))
        key += u'.' + type;
    screen().showPopUp(u"HelpPage"_s, {{u"infoPageKey"_s, key}});
}

void ApplicationMenuBar::onLanguageClick()
{
    // Multilingual editions let the student pick from a list; in the others a click moves straight
    // on to the next language.
    if (edition().multilingual) {
        screen().showPopUp(u"LanguageSelectPopUpElement"_s);
        return;
    }
    StringTableContainer &texts = SessionData::stringTable();
    texts.setActiveLanguageKey(texts.nextLanguageKey());
}

#include "moc_ApplicationMenuBar.cpp"
