#pragma once

#include "PaintedDisplay.h"

/// The four shares of a learning state in percent of one whole. They are set one by one and read back as
/// layers that lie upon each other: where each of them ends, the right answers on top.
class PercentageDisplayBase : public PaintedDisplay
{
    Q_OBJECT
    Q_PROPERTY(double unansweredPercentage READ unansweredPercentage WRITE setUnansweredPercentage NOTIFY
                   percentagesChanged)
    Q_PROPERTY(double openPercentage READ openPercentage WRITE setOpenPercentage NOTIFY percentagesChanged)
    Q_PROPERTY(
        double correctPercentage READ correctPercentage WRITE setCorrectPercentage NOTIFY percentagesChanged)
    Q_PROPERTY(double wrongPercentage READ wrongPercentage WRITE setWrongPercentage NOTIFY percentagesChanged)
    QML_ELEMENT
    QML_UNCREATABLE("A percentage display is a bar or a ring")

public:
    using PaintedDisplay::PaintedDisplay;

    // NaN until the share is set.
    double unansweredPercentage() const;
    double openPercentage() const;
    double correctPercentage() const { return m_correct; }
    double wrongPercentage() const;

    void setUnansweredPercentage(double share) { set(m_unanswered, share); }
    void setOpenPercentage(double share) { set(m_open, share); }
    void setCorrectPercentage(double share) { set(m_correct, share); }
    void setWrongPercentage(double share) { set(m_wrong, share); }

signals:
    void percentagesChanged();

private:
    void set(double &stored, double share);

    double m_unanswered = qQNaN();
    double m_open = qQNaN();
    double m_correct = qQNaN();
    double m_wrong = qQNaN();
};
