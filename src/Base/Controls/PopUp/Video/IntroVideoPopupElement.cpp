#include "IntroVideoPopupElement.h"

IntroVideoPopupElement::IntroVideoPopupElement(QQuickItem *parent) : VideoPopUpElement(parent)
{
    connect(this, &VideoPopUpElement::closed, this, [this] {
        if (m_whenClosed)
            m_whenClosed();
    });
}

#include "moc_IntroVideoPopupElement.cpp"
