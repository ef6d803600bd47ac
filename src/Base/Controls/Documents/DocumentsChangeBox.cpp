#include "DocumentsChangeBox.h"

#include "GetText.h"
#include "Guide.h"

QString DocumentsChangeBox::spokenTitle() const
{
    return getText(QStringLiteral("Documents.Change"));
}

double DocumentsChangeBox::scaleFactor() const
{
    return Guide::instance().isPhone() ? 1 : ScaledSkinnablePopUpElement::scaleFactor();
}

void DocumentsChangeBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnYes, [this] { choose(m_yes); });
    onClick(part, btnNo, [this] { choose(m_no); });
    onClick(part, btnClose, [this] { choose({}); });
}

void DocumentsChangeBox::choose(const Choice &choice)
{
    // What follows may open the next box, which stands in the place of this one.
    const Choice chosen = choice;
    m_yes = m_no = {};
    closePopUp();
    if (chosen)
        chosen();
}

#include "moc_DocumentsChangeBox.cpp"
