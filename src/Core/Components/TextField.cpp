#include "TextField.h"

TextField::TextField(QQuickItem *parent) : TextControl(parent) {}

void TextField::partAdded(const SkinPartBase &part)
{
    TextControl::partAdded(part);
    if (part == textDisplay)
        connect(textDisplay, SIGNAL(accepted()), this, SIGNAL(enter()));
}

bool TextField::eventFilter(QObject *watched, QEvent *event)
{
    const bool consumed = TextControl::eventFilter(watched, event);
    if (event->type() == QEvent::FocusIn) {
        // Whoever comes by Tab types a new line, or goes on in this one with an arrow key.
        const Qt::FocusReason reason = static_cast<QFocusEvent *>(event)->reason();
        if (reason == Qt::TabFocusReason || reason == Qt::BacktabFocusReason)
            QMetaObject::invokeMethod(textDisplay, "selectAll");
    }
    if (event->type() == QEvent::FocusIn || event->type() == QEvent::FocusOut)
        emit focusChange();
    return consumed;
}

#include "moc_TextField.cpp"
