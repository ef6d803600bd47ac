#include "SkinnablePopUpElement.h"

#include "DynamicTitleWindow.h"
#include "GetText.h"

using namespace Qt::StringLiterals;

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
