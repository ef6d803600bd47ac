#include "ContinueButton.h"

void ContinueButton::setContinueIconSource(const QString &symbol)
{
    if (m_continueIconSource == symbol)
        return;
    m_continueIconSource = symbol;
    if (continueIconMask)
        continueIconMask->setSource(symbol);
    emit continueIconSourceChanged();
}

void ContinueButton::partAdded(const SkinPartBase &part)
{
    IconButton::partAdded(part);
    if (part == continueIconMask && !m_continueIconSource.isEmpty())
        continueIconMask->setSource(m_continueIconSource);
}

#include "moc_ContinueButton.cpp"
