#pragma once

#include <QDateTime>
#include <QVariantMap>

/// One reminder on the device. All of it lies in the payload that the device hands back.
class NotificationWrapper
{
public:
    NotificationWrapper() = default;
    explicit NotificationWrapper(const QVariantMap &extra) : m_extra(extra) {}

    const QVariantMap &extra() const { return m_extra; }

    int id() const { return m_extra.value(QStringLiteral("id")).toInt(); }
    void setId(int id) { m_extra.insert(QStringLiteral("id"), id); }
    /// One of the NOTIFICATION_ values: the id without its licence class.
    int type() const { return id() / 100 * 100; }
    QDateTime timestamp() const { return m_extra.value(QStringLiteral("timestamp")).toDateTime(); }
    void setTimestamp(const QDateTime &date) { m_extra.insert(QStringLiteral("timestamp"), date); }
    /// From now on, rounded down.
    qint64 delayInSeconds() const;
    qint64 accountId() const { return m_extra.value(QStringLiteral("accountId")).toLongLong(); }
    void setAccountId(qint64 id) { m_extra.insert(QStringLiteral("accountId"), id); }

    QString title() const { return text("title"); }
    void setTitle(const QString &title) { setText("title", title); }
    QString message() const { return text("message"); }
    void setMessage(const QString &message) { setText("message", message); }
    QString action() const { return text("action"); }
    void setAction(const QString &action) { setText("action", action); }
    /// The licence class of a practical exam; null otherwise.
    QString classKey() const { return text("classKey"); }
    void setClassKey(const QString &key) { setText("classKey", key); }
    /// "DD.MM.YYYY HH:MM"; null without an exam.
    QString examDate() const { return text("examDate"); }
    void setExamDate(const QString &date) { setText("examDate", date); }

private:
    QString text(const char *key) const { return m_extra.value(QLatin1String(key)).toString(); }
    void setText(const char *key, const QString &value) { m_extra.insert(QLatin1String(key), value); }

    QVariantMap m_extra;
};
