#include "LegalPopUpElement.h"

#include "Accessors.h"
#include "GetText.h"
#include "InfoPageContainer.h"
#include "SessionData.h"
#include "Student.h"

using namespace Qt::StringLiterals;

QString LegalPopUpElement::spokenTitle() const
{
    return getText(u"TopMenu.Imprint"_s);
}

void LegalPopUpElement::partAdded(const SkinPartBase &part)
{
    OwnTitlePopUpElement::partAdded(part);
    onClick(part, btnImprint, [this] { showPage(LegalPage::IMPRINT); });
    onClick(part, btnAGB, [this] { showPage(LegalPage::TERMS); });
    onClick(part, btnDatenschutz, [this] { showPage(LegalPage::PRIVACY); });
    if (part == infoPageDisplay) {
        // Before the log-in the service gives pages only to those who ask as nobody.
        infoPageDisplay->setUnauthorized(!student().isDataLoaded());
    } else if (part == btnDatenschutz) {
        // The last part: now all are there.
        showPage(LegalPage::IMPRINT);
    }
}

void LegalPopUpElement::leaveScreen()
{
    for (const QLatin1String key : {LegalPage::IMPRINT, LegalPage::TERMS, LegalPage::PRIVACY})
        SessionData::infoPages().clearByKey(key);
    OwnTitlePopUpElement::leaveScreen();
}

void LegalPopUpElement::showPage(const QString &key)
{
    btnImprint->setSelected(key == LegalPage::IMPRINT);
    btnAGB->setSelected(key == LegalPage::TERMS);
    btnDatenschutz->setSelected(key == LegalPage::PRIVACY);
    // A page that could not be loaded is asked for again.
    if (infoPageDisplay->infoPageKey() == key)
        infoPageDisplay->load();
    else
        infoPageDisplay->setInfoPageKey(key);
}

#include "moc_LegalPopUpElement.cpp"
