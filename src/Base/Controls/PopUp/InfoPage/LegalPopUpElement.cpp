#include "LegalPopUpElement.h"

#include "ConfigContainer.h"
#include "Guide.h"
#include "InfoPageContainer.h"
#include "SessionData.h"
#include "Student.h"

using namespace Qt::StringLiterals;

namespace {
const QString IMPRINT = u"General.Impressum"_s;
const QString TERMS = u"Programm.AGB2"_s;
const QString PRIVACY = u"Programm.Datenschutz"_s;
} // namespace

bool LegalPopUpElement::isStandalone() const
{
    return !Guide::instance().isPhone();
}

void LegalPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part == infoPageDisplay) {
        // Before the log-in the service gives pages only to those who ask as nobody.
        infoPageDisplay->setUnauthorized(!SessionData::student().isDataLoaded());
    } else if (part == btnImprint) {
        connect(btnImprint, &PushButton::clicked, this, [this] { showPage(IMPRINT); });
    } else if (part == btnAGB) {
        connect(btnAGB, &PushButton::clicked, this, [this] { showPage(TERMS); });
    } else if (part == btnDatenschutz) {
        connect(btnDatenschutz, &PushButton::clicked, this, [this] { showPage(PRIVACY); });
    } else if (part == closeButton) {
        if (SessionData::config().tarnwickMR())
            closeButton->setShowBackground(false);
        connect(closeButton, &PushButton::clicked, this, &LegalPopUpElement::closePopUp);
        // The last part: now all are there.
        showPage(IMPRINT);
    }
}

void LegalPopUpElement::leaveScreen()
{
    for (const QString &key : {IMPRINT, TERMS, PRIVACY})
        SessionData::infoPages().clearByKey(key);
    SkinnablePopUpElement::leaveScreen();
}

void LegalPopUpElement::showPage(const QString &key)
{
    btnImprint->setSelected(key == IMPRINT);
    btnAGB->setSelected(key == TERMS);
    btnDatenschutz->setSelected(key == PRIVACY);
    infoPageDisplay->setInfoPageKey(key);
}

#include "moc_LegalPopUpElement.cpp"
