#include "StagePopUpContainer.h"

void StagePopUpContainer::resize(const QSizeF &stage, const QSizeF &)
{
    setSize(stage);
    setPosition({});
}

#include "moc_StagePopUpContainer.cpp"
