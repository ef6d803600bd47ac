#pragma once

#include "VDividingRule.h"

/// The same line lying down, between the rows of a column.
class HDividingRule : public VDividingRule
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VDividingRule::VDividingRule;

protected:
    std::pair<QRectF, QRectF> strokes(qreal line) const override;
};
