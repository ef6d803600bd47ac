#pragma once

#include <QByteArrayList>
#include <QObject>

/// Base of the data containers: collects announcements and recalculations, and carries each out once at the
/// next frame, however often it was asked for.
class DelayedActionCollector : public QObject
{
    Q_OBJECT

public:
    explicit DelayedActionCollector(QObject *parent = nullptr) : QObject(parent) {}

    /// Emits change() at the next frame.
    void enqueueDelayedChangeEvent();

    /// Emits the signal of that name, one without arguments, at the next frame.
    void enqueueDelayedEvent(const char *signal);

    /// Runs calculate() at the next frame and emits change() after it.
    void enqueueDelayedCalculation();

signals:
    void change();

protected:
    /// Recalculates derived values. Called only by the collector.
    virtual void calculate();

private:
    void dispatch(const QByteArray &signal);
    bool isConnected(const QByteArray &signal) const;
    void runCalculation();

    QByteArrayList m_pendingEvents;
    bool m_pendingCalculation = false;
    qint64 m_countEvent = 0;
    qint64 m_countCalculation = 0;
};
