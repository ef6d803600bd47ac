#include "TextArea.h"

void TextArea::describe(QObject &accessible) const
{
    TextControl::describe(accessible);
    accessible.setProperty("multiLine", true);
}

bool TextArea::eventFilter(QObject *watched, QEvent *event)
{
    if (event->type() == QEvent::KeyPress) {
        const int key = static_cast<QKeyEvent *>(event)->key();
        // The tab key leads on to the next control here too.
        if (key == Qt::Key_Tab || key == Qt::Key_Backtab) {
            event->ignore();
            return true;
        }
    }
    return TextControl::eventFilter(watched, event);
}

#include "moc_TextArea.cpp"
