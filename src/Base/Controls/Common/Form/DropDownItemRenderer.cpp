/*
 * Turns the keys that shall close the list into a bubbling "close" and leaves the others to
 * ItemRenderer.
 */
#include "DropDownItemRenderer.h"

using namespace Qt::StringLiterals;

void DropDownItemRenderer::keyPressEvent(QKeyEvent *event)
{
    const QList<int> closingKeys{Qt::Key_Escape, Qt::Key_Back, Qt::Key_Tab, Qt::Key_Backtab};
    if (closingKeys.contains(event->key()))
        bubble(u"close"_s);
    else
        ItemRenderer::keyPressEvent(event);
}

#include "moc_DropDownItemRenderer.cpp"
