#include "QuestionIndexBar.h"

#include "AttachedObject.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "QuestionIndexItemRenderer.h"
#include "Texts.h"

#include <cmath>

namespace {

bool isMirrored(QQuickItem *item)
{
    return layoutMirroringObject(item)->property("enabled").toBool();
}

} // namespace

QuestionIndexBar::QuestionIndexBar(QQuickItem *parent) : SkinnedComponent(parent)
{
    m_scrolling.setDuration(300);
    m_scrolling.setEasingCurve(QEasingCurve::InOutCubic);
    connect(&m_scrolling, &QVariantAnimation::valueChanged, this,
            [this](const QVariant &position) { setScrollPosition(position.toDouble()); });
}

void QuestionIndexBar::followQuestions()
{
    for (const auto &connection : std::exchange(m_following, {}))
        disconnect(connection);
    if (questions()) {
        const auto updateCurrent = [this] { updateCurrentQuestion(false); };
        m_following = {connect(questions(), &ISimpleQuestionContainer::questionChanged, this,
                               &QuestionIndexBar::onQuestionChanged),
                       connect(questions(), &IQuestionContainer::markChanged, this, updateCurrent),
                       connect(questions(), &IQuestionContainer::answeredChanged, this, updateCurrent)};
    }
    updateDisplay();
}

void QuestionIndexBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnScrollBack, [this] { turnPage(-1); });
    onClick(part, btnScrollForward, [this] { turnPage(1); });
    if (part == scroller) {
        // The student's finger wins.
        connect(scroller, SIGNAL(movementStarted()), &m_scrolling, SLOT(stop()));
        // Where fewer numbers are in sight, the current one must be among them.
        connect(scroller, &QQuickItem::widthChanged, this,
                [this] { FrameClock::instance().callLater(this, [this] { updateCurrentQuestion(true); }); });
    }
}

void QuestionIndexBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &QuestionIndexBar::updateDisplay);
    updateDisplay();
}

void QuestionIndexBar::updateDisplay()
{
    if (!indexGroup)
        return;
    m_currentQuestion = questions() ? questions()->currentQuestion() : nullptr;
    indexGroup->setDataProvider(questions() ? DataGroup::items<IQuestion>(questions()->questionList())
                                            : QVariantList());
    // The numbers have their places then.
    FrameClock::instance().callLater(this, [this] { updateCurrentQuestion(true); });
}

void QuestionIndexBar::onQuestionChanged()
{
    // A run can begin anew with other questions.
    if (!m_currentQuestion || questions()->indexOf(m_currentQuestion.get()) < 0)
        return updateDisplay();
    updateCurrentQuestion(false);
    if (m_currentQuestion == questions()->currentQuestion())
        return;
    m_currentQuestion = questions()->currentQuestion();
    updateCurrentQuestion(true);
}

void QuestionIndexBar::updateCurrentQuestion(bool scroll)
{
    if (!indexGroup || !questions() || !m_currentQuestion)
        return;
    const int index = questions()->indexOf(m_currentQuestion.get());
    const int count = questions()->count();
    const int visible = visibleElementCount();
    if (scroll) {
        // One more number stays in sight on the side to which the student moves.
        const double first = firstVisible();
        if (index <= first)
            scrollTo(index - 1, false);
        if (index >= first + visible - 2)
            scrollTo(std::min(count - visible, index - (visible - 2)), false);
    }
    for (TouchButton *button :
         {static_cast<TouchButton *>(btnScrollBack), static_cast<TouchButton *>(btnScrollForward)}) {
        if (button)
            button->setEnabled(count > visible);
    }
    if (auto *number = qobject_cast<QuestionIndexItemRenderer *>(indexGroup->rowAt(index)))
        number->update();
}

// Scrolling

int QuestionIndexBar::visibleElementCount() const
{
    return int(std::floor(scroller->width() / elementWidth()));
}

double QuestionIndexBar::firstVisible() const
{
    return scrollPosition() / elementWidth();
}

void QuestionIndexBar::turnPage(int direction)
{
    if (!questions())
        return;
    const int visible = visibleElementCount();
    scrollTo(std::min<double>(questions()->count() - visible, firstVisible() + direction * visible), true);
}

void QuestionIndexBar::scrollTo(double element, bool animated)
{
    m_scrolling.stop();
    const double position = std::clamp(std::floor(element) * elementWidth(), 0.0, scrollRange());
    if (!animated)
        return setScrollPosition(position);
    m_scrolling.setStartValue(scrollPosition());
    m_scrolling.setEndValue(position);
    m_scrolling.start();
}

double QuestionIndexBar::scrollRange() const
{
    return std::max(0.0, scroller->property("contentWidth").toDouble() - scroller->width());
}

double QuestionIndexBar::scrollPosition() const
{
    const double position = scroller->property("contentX").toDouble();
    return isMirrored(scroller) ? scrollRange() - position : position;
}

void QuestionIndexBar::setScrollPosition(double position)
{
    if (scroller)
        scroller->setProperty("contentX", isMirrored(scroller) ? scrollRange() - position : position);
}

#include "moc_QuestionIndexBar.cpp"
