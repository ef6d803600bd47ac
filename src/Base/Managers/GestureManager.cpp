#include "GestureManager.h"

#include "Accessors.h"
#include "DeviceCapabilities.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "IGestureScreen.h"
#include "Log4Flex.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "VarnApplication.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

void log(const char *text)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(text);
}

} // namespace

GestureManager &GestureManager::instance()
{
    static GestureManager manager;
    return manager;
}

void GestureManager::start(IGestureScreen *screen)
{
    m_screen = screen;
    status().setGesture(*this);
}

void GestureManager::pointerPressed(const QPointF &position)
{
    if (m_screen->isCovered())
        return;
    m_start = position;
    m_startedAtDrawer = isDrawerOpen();
    m_preventClick = false;
}

void GestureManager::pointerReleased()
{
    if (m_screen->isCovered())
        return;
    m_start.reset();
    m_allowSwipe = true;
}

bool GestureManager::clicked()
{
    if (m_screen->isCovered() || !m_preventClick)
        return false;
    log("MouseClick prevented!");
    return true;
}

void GestureManager::touchInteractionStarted()
{
    if (m_screen->isCovered())
        return;
    deny();
    log("TouchInteraction detected -> Swipe denied!");
}

void GestureManager::deny()
{
    m_start.reset();
    m_preventClick = true;
    m_allowSwipe = false;
}

void GestureManager::pointerMoved(const QPointF &position, bool isOnRow)
{
    if (!m_allowSwipe || m_screen->isCovered())
        return;
    if (!m_start) {
        m_start = position;
        m_preventClick = false;
    }
    const QPointF way = position - *m_start;
    const double horizontal = std::abs(way.x());
    const double vertical = std::abs(way.y());
    // Neither is a slanting movement.
    const bool isHorizontal = horizontal >= 2 * vertical;
    if (!isHorizontal && vertical < 2 * horizontal)
        return;
    const double inches = qMax(horizontal, vertical) / DeviceCapabilities::device.dotsPerInch;
    if (inches <= MIN_SWIPE_DISTANCE)
        return;
    const Direction direction = isHorizontal ? (way.x() < 0 ? Direction::Left : Direction::Right)
                                             : (way.y() < 0 ? Direction::Up : Direction::Down);
    // What the press has closed was all that it was meant for.
    const bool hasClosed = m_startedAtDrawer && !isDrawerOpen();
    if (hasClosed || (isHorizontal && isOnRow) || swipe(direction, inches))
        deny();
}

bool GestureManager::isDrawerOpen() const
{
    return status().showSidemenu() || m_screen->isIndexBarExpanded().value_or(false);
}

bool GestureManager::startsAtEdge(Direction direction) const
{
    const QSizeF stage = DeviceCapabilities::device.stage;
    const double distance = direction == Direction::Left    ? stage.width() - m_start->x()
                            : direction == Direction::Right ? m_start->x()
                            : direction == Direction::Up    ? stage.height() - m_start->y()
                                                            : m_start->y();
    return distance / VarnApplication::instance().scaleFactor() <= MAX_SWIPE_POS;
}

bool GestureManager::swipe(Direction direction, double inches)
{
    using namespace Enum;
    const bool isHorizontal = direction == Direction::Left || direction == Direction::Right;
    const bool isPractice = status().isAt(Screen::Practice);
    const bool isExam = status().isAt(Screen::Exam);
    const bool isGate = status().isAt(Screen::Gate | Screen::Exam);
    // The side menu stands where lines end, and follows the finger.
    const bool isMenuAtLeft = SessionData::stringTable().isActiveLanguageRTL();
    const Direction opening = isMenuAtLeft ? Direction::Right : Direction::Left;
    const Direction closing = isMenuAtLeft ? Direction::Left : Direction::Right;

    // What is open takes all swipes.
    if (status().showSidemenu()) {
        log("Swipe - Sidemenu open -> other swipes prevented!");
        if (direction != closing)
            return false;
        status().setShowSidemenu(false);
        log("Swipe - Sidemenu closed!");
        return true;
    }
    if (status().showDashboard()) {
        log("Swipe - Dashboard open -> other swipes prevented!");
        return true;
    }
    if (m_hook && isHorizontal && m_hook(direction == Direction::Left, direction == Direction::Right)) {
        log("Swipe - Horizontal Gesture Hook -> other swipes prevented!");
        return true;
    }
    if ((isPractice || isExam) && m_screen->isIndexBarExpanded().value_or(false)) {
        log(isExam ? "Swipe - IndexBar open -> other swipes prevented!"
                   : "Swipe - QuestionIndexSmartphoneBar open -> other swipes prevented!");
        if (direction != Direction::Down)
            return false;
        m_screen->setIndexBarExpanded(false);
        log(isExam ? "Swipe - IndexBar closed!" : "Swipe - QuestionIndexSmartphoneBar closed!");
        return true;
    }

    if (direction == opening && !isGate && m_screen->hasSidemenu() && startsAtEdge(direction)) {
        status().setShowSidemenu(true);
        log("Swipe - Sidemenu opened!");
        return true;
    }
    const int product = status().currentProductId();
    if (direction == Direction::Down && (product == PRODUCT_TARNWICK || product == PRODUCT_GEARLING) &&
        !isGate && !status().isAt(Screen::MediaGate) && !edition().isExamTerminal &&
        startsAtEdge(direction)) {
        status().setShowDashboard(true);
        log("Swipe - Dashboard opened!");
        return true;
    }
    if (direction == Direction::Up && (isPractice || isExam) && startsAtEdge(direction)) {
        if (m_screen->isIndexBarExpanded())
            m_screen->setIndexBarExpanded(true);
        log("Swipe - QuestionIndexSmartphoneBar opened!");
        return true;
    }
    // A shorter one can still become long enough.
    if (!isHorizontal || inches <= MIN_QUESTION_SWIPE_DISTANCE || !(isPractice || isExam))
        return false;
    PracticeQuestionContainer &run =
        isExam ? SessionData::examSimulation() : SessionData::practiceQuestions();
    run.move(direction == Direction::Left);
    return true;
}
