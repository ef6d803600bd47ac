#pragma once

#include <QUrl>

#include <chrono>

#include "PlayerBase.h"

/// Plays one film on the app's one display. The controls show at a touch or a movement of the pointer, and go
/// after a while. At the film's end, or when it cannot go on, the player closes itself.
class VideoPlayer : public PlayerBase
{
    Q_OBJECT
    /// A film starts as soon as it is set and the player is on the screen.
    Q_PROPERTY(QUrl source READ source WRITE setSource NOTIFY sourceChanged)
    OBSERVABLE(bool, allowControlBar, AllowControlBar, true, setActiveFocusOnTab(m_allowControlBar),
               invalidateSkinState())
    /// The player takes over the film that another one plays, and leaves it playing.
    OBSERVABLE(bool, isFullScreen, IsFullScreen, false)
    OBSERVABLE(bool, closesAtEnd, ClosesAtEnd, true)
    QML_ELEMENT

public:
    /// How long the controls stay after the last touch, in milliseconds.
    static constexpr std::chrono::milliseconds AUTO_HIDE_DELAY{2000};

    explicit VideoPlayer(QQuickItem *parent = nullptr);

    QUrl source() const { return m_source; }
    void setSource(const QUrl &source);

    /// The natural size of the film's pictures; empty until it is known.
    QSizeF videoSize() const;

    void togglePause() override;
    void pause();
    void stop();

signals:
    void sourceChanged();
    /// The film runs, and its pictures can be seen.
    void started();
    /// The film was played to its end.
    void ended();
    /// The film has ended or failed.
    void closed();

protected:
    /// The app's display while this player has it.
    IVideoDisplay *display() const override;
    void takeDisplay();

    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    void onScrub(bool dragged) override;
    void onScrubChange() override;

    QAccessible::Role accessibleRole() const override { return QAccessible::Animation; }
    QString accessibleText() const override;
    void mousePressEvent(QMouseEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void focusInEvent(QFocusEvent *event) override;
    void hoverEnterEvent(QHoverEvent *event) override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;

    SkinPart<QQuickItem> cntVideoDisplay{this, "cntVideoDisplay", SkinPartBase::Required};
    SkinPart<QQuickItem> loadingContainer{this, "loadingContainer", SkinPartBase::Required};
    SkinPart<QQuickItem> loadingStatusDisplay{this, "loadingStatusDisplay", SkinPartBase::Required};
    SkinPart<PushButton> closeButton{this, "closeButton"};

private:
    void showVideo();
    void showControlBar(bool shows);
    void registerAction();
    bool isInUse() const;
    bool hasEnded() const;
    void onStateChange();
    void onFrame();
    void checkProgress();
    void fail();
    void close();

    QUrl m_source;
    std::chrono::milliseconds m_lastAction{};
    double m_lastPosition = 0;
    int m_framesWithoutProgress = 0;
    bool m_isOnScreen = false;
    bool m_isPaused = false;
    bool m_isBuffering = false;
    bool m_showsControlBar = false;
};
