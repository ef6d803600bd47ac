#pragma once

#include <QJsonObject>
#include <QJsonValue>
#include <QString>

/// A small named key-value store that survives restarts. Changes reach the device with flush().
class LocalStore
{
public:
    explicit LocalStore(const QString &name) : m_name(name) {}

    bool contains(const QString &key) const { return values().contains(key); }
    /// Undefined when the key is absent.
    QJsonValue value(const QString &key) const { return values().value(key); }
    void setValue(const QString &key, const QJsonValue &value) { values().insert(key, value); }
    void remove(const QString &key) { values().remove(key); }
    void clear() { values() = {}; }

    /// False when the store could not be written; what was stored before is still there.
    bool flush() const;

private:
    /// Read at the first use: only then is it certain where the app keeps its files.
    QJsonObject &values() const;

    QString m_name;
    mutable QString m_path;
    mutable QJsonObject m_values;
};
