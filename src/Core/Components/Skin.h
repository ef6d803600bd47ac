#pragma once

#include <QJSValue>
#include <QQuickItem>

class QQmlComponent;
struct SkinType;

/// The root of every skin: the look of one component. A skin declares its host as a typed property
/// `hostComponent`, its parts as aliases, and the states it knows as one text:
///
///     skinStates: "up over down disabled upSelected:selectedStates overSelected:selectedStates"
///
/// A state's groups follow its name. Bindings ask `skin.on.<state or group>`.
class Skin : public QQuickItem
{
    Q_OBJECT
    Q_PROPERTY(QString skinStates MEMBER m_skinStates)
    Q_PROPERTY(QJSValue on READ on NOTIFY onChanged)
    Q_PROPERTY(QString currentState READ currentState NOTIFY onChanged)
    /// The corners of the skin's outline, which the focus ring follows.
    Q_PROPERTY(qreal cornerRadius MEMBER m_cornerRadius NOTIFY cornerRadiusChanged)
    /// This control, or the first one in it or behind it, is where the keyboard begins on the screen or in the
    /// window. Without one it is the first of all. A window that names a text input is there for typing: the
    /// input takes the focus at a tap, too.
    Q_PROPERTY(QQuickItem *beginning MEMBER m_beginning)
    QML_ELEMENT

public:
    using QQuickItem::QQuickItem;

    bool hasState(const QString &name) const;
    QString currentState() const { return m_currentState; }
    const QJSValue &on() const { return m_on; }
    /// Leads the keyboard there.
    void focusBeginning() const;
    /// Where that is; null while there is nothing for it.
    QQuickItem *firstControl() const;
    bool hasBeginning() const { return m_beginning; }

    /// False when the skin does not know the state. The component sets it; only a show of skins does so too.
    Q_INVOKABLE bool setCurrentState(const QString &name);

signals:
    void onChanged();
    void cornerRadiusChanged();

private:
    friend class Skins;
    friend class SkinnedComponent;

    SkinType *m_type = nullptr;
    /// Valid until the skin is complete.
    QQmlComponent *m_component = nullptr;
    QString m_skinStates;
    QString m_currentState;
    QJSValue m_on;
    qreal m_cornerRadius = 0;
    QQuickItem *m_beginning = nullptr;
};
