#include "ExamSimulationViewRUZ.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExamClass.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "StateButton.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "VarnApplication.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

namespace {

/// How wide the words of a language make the buttons that show the list and end the exam.
struct ButtonWidths
{
    int questionsView;
    int finish;
};

ButtonWidths buttonWidths(const QString &languageKey)
{
    static const QHash<QString, ButtonWidths> widths{
        {u"EN"_s, {140, 150}}, {u"FR"_s, {200, 100}}, {u"IT"_s, {220, 140}}};
    return widths.value(languageKey, {170, 160});
}

constexpr int ClosingWidth = 105;

} // namespace

void ExamSimulationViewRUZ::partAdded(const SkinPartBase &part)
{
    ExamSimulationView::partAdded(part);
    onClick(part, btnQuestionsView, [this] {
        if (boxQuestion)
            showIndex(boxQuestion->isVisible());
    });
    onClick(part, btnExamLanguage,
            [this] { showHideLanguagesBox(grpLanguages && !grpLanguages->isVisible()); });
    onClick(part, btnHelp, [] {
        screen().showPopUp(u"HelpPage"_s, {{u"infoPageKey"_s, u"Help."_s + status().currentState()}});
    });
    for (const auto &[key, entry] : languages()) {
        onClick(part, entry, [this, language = key] {
            showHideLanguagesBox(false);
            SessionData::stringTable().setActiveLanguageKey(language);
        });
    }
}

void ExamSimulationViewRUZ::enterScreen()
{
    ExamSimulationView::enterScreen();
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::questionChanged, this,
              &ExamSimulationViewRUZ::showQuestion);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::examClassChanged, this,
              &ExamSimulationViewRUZ::updateExamClass);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::markChanged, this,
              &ExamSimulationViewRUZ::onMarkChanged);
    subscribe(&SessionData::examSimulation(), &IQuestionContainer::answeredChanged, this,
              &ExamSimulationViewRUZ::updateCounts);
    showQuestion();
}

void ExamSimulationViewRUZ::showQuestion()
{
    showIndex(false);
    showHideLanguagesBox(false);
}

void ExamSimulationViewRUZ::onMarkChanged()
{
    updateCounts();
    updateButtons();
}

void ExamSimulationViewRUZ::updateDisplay()
{
    ExamSimulationView::updateDisplay();
    if (!SessionData::examSimulation().currentQuestion() || !skin())
        return;
    updateExamClass();
    updateCounts();
    updateLanguage();
    updateButtons();
}

void ExamSimulationViewRUZ::updateExamClass()
{
    if (const ExamClass *examClass = SessionData::examSimulation().currentExamClass())
        writeLabel(lblExamClass, getText(u"ExamResult.Class"_s) + u' ' + examClass->label());
}

void ExamSimulationViewRUZ::updateCounts()
{
    const auto fill = [](const QString &key, int first, int second = 0) {
        return getText(key, QString::number(first), QString::number(second));
    };
    writeLabel(lblAnsweredQuestions,
               fill(u"RORU.Answered.Count"_s, SessionData::examSimulation().countAnswered(),
                    SessionData::examSimulation().count()));
    writeLabel(lblMarkedQuestions, fill(u"RORU.Marked.Count"_s, SessionData::examSimulation().countMarked()));
}

void ExamSimulationViewRUZ::updateButtons()
{
    const QString language = SessionData::stringTable().activeLanguageKey();
    if (auto *mark = qobject_cast<StateButton *>(btnMark.operator->())) {
        if (!mark->questions()) {
            mark->setQuestions(questions());
            mark->setIndex(SessionData::examSimulation().currentIndex());
            mark->update();
        }
        const bool isDevice = VarnApplication::isIOS() || VarnApplication::isAndroid();
        mark->setWidth((isDevice ? 200 : 170) + (mark->isMarked() && language != "EN"_L1 ? 40 : 0));
    }
    if (!btnQuestionsView || !btnQuestionsView->showLabel())
        return;
    const auto [questionsView, finish] = buttonWidths(language);
    btnQuestionsView->setWidth(questionsView);
    btnFinish->setWidth(
        isExamRunning() && !SessionData::examSimulation().isPresentationSystemMode() ? finish : ClosingWidth);
}

void ExamSimulationViewRUZ::showIndex(bool show)
{
    if (questionIndexBar) {
        questionIndexBar->setShown(show);
        if (btnQuestionsView) {
            btnQuestionsView->setLabel(getText(show ? u"RORU.CloseIndexView"_s : u"RORU.Index.View"_s));
            btnQuestionsView->setIconSource(show ? u"iconClose"_s : u"iconSidemenu"_s);
        }
    }
    if (boxQuestion)
        boxQuestion->setVisible(!show);
}

// The languages

std::array<ExamSimulationViewRUZ::Language, 4> ExamSimulationViewRUZ::languages() const
{
    return {{{u"DE"_s, lblDE}, {u"FR"_s, lblFR}, {u"IT"_s, lblIT}, {u"EN"_s, lblEN}}};
}

void ExamSimulationViewRUZ::showHideLanguagesBox(bool show)
{
    if (!grpLanguages)
        return;
    // The keyboard goes into the menu and comes back to the button.
    const bool hasKeyboard = keyboardFocus(window());
    const QQuickItem *focused = window() ? window()->activeFocusItem() : nullptr;
    const bool wasInside = focused && grpLanguages->isAncestorOf(focused);
    grpLanguages->setVisible(show);
    if (grpOutside)
        grpOutside->setVisible(show);
    if (show && hasKeyboard)
        grpLanguages->nextItemInFocusChain()->forceActiveFocus(Qt::TabFocusReason);
    else if (wasInside && btnExamLanguage)
        btnExamLanguage->forceActiveFocus(hasKeyboard ? Qt::TabFocusReason : Qt::OtherFocusReason);
}

void ExamSimulationViewRUZ::keyPressEvent(QKeyEvent *event)
{
    event->setAccepted(event->key() == Qt::Key_Escape && grpLanguages && grpLanguages->isVisible());
    if (event->isAccepted())
        showHideLanguagesBox(false);
}

void ExamSimulationViewRUZ::updateLanguage()
{
    const StringTableContainer &texts = SessionData::stringTable();
    const QString active = texts.activeLanguageKey();
    const QStringList learnt = student().languageKeys();
    QString name = texts.getLanguageText(active);
    for (const auto &[key, entry] : languages()) {
        if (!entry)
            continue;
        // The questions come only in the languages of the account.
        entry->setShown(learnt.contains(key));
        if (key == active)
            name = entry->label();
    }
    if (btnExamLanguage)
        btnExamLanguage->setLabel(name);
    if (btnQuestionsView && questionIndexBar)
        showIndex(questionIndexBar->shown());
}

#include "moc_ExamSimulationViewRUZ.cpp"
