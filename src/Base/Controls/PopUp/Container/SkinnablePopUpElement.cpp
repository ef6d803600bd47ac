#include "SkinnablePopUpElement.h"

#include "DynamicTitleWindow.h"
#include "GetText.h"
#include "PushButton.h"

using namespace Qt::StringLiterals;

QQuickItem *SkinnablePopUpElement::firstControl() const
{
    QQuickItem *first = SkinnedComponent::firstControl();
    if (!first || first != wayOut())
        return first;
    QQuickItem *next = firstControlIn(this, first->nextItemInFocusChain());
    return next == first ? nullptr : next;
}

void SkinnablePopUpElement::closePopUp()
{
    if (m_popUp)
        m_popUp->close();
}

QString SkinnablePopUpElement::closeButtonLabel() const
{
    return getText(u"Command.Close"_s);
}

QString SkinnablePopUpElement::closeButtonIcon() const
{
    return u"iconClosePic"_s;
}

#include "moc_SkinnablePopUpElement.cpp"
