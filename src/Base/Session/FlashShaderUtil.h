#pragma once

#include "Fill.h"

/// Makes the hatching of surfaces.
class FlashShaderUtil
{
public:
    /// Mobile devices get a fill that paints nothing.
    static Fill createShaderFilter(quint32 color);
};
