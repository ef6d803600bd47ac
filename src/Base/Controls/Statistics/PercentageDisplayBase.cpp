#include "PercentageDisplayBase.h"

namespace {

/// Where a layer ends that stands on the others; nowhere while its own share is not set.
double layerEnd(double share, std::initializer_list<double> others)
{
    for (const double other : others)
        share += qIsNaN(other) ? 0 : other;
    return qIsNaN(share) ? share : qBound(0.0, share, 100.0);
}

} // namespace

double PercentageDisplayBase::unansweredPercentage() const
{
    return layerEnd(m_unanswered, {m_open, m_wrong, m_correct});
}

double PercentageDisplayBase::openPercentage() const
{
    return layerEnd(m_open, {m_wrong, m_correct});
}

double PercentageDisplayBase::wrongPercentage() const
{
    return layerEnd(m_wrong, {m_correct});
}

void PercentageDisplayBase::set(double &stored, double share)
{
    if (stored == share || (qIsNaN(stored) && qIsNaN(share)))
        return;
    stored = share;
    repaint();
    emit percentagesChanged();
}

#include "moc_PercentageDisplayBase.cpp"
