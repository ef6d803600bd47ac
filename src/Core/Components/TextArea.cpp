#include "TextArea.h"

void TextArea::describe(QObject &accessible) const
{
    TextControl::describe(accessible);
    accessible.setProperty("multiLine", true);
}

bool TextArea::eventFilter(QObject *watched, QEvent *event)
{
    switch (event->type()) {
    case QEvent::KeyPress: {
        const int key = static_cast<QKeyEvent *>(event)->key();
        // The tab key leads on to the next control here too.
        if (key == Qt::Key_Tab || key == Qt::Key_Backtab) {
            event->ignore();
            return true;
        }
        break;
    }
    case QEvent::MouseButtonPress:
        setSelectsByDrag(static_cast<QPointerEvent *>(event)->pointerType() !=
                         QPointingDevice::PointerType::Finger);
        break;
    case QEvent::UngrabMouse:
        setSelectsByDrag(false);
        break;
    default:
        break;
    }
    return TextControl::eventFilter(watched, event);
}

#include "moc_TextArea.cpp"
