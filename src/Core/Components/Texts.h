#pragma once

#include <QJSValue>
#include <QObject>
#include <QString>
#include <QtQml/qqmlregistration.h>

#include <functional>

class QJSEngine;
class QQmlEngine;
class QQuickItem;

/// The texts of the screen: `Texts.get("Command.Login")`. Bindings follow a change of language.
class Texts : public QObject
{
    Q_OBJECT
    /// A function of the key. As a property it makes bindings follow.
    Q_PROPERTY(QJSValue get READ getter NOTIFY changed)
    Q_PROPERTY(bool rightToLeft READ isRightToLeft NOTIFY changed)
    /// For figures below one another: they end at the same edge in every language, also where all else is
    /// mirrored.
    Q_PROPERTY(int figureAlignment READ figureAlignment NOTIFY changed)
    /// The face that they are written in.
    Q_PROPERTY(QString fontFamily READ fontFamily NOTIFY changed)
    QML_ELEMENT
    QML_SINGLETON

public:
    static constexpr QLatin1String DEFAULT_FONT_FAMILY{"Noto Sans"};

    using Lookup = std::function<QString(const QString &key)>;

    static Texts &instance();
    static Texts *create(QQmlEngine *, QJSEngine *engine);

    /// The string tables have another language or other texts.
    void setLanguage(Lookup lookup, bool rightToLeft, const QString &fontFamily = DEFAULT_FONT_FAMILY);

    Q_INVOKABLE QString lookUp(const QString &key) const { return m_lookup ? m_lookup(key) : key; }
    bool isRightToLeft() const { return m_rightToLeft; }
    int figureAlignment() const { return m_rightToLeft ? Qt::AlignLeft : Qt::AlignRight; }
    QString fontFamily() const { return m_fontFamily; }

    /// True for a text inside a control or window that has it in its name: a screen reader would say it
    /// twice.
    Q_INVOKABLE static bool isInNameAround(const QQuickItem *item, const QString &text);

signals:
    void changed();

private:
    Texts() = default;
    QJSValue getter() const { return m_getter; }

    Lookup m_lookup;
    QJSValue m_getter;
    bool m_rightToLeft = false;
    QString m_fontFamily = DEFAULT_FONT_FAMILY;
};
