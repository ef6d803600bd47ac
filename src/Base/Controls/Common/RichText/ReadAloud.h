#pragma once

#include <QQuickItem>

#include <memory>

#include "Observable.h"

/// What bubbles from a text that shall be read aloud: first to get its recording ready, then to play it.
struct AudioEvent
{
    static constexpr QLatin1String PREPARE_AUDIO_CLICK{"prepareAudioClick"};
    static constexpr QLatin1String AUDIO_CLICK{"audioClick"};
};

/// Lets the student have the text around it read aloud: by a long press on a touch screen, elsewhere by a
/// click.
class ReadAloud : public QQuickItem
{
    Q_OBJECT
    OBSERVABLE(bool, audioEnabled, AudioEnabled, true)
    QML_ELEMENT

public:
    explicit ReadAloud(QQuickItem *parent = nullptr);

    Q_INVOKABLE void onTouchBegin();
    /// The finger has left the text or the screen.
    Q_INVOKABLE void onTouchEnd() { m_press.reset(); }

    /// Whether something is written there, in the text's own coordinates.
    static bool isOnText(const QQuickItem &text, const QPointF &place);

    bool contains(const QPointF &place) const override { return isOnText(*parentItem(), place); }

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;

private:
    bool isOn() const;

    /// While a press runs; its end drops what would follow.
    std::unique_ptr<QObject> m_press;
};
