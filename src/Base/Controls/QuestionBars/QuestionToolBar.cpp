#include "QuestionToolBar.h"

#include "Accessors.h"
#include "Application.h"
#include "ApplicationFeatureContainer.h"
#include "BookPageImagePopUpElement.h"
#include "BookPageSelectionPopUpElement.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "Hint1Page.h"
#include "Hint2Page.h"
#include "IHostPage.h"
#include "IQuestion.h"
#include "IQuestionContainer.h"
#include "IQuestionVariant.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "QuestionBase.h"
#include "QuestionImagePopUpElement.h"
#include "Request.h"
#include "RequestManager.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "SmartQuestionHelpContainer.h"
#include "StatusManager.h"
#include "TermTranslationContainer.h"
#include "Texts.h"
#include "VideoSelectionPopUpElement.h"

using namespace Qt::StringLiterals;

namespace {

// A pop-up that the app may not have.
const QString SmartQuestionHelp = u"SmartQuestionHelpPopUpElement"_s;

bool isOffline()
{
    return status().offlineMode();
}

bool isProfessional()
{
    return status().isBrindleCheckActive();
}

/// The partner's short help is behind the book, and its long help behind the button of the short one.
bool isShortHelpInBook()
{
    return edition().shortHelpInBook;
}

bool isHint1Shown()
{
    return !(isShortHelpInBook() && isOffline()) && (isProfessional() || status().isTarnwickActive()) &&
           features().questionLearningAidLevel1();
}

bool isHint2Shown()
{
    return !isShortHelpInBook() && !isOffline() && !isProfessional() &&
           features().questionLearningAidLevel2();
}

bool isBookShown()
{
    if (!features().questionLearningAidLevel3())
        return false;
    return isShortHelpInBook() || !isOffline();
}

bool isVideoShown()
{
    if (isOffline() || config().isPresentation())
        return false;
    return (edition().helpByFilm && features().questionLearningAidVideo) ||
           features().questionLearningAidLevel2();
}

} // namespace

bool QuestionToolBar::hasSmartQuestionHelp()
{
    return features().questionSmartQuestionHelp || (status().previousState() == Enum::STATE_VariantTrainer &&
                                                    features().questionSmartQuestionHelpInVariantTrainer);
}

void QuestionToolBar::followQuestions()
{
    disconnect(m_following);
    if (questions())
        m_following = connect(questions(), &ISimpleQuestionContainer::questionChanged, this,
                              [this] { updateDisplay(false); });
    updateDisplay(false);
}

void QuestionToolBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    // The run may have ended while its screen is still in sight.
    const auto inRun = [this](const std::function<void()> &reaction) {
        return [this, reaction] {
            if (question())
                reaction();
        };
    };
    onClick(part, btnHint1, inRun([this] { isShortHelpInBook() ? onHint2Click() : onHint1Click(); }));
    onClick(part, btnHint2, inRun([this] { onHint2Click(); }));
    onClick(part, btnBook, inRun([this] { isShortHelpInBook() ? onHint1Click() : onBookClick(); }));
    onClick(part, btnVideo, inRun([this] { onVideoClick(); }));
    onClick(part, btnSmartQuestionHelp, inRun([this] { onSmartQuestionHelpClick(); }));
    onClick(part, btnVariations, inRun([this] { onVariationsClick(); }));
    onClick(part, btnZoom, inRun([this] { onZoomClick(); }));
    onClick(part, btnPlay, inRun([this] { onPlayClick(); }));
    onClick(part, btnCloseHint1, inRun([this] { select(learnTextButton(), false); }));
    onClick(part, btnCloseTermTranslation, inRun([this] { select(btnHint1, false); }));
    for (const auto &button : btnLanguages) {
        onClick(part, button, inRun([this, key = QString::fromLatin1(button.name()).sliced(3)] {
                    settings().setTermTranslationLanguage(key);
                    updateTerms();
                    sayHelp();
                }));
    }
}

void QuestionToolBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &QuestionToolBar::refresh);
    subscribe(&status(), &StatusManager::offlineModeChanged, this, &QuestionToolBar::refresh);
    updateDisplay(false);
    m_stage = window()->contentItem();
    m_stage->installEventFilter(this);
}

void QuestionToolBar::leaveScreen()
{
    if (m_stage)
        m_stage->removeEventFilter(this);
    SkinnedComponent::leaveScreen();
}

bool QuestionToolBar::eventFilter(QObject *stage, QEvent *event)
{
    if (event->type() != QEvent::KeyPress || static_cast<QKeyEvent *>(event)->key() != Qt::Key_Escape ||
        !isVisible() || !QQuickItem::isEnabled() || currentSkinState() == "normal"_L1)
        return SkinnedComponent::eventFilter(stage, event);
    closePanels();
    return true;
}

void QuestionToolBar::closePanels()
{
    for (ToolButton *button : {static_cast<ToolButton *>(btnHint2), learnTextButton()})
        select(button, false);
}

QString QuestionToolBar::currentSkinState() const
{
    if (isProfessional() && btnHint1->selected())
        return u"termTranslation"_s;
    return learnTextButton()->selected() ? u"hint1"_s : u"normal"_s;
}

std::shared_ptr<IQuestion> QuestionToolBar::question() const
{
    return questions() ? questions()->currentQuestion() : nullptr;
}

ToolButton *QuestionToolBar::learnTextButton() const
{
    return isShortHelpInBook() ? btnBook : btnHint1;
}

void QuestionToolBar::select(ToolButton *button, bool selected)
{
    button->setSelected(selected);
    invalidateSkinState();
}

void QuestionToolBar::updateDisplay(bool languageOnly)
{
    const auto current = question();
    // Without a question there is nothing to help with.
    setEnabled(current != nullptr);
    if (!current || !skin())
        return;
    const IQuestionVariant &variant = *current->currentVariant();
    const bool hasWords = !edition().helpByFilm;
    const bool hasLearnText = !variant.hint1Text().isEmpty();
    const auto offer = [](ToolButton *button, bool isShown, bool isEnabled) {
        if (!button)
            return;
        button->setShown(isShown);
        button->setEnabled(isEnabled);
    };

    if (!isProfessional())
        lblHint1->setProperty("text", variant.hint1Text());
    offer(btnHint1, isHint1Shown(),
          isShortHelpInBook() ? !qIsNaN(variant.hint2InfoPageId())
          : isProfessional()  ? !terms().isEmpty()
                              : hasLearnText);
    offer(btnHint2, isHint2Shown() && hasWords, !qIsNaN(variant.hint2InfoPageId()));
    offer(btnBook, isBookShown(), isShortHelpInBook() ? hasLearnText : !variant.bookPages().isEmpty());
    offer(btnVideo, isVideoShown(), !variant.helpVideos().isEmpty());
    offer(btnSmartQuestionHelp,
          !isOffline() && !isProfessional() && hasSmartQuestionHelp() &&
              Skins::hasItemClass(SmartQuestionHelp),
          !qIsNaN(variant.smartQuestionHelpId()));
    offer(btnVariations, !isShortHelpInBook() && !isProfessional() && hasWords,
          current->variantList().size() > 1);
    btnZoom->setEnabled(variant.allowZoom());
    offer(btnPlay, !isShortHelpInBook() && !isProfessional() && hasWords, !qIsNaN(variant.videoId()));
    if (languageOnly)
        return;
    if (isProfessional())
        updateTerms();
    else
        select(learnTextButton(), false);
}

/// Those that the student can read in the question.
QVariantList QuestionToolBar::terms() const
{
    QVariantList terms;
    if (const auto current = std::dynamic_pointer_cast<QuestionBase>(question())) {
        for (const auto &term :
             SessionData::nvTermTranslation().getSortedTermTranslationsByQuestion(*current))
            terms += QVariant::fromValue(term);
    }
    return terms;
}

/// The list stays open from question to question as long as there are terms.
void QuestionToolBar::updateTerms()
{
    const QVariantList shown = terms();
    if (shown.isEmpty())
        select(btnHint1, false);
    if (termTranslationGroup)
        termTranslationGroup->setDataProvider(shown);
    const QString chosen = TermTranslation::languageKey();
    for (const auto &button : btnLanguages) {
        if (button)
            button->setSelected(chosen == QLatin1String(button.name()).sliced(3));
    }
}

// The aids

void QuestionToolBar::onHint1Click()
{
    ToolButton *button = learnTextButton();
    if (!button->selected())
        question()->currentVariant()->setLearnTextShown(true);
    select(button, !button->selected());
    if (button->selected())
        sayHelp();
}

void QuestionToolBar::sayHelp()
{
    if (!isProfessional())
        return ScreenReader::say(this, question()->currentVariant()->hint1Text());
    const QVariantList shown = terms();
    for (const QVariant &item : shown) {
        const auto term = item.value<TermTranslationContainer::Term>();
        ScreenReader::say(this, term->german() + u": "_s +
                                    term->getCurrentTranslation(TermTranslation::languageKey()) + u'.');
    }
}

void QuestionToolBar::onHint2Click()
{
    IQuestionVariant *variant = question()->currentVariant();
    variant->setLearnTextShown(true);
    InfoPage *page = isShortHelpInBook() ? static_cast<InfoPage *>(new Hint1Page) : new Hint2Page;
    page->setQuestionId(question()->questionId());
    page->setInfoPageId(variant->hint2InfoPageId());
    PopUpStack::instance().showPopUp(page);
    select(learnTextButton(), false);
}

void QuestionToolBar::onBookClick()
{
    const QStringList pages = question()->currentVariant()->bookPages();
    if (pages.size() > 1)
        PopUpStack::instance().showPopUp(new BookPageSelectionPopUpElement(pages));
    else
        PopUpStack::instance().showPopUp(new BookPageImagePopUpElement(pages));
}

void QuestionToolBar::onVideoClick()
{
    const QList<HelpVideo> videos = question()->currentVariant()->helpVideos();
    const auto questionId = question()->questionId();
    if (videos.size() > 1)
        PopUpStack::instance().showPopUp(new VideoSelectionPopUpElement(videos, questionId));
    else
        Application::instance().films().playVideo(qint64(videos.first().mediaItemLanguageId),
                                                  {.title = videos.first().label, .questionId = questionId});
}

void QuestionToolBar::onSmartQuestionHelpClick()
{
    if (std::exchange(m_isHelpLoading, true))
        return;
    const Request *request =
        requests().loadSmartQuestionHelpById(question()->currentVariant()->smartQuestionHelpId());
    connect(request, &QObject::destroyed, this, [this] { m_isHelpLoading = false; });
    // Another question may be on the screen by then, or none.
    connect(request, &Request::done, this, [this, asked = question()] {
        if (question() == asked)
            showSmartQuestionHelp(*asked);
    });
}

void QuestionToolBar::showSmartQuestionHelp(const IQuestion &question)
{
    const SmartQuestionHelpContainer &help = SessionData::smartQuestionHelp();
    if (!help.isLoaded())
        return;
    const QString number = question.officialQuestionNr();
    if (!help.hasStartVideo())
        screen().showPopUp(SmartQuestionHelp, {{u"questionId"_s, question.questionId()}});
    else if (!config().isPresentation())
        Application::instance().films().playVideo(
            qint64(help.startVideoId()), {.title = number, .questionId = question.questionId(), .level = 4});
    else if (IHostPage *host = IHostPage::instance())
        host->call(u"Video"_s, {QString(u'I' + number)});
}

void QuestionToolBar::onVariationsClick()
{
    if (auto *run = qobject_cast<IQuestionContainer *>(questions()))
        run->nextVariant();
}

void QuestionToolBar::onZoomClick()
{
    PopUpStack::instance().showPopUp(new QuestionImagePopUpElement(questions()));
}

void QuestionToolBar::onPlayClick()
{
    const auto shown = question();
    IQuestionVariant *variant = shown->currentVariant();
    screen().playQuestionVideo(qint64(variant->videoId()), shown->officialQuestionNr(),
                               [shown, variant] { variant->setVideoStarted(variant->videoStarted() + 1); });
}

#include "moc_QuestionToolBar.cpp"
