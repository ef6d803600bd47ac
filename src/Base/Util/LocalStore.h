#pragma once

#include <QJsonObject>
#include <QJsonValue>
#include <QString>

/// A small named key-value store that survives restarts. Changes reach the device with flush().
class LocalStore
{
public:
    explicit LocalStore(const QString &name);

    bool contains(const QString &key) const { return m_values.contains(key); }
    /// Undefined when the key is absent.
    QJsonValue value(const QString &key) const { return m_values.value(key); }
    void setValue(const QString &key, const QJsonValue &value) { m_values.insert(key, value); }
    void remove(const QString &key) { m_values.remove(key); }
    void clear() { m_values = {}; }

    /// False when the store could not be written; what was stored before is still there.
    bool flush() const;

private:
    QString m_path;
    QJsonObject m_values;
};
