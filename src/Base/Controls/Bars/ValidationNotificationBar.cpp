/*
 * Offers the info button's skin state while a key is set, and opens the text found under that key
 * as a message on a click.
 */
#include "ValidationNotificationBar.h"

#include "GetText.h"
#include "IScreenServices.h"

using namespace Qt::StringLiterals;

void ValidationNotificationBar::setInfoButtonString(const QString &key)
{
    // An empty key is a key too.
    if (m_infoButtonString == key && m_infoButtonString.isNull() == key.isNull())
        return;
    m_infoButtonString = key;
    // The state hangs on whether the key is null, so going from null to empty switches Default to
    // Info.
    invalidateSkinState();
    emit infoButtonStringChanged();
}

QString ValidationNotificationBar::currentSkinState() const
{
    return m_infoButtonString.isNull() ? u"Default"_s : u"Info"_s;
}

void ValidationNotificationBar::doAction()
{
    showMessage(getText(m_infoButtonString));
}

#include "moc_ValidationNotificationBar.cpp"
