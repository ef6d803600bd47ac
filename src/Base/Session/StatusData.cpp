#include "StatusData.h"

#include "Account.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "Screen.h"
#include "SessionData.h"
#include "StringTableContainer.h"

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {

/// After so long without a request, the data on the screen may be old.
constexpr std::chrono::minutes ReloadLimit{1};
/// After so long the service has ended the session.
constexpr std::chrono::minutes SessionLimit{30};

} // namespace

void StatusData::goToState(QString state, const QVariant &param)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Go to state: "_s + state);
    setState(state, param);
}

void StatusData::switchToState(QString state, const QVariant &param)
{
    if (!m_stateList.isEmpty())
        leaveState();
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Switch to state: "_s + state);
    setState(state, param);
}

void StatusData::returnToState(QString state, const QVariant &param)
{
    while (!m_stateList.isEmpty() && leaveState() != state) {
    }
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Return to state: "_s + state);
    setState(state, param);
}

void StatusData::pushState(QString state)
{
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"State pushed: "_s + state);
    putOnTop(state);
    checkArea(state);
}

bool StatusData::returnToPrevState()
{
    if (m_stateList.size() < 2)
        return false;
    returnToState(previousState());
    return true;
}

void StatusData::clearStates()
{
    Log4Flex::debug("States cleared!");
    m_stateList.clear();
}

QString StatusData::previousState() const
{
    return m_stateList.size() < 2 ? QString() : m_stateList[m_stateList.size() - 2];
}

QString StatusData::leaveState()
{
    const QString state = m_stateList.takeLast();
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Leave state: "_s + state);
    return state;
}

void StatusData::putOnTop(const QString &state)
{
    while (!m_stateList.isEmpty() && m_stateList.last() == state) {
        m_stateList.removeLast();
        if (SessionData::config().messageBoxLoggerEnabled())
            showError(u"New state is already latest state!"_s);
    }
    m_stateList.append(state);
}

void StatusData::setState(const QString &state, const QVariant &param)
{
    putOnTop(state);
    m_currentState = state;
    checkProduct();
    if (Screen::is(state, Screen::Login))
        setOfflineMode(false);
    SessionData::stringTable().setForceFallbackLanguage(!supportMultiLanguage());
    checkArea(state);
    emit stateChanged(state, param);
    IScreenServices::instance().completePreloader();
}

void StatusData::checkProduct()
{
    const ConfigContainer &config = SessionData::config();
    // Only the base edition changes its product with the screen.
    if (const int product = SessionData::edition().product; product != Enum::PRODUCT_TARNWICK)
        return setCurrentProductId(product);

    const int startProduct = config.euBkfApp ? Enum::PRODUCT_EUBKF : Enum::PRODUCT_TARNWICK;
    const Screen *screen = Screen::find(m_currentState);
    // On the way in, a gate is no part of the product that another gate was about.
    const bool isFirstGate = m_stateList.size() == 1 && Screen::is(m_currentState, Screen::WayIn);
    if (!screen || screen->product == Screen::StartProduct ||
        (screen->product == Screen::Same && isFirstGate))
        setCurrentProductId(startProduct);
    else if (screen->product != Screen::Same)
        setCurrentProductId(screen->product);
}

void StatusData::setCurrentProductId(int product)
{
    if (product == m_currentProductId)
        return;
    m_currentProductId = product;
    emit productChanged();
}

bool StatusData::supportMultiLanguage() const
{
    return m_currentProductId != Enum::PRODUCT_EUBKF && m_currentProductId != Enum::PRODUCT_BGQ &&
           m_currentProductId != Enum::PRODUCT_BKF &&
           m_currentProductId != Enum::PRODUCT_ProfessionalDriverNews;
}

void StatusData::checkArea(const QString &state)
{
    const Screen *screen = Screen::find(state);
    if (!screen)
        throw std::logic_error("Not implemented!");
    int area = screen->area;
    if (area == Screen::MainUnlessSet)
        area = m_currentArea == Enum::AREA_None ? Enum::AREA_Main : Screen::Same;
    if (area == Screen::Same || area == m_currentArea)
        return;
    m_currentArea = area;
    emit areaChanged();
}

bool StatusData::isTarnwickActive() const
{
    return m_currentProductId == Enum::PRODUCT_SANDREEF || m_currentProductId == Enum::PRODUCT_GEARLING ||
           m_currentProductId == Enum::PRODUCT_TARNWICK || m_currentProductId == Enum::PRODUCT_ASK_GRID;
}

bool StatusData::isBrindleCheckActive() const
{
    return m_currentProductId == Enum::PRODUCT_BGQ || m_currentProductId == Enum::PRODUCT_BKF;
}

bool StatusData::isMRActive() const
{
    return SessionData::edition().ownLook;
}

void StatusData::setOfflineMode(bool offline)
{
    if (offline == m_offlineMode)
        return;
    m_offlineMode = offline;
    if (offline)
        // Long ago, so that the first request after it starts a new session.
        m_lastRequest = ElapsedClock::now() - SessionLimit;
    emit offlineModeChanged();
    if (m_offlineMode)
        emit offlineModeQuestionCountChanged();
}

bool StatusData::isSessionExpired(bool shortLimit) const
{
    return SessionData::account().isDataLoaded() && m_lastRequest &&
           ElapsedClock::now() - *m_lastRequest >= (shortLimit ? ReloadLimit : SessionLimit);
}

void StatusData::setLastRequest(bool hasSucceeded)
{
    m_lastRequest = hasSucceeded ? std::optional(ElapsedClock::now()) : std::nullopt;
}

#include "moc_StatusData.cpp"
