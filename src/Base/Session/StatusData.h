#pragma once

#include "Screen.h"

#include <QObject>
#include <QStringList>
#include <QVariant>

#include <chrono>
#include <optional>

/// How a screen is entered.
struct ScreenOptions
{
    /// It takes the place of the screen shown.
    bool switchTo = false;
};

/// Knows where the student is: keeps the stack of screen states, derives the current product, area and
/// language rule from it, and knows whether the app works without the service. What follows from that is up
/// to StatusManager, which extends it.
class StatusData : public QObject
{
    Q_OBJECT
    Q_PROPERTY(QString currentState READ currentState NOTIFY stateChanged)
    Q_PROPERTY(int currentProductId READ currentProductId NOTIFY productChanged)
    Q_PROPERTY(int currentArea READ currentArea NOTIFY areaChanged)
    Q_PROPERTY(bool offlineMode READ offlineMode WRITE setOfflineMode NOTIFY offlineModeChanged)

public:
    /// The one that StatusManager is.
    static StatusData &instance();

    // States. They are the STATE_ values of Enum. One may be given from the list itself.
    void goToState(QString state, const QVariant &param = {});
    void switchToState(QString state, const QVariant &param = {});
    void returnToState(QString state, const QVariant &param = {});
    /// Puts a state below the next one without showing it.
    void pushState(QString state);
    /// False when there is no state to return to.
    bool returnToPrevState();
    void clearStates();
    /// The state last shown; null before the first one.
    QString currentState() const { return m_currentState; }
    bool isIn(const QStringList &states) const { return states.contains(m_currentState); }
    /// The screen shown has one of these traits.
    bool isAt(Screen::Traits traits) const { return Screen::is(m_currentState, traits); }
    QString previousState() const;
    const QStringList &stateList() const { return m_stateList; }

    /// Derives the current product from the edition and the state.
    void checkProduct();
    int currentProductId() const { return m_currentProductId; }
    int currentArea() const { return m_currentArea; }
    /// The current product follows the student's choice of language.
    bool supportMultiLanguage() const;
    bool isTarnwickActive() const;
    bool isBrindleCheckActive() const;
    bool isMRActive() const;

    bool offlineMode() const { return m_offlineMode; }
    void setOfflineMode(bool offline);
    /// The program is being taken apart: what its screens would send as they go waits for the next log-in.
    /// Nobody hears of it.
    void stopSending() { m_offlineMode = true; }
    /// The last completed request lies a minute (short limit) or half an hour back. False while no student is
    /// loaded and after a failure.
    bool isSessionExpired(bool shortLimit) const;

signals:
    /// A state is shown; the parameter is the one of the navigation call. What follows from the state has
    /// been announced before: product, offline mode, area.
    void stateChanged(const QString &newState, const QVariant &param);
    void productChanged();
    void areaChanged();
    void offlineModeChanged();
    void offlineModeQuestionCountChanged();

protected:
    StatusData() = default;

    /// A request has just succeeded. Without one the session cannot expire.
    void setLastRequest(bool hasSucceeded);

private:
    void setState(const QString &state, const QVariant &param);
    void putOnTop(const QString &state);
    QString leaveState();
    void setCurrentProductId(int product);
    void checkArea(const QString &state);

    /// The bottom first; no two neighbours are equal.
    QStringList m_stateList;
    QString m_currentState;
    int m_currentProductId = 0;
    int m_currentArea = 0;
    bool m_offlineMode = false;
    /// As ElapsedClock tells the time.
    std::optional<std::chrono::milliseconds> m_lastRequest;
};
