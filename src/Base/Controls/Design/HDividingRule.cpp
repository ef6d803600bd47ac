#include "HDividingRule.h"

std::pair<QRectF, QRectF> HDividingRule::strokes(qreal line) const
{
    return {{0, 0, width(), line}, {0, line, width(), line}};
}

#include "moc_HDividingRule.cpp"
