#include "FullscreenPopUpContainer.h"

#include "Accessors.h"
#include "ConfigContainer.h"

void FullscreenPopUpContainer::resize(const QSizeF &stage, const QSizeF &design)
{
    const double width = config().mobile() ? stage.width() : design.width();
    setSize({width, stage.height()});
    setPosition({(stage.width() - width) / 2, 0});
}

#include "moc_FullscreenPopUpContainer.cpp"
