/*
 * Maps typed words to functions that start fixed exams or flash cards, reopen ratings, schedule a
 * notification or change a setting. run looks the word up and calls what it finds; its answer
 * tells QuestionSearchView whether to go on with an ordinary search. The exams are built as XML
 * and start from the callback of PasswordPopUpElement, while the flash cards start at once. The
 * functions hold no state of their own: they work on the shared containers, settings and
 * configuration.
 */
#include "HiddenSearchWords.h"

#include <QHash>
#include <QQuickWindow>

#include <functional>

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "INotificationManager.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "NotificationWrapper.h"
#include "PasswordPopUpElement.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "Symbol.h"
#include "TheoryLessonContainer.h"

using namespace Qt::StringLiterals;

namespace {

// Writes the exam as a small XML tree, one Question element for each official number that the
// catalogue knows, and makes a compilation from it. The order of the numbers is the order of the
// questions in the tree.
void startExam(const QString &id, int classes, const QStringList &numbers)
{
    pugi::xml_document document;
    pugi::xml_node exam = document.append_child("Exam");
    // pugixml copies the text, so it does not matter that the buffer of qUtf8Printable is gone
    // after this statement.
    exam.append_attribute("ExamSimulationId") = qUtf8Printable(id);
    exam.append_attribute("LicenseClasses") = classes;
    exam.append_attribute("CurrentPartIndex") = 0;
    pugi::xml_node examClass = exam.append_child("ExamClass");
    examClass.append_attribute("LicenseClass") = 8192;
    examClass.append_attribute("LicenseClassKey") = "G";
    examClass.append_attribute("ExamSimulationPartIndex") = 0;
    examClass.append_attribute("BaseLicenseClasses") = 0;
    const auto &catalogue = SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK);
    for (const QString &number : numbers) {
        const auto found = catalogue.getQuestionByOfficialQuestionNr(number);
        // A number that is missing from the catalogue shortens the exam but does not stop it: with
        // one of seven unknown, six questions remain.
        if (!found) {
            Log4Flex::warn(u"Question '%1' not found!"_s.arg(number));
            continue;
        }
        pugi::xml_node question = examClass.append_child("Question");
        question.append_attribute("QuestionId") = found->questionId();
        question.append_attribute("VariantId") = 0;
    }
    // An exam without a question could never be finished.
    if (!examClass.first_child()) {
        screen().showQuestionNotFound();
        return;
    }
    const auto compilation = std::make_shared<ExamSimulationCompilation>(Enum::PRODUCT_TARNWICK, exam);
    // Nothing is started before the callback runs. It holds the compilation by shared pointer,
    // since this function has returned by then.
    PasswordPopUpElement::ask(&status(), [compilation] {
        ExamSimulationContainer &run = SessionData::examSimulation();
        run.initialize(Enum::PRACTICE_ExamSimulation);
        run.startExam(SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, compilation));
    });
}

// Seven questions. The id of this exam is also the word that starts it, see the table in run.
void startShortExam()
{
    startExam(ExamSimulationCompilation::TestExamId, 8192,
              {u"2.2.30-101"_s, u"1.2.03-104"_s, u"1.2.03-105"_s, u"2.2.03-015"_s, u"2.6.06-306"_s,
               u"2.6.02-216"_s, u"2.2.23-033"_s});
}

// Thirty questions, with an id and a value for the classes that differ from those of the short
// exam.
void startLongExam()
{
    startExam(u"00000000-0000-0000-0000-000000000000"_s, 8196,
              {u"1.2.12-123"_s, u"1.4.43-101"_s, u"1.4.40-107"_s, u"1.4.40-137"_s, u"1.4.42-104"_s,
               u"1.2.12-103"_s, u"1.4.41-118"_s, u"1.4.41-133"_s, u"2.2.17-404"_s, u"2.7.01-127"_s,
               u"2.2.03-105"_s, u"2.2.12-203"_s, u"2.2.12-104"_s, u"2.2.17-102"_s, u"2.7.06-104"_s,
               u"2.2.22-106"_s, u"2.7.06-106"_s, u"2.7.01-110"_s, u"2.2.30-102"_s, u"2.2.15-108"_s,
               u"2.2.18-007"_s, u"2.7.01-118"_s, u"2.2.03-009"_s, u"2.7.02-123"_s, u"2.1.07-208"_s,
               u"2.8.01-011"_s, u"2.7.01-114"_s, u"2.7.01-119"_s, u"2.7.02-126"_s, u"2.2.03-006"_s});
}

void startFlashCards()
{
    PracticeQuestionContainer &run = SessionData::practiceQuestions();
    run.initialize(Enum::PRACTICE_FlashCard);
    // These are ids like those that a search hands to startPractice, not official numbers as in
    // startExam.
    run.startPractice({2206, 1670, 647,  1955, 473, 2199, 357,  698,  736, 1550,
                       797,  1552, 431,  1129, 856, 2127, 448,  722,  757, 1138,
                       1381, 1672, 2173, 2291, 202, 1134, 1139, 1675, 415, 1378});
    // The list can be judged only after startPractice has filled it.
    if (run.questionList().isEmpty())
        screen().showQuestionNotFound();
}

void returnToStart()
{
    status().returnToState(Enum::STATE_StartScreen);
}

/// The student may rate these parts of the training once more.
void showEvaluations(const QList<int> &topics)
{
    // Each topic has two settings that change together: it is shown, and it no longer counts as
    // finished. Topics that are not named keep theirs, so {2} leaves 1 and 3 alone.
    if (topics.contains(1)) {
        settings().setEvalShowTopic1(true);
        settings().setEvalTopic1Finished(false);
    }
    if (topics.contains(2)) {
        settings().setEvalShowTopic2(true);
        settings().setEvalTopic2Finished(false);
    }
    if (topics.contains(3)) {
        settings().setEvalShowTopic3(true);
        settings().setEvalTopic3Finished(false);
    }
    // One request after the last topic carries the changes of them all.
    requests().sendSettings({.showLoading = true});
    returnToStart();
}

void scheduleNotification()
{
    NotificationWrapper notification;
    notification.setId(Enum::NOTIFICATION_EvalTopic3Reminder);
    // Due ten seconds after the word was entered.
    notification.setTimestamp(QDateTime::currentDateTime().addSecs(10));
    notification.setAccountId(student().accountId());
    notification.setTitle(getText(u"State.EvalStatus"_s) + u" TEST"_s);
    notification.setMessage(getText(u"Notification.Eval3.Message"_s, u"3"_s));
    notification.setAction(getText(u"Notification.ExamDate.Action"_s));
    status().notification().scheduleLocalNotification(notification);
}

void showSymbols()
{
    QStringList symbols = Symbol::names();
    // Sorts a copy, so the order within Symbol stays. Capitals come before small letters: "Z"
    // stands before "a".
    symbols.sort();
    QVariantList names;
    for (const QString &name : std::as_const(symbols))
        names += name;
    screen().showPopUp(u"DropdownBox"_s, {{u"title"_s, u"Symbol List"_s},
                                          {u"items"_s, names},
                                          {u"itemRenderer"_s, u"DropdownSymbolsHelpRenderer"_s}});
}

void reportDevice(const QQuickWindow *window)
{
    // Without a window the size is invalid, and both sides are reported as -1.
    const QSize size = window ? window->size() : QSize();
    // The version is that of the Qt library at run time. The longer side is given as the width
    // however the window is turned: 800 by 1280 is reported as width 1280 and height 800.
    const QString report = u"Version: %1\r\nScreenWidth: %2\r\nScreenHeight: %3\r\n"_s.arg(
        QString::fromLatin1(qVersion()), QString::number(std::max(size.width(), size.height())),
        QString::number(std::min(size.width(), size.height())));
    showError(report);
}

} // namespace

bool HiddenSearchWords::run(const QString &word, const QQuickWindow *window)
{
    // Built at the first call and kept from then on, so an entry must not capture anything that
    // belongs to a single call.
    static const QHash<QString, std::function<void()>> functions{
        {ExamSimulationCompilation::TestExamId, startShortExam},
        {u"47quiz"_s, startLongExam},
        {u"52soft"_s, startFlashCards},
        {u"poll7"_s, [] { showEvaluations({1}); }},
        {u"poll8"_s, [] { showEvaluations({2}); }},
        {u"poll9"_s, [] { showEvaluations({3}); }},
        {u"pollAny"_s,
         [] {
             showEvaluations({1, 2, 3});
         }},
        {u"sendPoll6"_s, scheduleNotification},
        {u"wipelessons"_s, [] { SessionData::theoryLessons().lastSelectionReset(); }},
        {u"listOneFigures456"_s, showSymbols},
        {u"keepOrder58"_s,
         [] {
             config().setAnswerShuffle(false);
             returnToStart();
         }},
        {u"switchXyTest907"_s,
         [] {
             config().setRfMode(true);
             returnToStart();
         }},
    };
    // Stands outside the table because it needs the window of this very call, while the functions
    // in the table take no arguments.
    if (word == "outputScreenSize"_L1)
        reportDevice(window);
    // The word must match exactly, capitals included. True means that a function was called, not
    // that it succeeded: an exam without known questions gives true as well.
    const auto found = functions.constFind(word);
    if (found == functions.cend())
        return false;
    (*found)();
    return true;
}
