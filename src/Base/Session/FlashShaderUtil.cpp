/*
 * Builds a hatching from the low 24 bits of a colour: 0xFF102030 gives 0x102030.
 */
#include "FlashShaderUtil.h"

#include "ConfigContainer.h"
#include "SessionData.h"

Fill FlashShaderUtil::createShaderFilter(quint32 color)
{
    if (SessionData::config().mobile())
        return {};
    return Fill(Fill::Type::Hatching, 0, {{color & 0xFFFFFF}});
}
