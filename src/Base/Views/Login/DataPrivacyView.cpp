#include "DataPrivacyView.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SettingContainer.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void DataPrivacyView::accept()
{
    settings().setStudentDataPrivacyAccepted(true);
}

void DataPrivacyView::enterScreen()
{
    AcceptanceView::enterScreen();
    // Whoever accepted the terms long ago has accepted an older policy with them.
    if (status().studentAGBAcceptedAlreadyAtStartup()) {
        screen().showMessage({.message = getText(u"Info.DataPrivacyChanged"_s),
                              .title = getText(u"Info.DataPrivacyChanged.Title"_s)});
    }
}

#include "moc_DataPrivacyView.cpp"
