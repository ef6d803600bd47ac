#include "DataPrivacyView.h"

#include "IScreenServices.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void DataPrivacyView::accept()
{
    SessionData::settings().setStudentDataPrivacyAccepted(true);
}

void DataPrivacyView::enterScreen()
{
    AcceptanceView::enterScreen();
    // Whoever accepted the terms long ago has accepted an older policy with them.
    if (StatusManager::instance().studentAGBAcceptedAlreadyAtStartup()) {
        const Texts &texts = Texts::instance();
        IScreenServices::instance().showMessage({.message = texts.lookUp(u"Info.DataPrivacyChanged"_s),
                                                 .title = texts.lookUp(u"Info.DataPrivacyChanged.Title"_s)});
    }
}

#include "moc_DataPrivacyView.cpp"
