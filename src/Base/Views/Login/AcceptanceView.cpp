#include "AcceptanceView.h"

#include "GetText.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void AcceptanceView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == btnAccept)
        connect(btnAccept, &PushButton::clicked, this, &AcceptanceView::onAccept);
    else if (part == btnBack)
        connect(btnBack, &PushButton::clicked, this, [] { StatusManager::instance().returnToLogin(); });
}

void AcceptanceView::onAccept()
{
    StatusManager &status = StatusManager::instance();
    if (infoPage->isMissing() || (status.offlineMode() && !infoPage->isLoaded())) {
        // Nobody can consent to nothing: the way is free until the next log-in, and no consent is kept or
        // sent.
        SessionData::settings().set(consentKey(), u"true"_s);
        return status.continueApplicationStartup3();
    }
    if (!chkAccept->selected()) {
        showError(getText(retryKey()));
        return;
    }
    // Nobody can accept what has not been there to read.
    if (!infoPage->isLoaded())
        return infoPage->load();
    accept();
    status.continueApplicationStartup3();
}

#include "moc_AcceptanceView.cpp"
