#pragma once

#include <QColor>
#include <QHash>
#include <QJSEngine>
#include <QJSValue>
#include <QObject>
#include <QPointer>
#include <QtQml/qqmlregistration.h>

#include "Fill.h"

class QQmlEngine;

/// The colours and fills that skins read by name. `Theme.color.themeFill` is the one colour for a flat
/// surface, `Theme.fill.themeFill` the fill with its gradient. Bindings follow when the theme changes.
class Theme : public QObject
{
    Q_OBJECT
    Q_PROPERTY(QJSValue color READ colors NOTIFY changed)
    /// The same colours in grey, for what is not available.
    Q_PROPERTY(QJSValue gray READ grays NOTIFY changed)
    Q_PROPERTY(QJSValue fill READ fills NOTIFY changed)
    QML_ELEMENT
    QML_SINGLETON

public:
    static Theme &instance();
    static Theme *create(QQmlEngine *, QJSEngine *engine);

    /// Replaces the entries of these names.
    void setEntries(const QHash<QString, Fill> &entries);

    Fill fill(const QString &name) const { return m_entries.value(name); }
    QColor color(const QString &name) const;

signals:
    void changed();

private:
    Theme() = default;
    void showToSkins(const QString &name, const Fill &fill);
    QJSValue colors() const { return m_colors; }
    QJSValue grays() const { return m_grays; }
    QJSValue fills() const { return m_fills; }

    QHash<QString, Fill> m_entries;
    QPointer<QJSEngine> m_engine;
    QJSValue m_colors;
    QJSValue m_grays;
    QJSValue m_fills;
};
