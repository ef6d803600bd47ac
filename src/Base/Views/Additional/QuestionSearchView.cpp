/*
 * Searches the catalogue of the current product and lists what it finds through the shared
 * practice run. A search waits for a later frame, then performSearch fills the run and
 * updateDataProvider reads the list back from it. A tap sets the current index of the run, and its
 * questionChanged opens the question. Before that, term and scroll position go into lastView, from
 * which the constructor of the next view takes them.
 */
#include "QuestionSearchView.h"

#include "Accessors.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "HiddenSearchWords.h"
#include "IQuestion.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StudentTime.h"

using namespace Qt::StringLiterals;

namespace {

// Set in enterScreen and cleared in leaveScreen. As a QPointer it also becomes null if the view is
// destroyed.
QPointer<QuestionSearchView> current;

/// What a view showed when a question was opened. The next one takes it.
struct LastView
{
    QString searchTerm;
    double verticalScrollPosition = 0;
};

// The connection is static as well, so it is made once, at the first call. When the student's time
// ends, term and place are forgotten and do not reach the next student.
LastView &lastView()
{
    static LastView view;
    static const auto forgetting =
        QObject::connect(&StudentTime::instance(), &StudentTime::ended, [] { view = {}; });
    Q_UNUSED(forgetting)
    return view;
}

PracticeQuestionContainer &run()
{
    return SessionData::practiceQuestions();
}

} // namespace

QuestionSearchView::QuestionSearchView(QQuickItem *parent) : SkinnedComponent(parent)
{
    // Takes the values and leaves empty ones behind, so they serve one view; a later one starts
    // blank unless a question was opened again.
    const LastView last = std::exchange(lastView(), {});
    m_lastSearchTerm = last.searchTerm;
    m_lastVerticalScrollPosition = last.verticalScrollPosition;
}

QuestionSearchView::~QuestionSearchView() = default;

QuestionSearchView *QuestionSearchView::instance()
{
    return current;
}

void QuestionSearchView::showError()
{
    // Stays set until the next performSearch clears it.
    m_showError = true;
    invalidateSkinState();
    ScreenReader::say(this, getText(u"QuestionSearch.NoResult"_s));
}

QString QuestionSearchView::currentSkinState() const
{
    return m_showError ? u"noResult"_s : u"normal"_s;
}

void QuestionSearchView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnSearch, &QuestionSearchView::onSearch);
    if (part == tiSearchTerm) {
        tiSearchTerm->setText(m_lastSearchTerm);
        connect(tiSearchTerm, &TextField::enter, this, &QuestionSearchView::onSearch);
    } else if (part == questionGroup) {
        connect(questionGroup, &DataGroup::bubbling, this, &QuestionSearchView::onRowEvent);
        // The run is shared and outlives the view, so its questions are listed again without a new
        // search.
        updateDataProvider();
    } else if (part == decoImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Theme,
                                                     u"backgroundStatusComponent.jpg"_s, decoImage);
    } else if (part == overlayImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, u"decoQuestionSearch.png"_s,
                                                     overlayImage);
    }
}

void QuestionSearchView::enterScreen()
{
    SkinnedComponent::enterScreen();
    current = this;
    subscribe(&run(), &PracticeQuestionContainer::questionChanged, this,
              &QuestionSearchView::onQuestionChanged);
    // Who comes back from a question goes on in the list.
    if (m_lastSearchTerm.isEmpty()) {
        FrameClock::instance().callLater(this, [this] {
            if (tiSearchTerm && QQuickItem::isEnabled())
                tiSearchTerm->forceActiveFocus(Qt::OtherFocusReason);
        });
    }
    // At 0 the list is already where it belongs.
    if (m_lastVerticalScrollPosition > 0)
        FrameClock::instance().callLater(this, [this] { returnToPlace(m_lastVerticalScrollPosition); });
}

void QuestionSearchView::leaveScreen()
{
    // Another view may have entered before this one leaves; its entry must stay.
    if (current == this)
        current = nullptr;
    ImageCacheManager::instance().clearImage(decoImage);
    ImageCacheManager::instance().clearImage(overlayImage);
    SkinnedComponent::leaveScreen();
}

void QuestionSearchView::onSearch()
{
    FrameClock::instance().callLater(this, [this] { performSearch(); });
}

void QuestionSearchView::performSearch()
{
    // A student who taps a question while the search waits is on another screen by now.
    if (instance() != this || !tiSearchTerm)
        return;
    btnSearch->forceActiveFocus();
    // Cleared before the early returns below, so that an empty term does not leave the view in the
    // noResult state.
    m_showError = false;
    invalidateSkinState();
    const QString term = tiSearchTerm->text();
    if (term.isEmpty()) {
        showMessage(getText(u"QuestionSearch.NoSearchTerm"_s));
        return;
    }
    if (status().isTarnwickActive()) {
        // Once a word has done its work, the flag is not reset in this view, and further searches
        // end here while this status lasts.
        if (m_isHiddenFunctionActive)
            return;
        m_isHiddenFunctionActive = HiddenSearchWords::run(term, window());
        if (m_isHiddenFunctionActive)
            return;
    }

    const int product = status().currentProductId();
    const QList<qint64> found = SessionData::getQuestionsByProductId(product).search(term);
    // Without a result the run is left untouched, and the questions found before stay in it.
    if (found.isEmpty()) {
        showError();
        return;
    }
    // The order matters: the run is set up, then filled, and only then can updateDataProvider read
    // the new questions from it.
    run().initialize(Enum::PRACTICE_Review);
    run().startPractice(found, {.state = Enum::STATE_QuestionView, .listOnly = true});
    updateDataProvider();
    questionGroup->scrollTo(0);
    ScreenReader::say(this, getText(u"Status.QuestionCount"_s, QString::number(found.size())));
}

void QuestionSearchView::updateDataProvider()
{
    const auto questions = run().questionList();
    questionGroup->setDataProvider(DataGroup::items<IQuestion>(questions));
    setIsEmpty(questions.isEmpty());
}

void QuestionSearchView::onRowEvent(BubblingEvent *event)
{
    // The row does not open the question itself; onQuestionChanged does, once the run reports the
    // change.
    if (event->type == "change"_L1)
        run().setCurrentIndex(event->data.value<IndexChange>().newIndex);
}

/// Offline, the question comes only after the student has gone online, or not at all.
void QuestionSearchView::onQuestionChanged()
{
    // The run serves other screens too, so a change that comes while another state is current must
    // not open a question from here.
    if (status().currentState() != Enum::STATE_QuestionSearch)
        return;
    // Must be stored before the state changes, because a new view reads it as early as in its
    // constructor.
    lastView() = {tiSearchTerm->text(), scroller->property("contentY").toDouble()};
    status().goToState(Enum::STATE_QuestionView);
}

void QuestionSearchView::returnToPlace(double position)
{
    if (!questionGroup || questionGroup->dataProvider().isEmpty())
        return;
    // Only then the list knows how high it is.
    questionGroup->scrollTo(int(questionGroup->dataProvider().size()) - 1);
    // With 40 questions and a stored position of 840, the list first goes to row 39 and then back
    // to 840.
    scroller->setProperty("contentY", position);
}

#include "moc_QuestionSearchView.cpp"
