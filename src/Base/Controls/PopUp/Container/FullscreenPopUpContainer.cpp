#include "FullscreenPopUpContainer.h"

#include "ConfigContainer.h"
#include "SessionData.h"

void FullscreenPopUpContainer::resize(const QSizeF &stage, const QSizeF &design)
{
    const double width = SessionData::config().mobile() ? stage.width() : design.width();
    setSize({width, stage.height()});
    setPosition({(stage.width() - width) / 2, 0});
}

#include "moc_FullscreenPopUpContainer.cpp"
