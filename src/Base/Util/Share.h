#pragma once

#include <algorithm>
#include <cmath>

/// A part of a whole in whole percent, as students read it: never 0 for some nor 100 for less than all. Of
/// nothing there is no share: it is NaN.
inline double percentOf(double part, double whole)
{
    const double share = part * 100 / whole;
    return share > 0 && share < 100 ? std::clamp(std::round(share), 1.0, 99.0) : share;
}
