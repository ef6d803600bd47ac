#include "AcceptanceView.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "SettingContainer.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void AcceptanceView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnAccept, &AcceptanceView::onAccept);
    onClick(part, btnBack, [] { status().returnToLogin(); });
}

void AcceptanceView::onAccept()
{
    if (infoPage->isMissing() || (status().offlineMode() && !infoPage->isLoaded())) {
        // Nobody can consent to nothing: the way is free until the next log-in, and no consent is kept or
        // sent.
        settings().set(consentKey(), u"true"_s);
        return status().continueApplicationStartup3();
    }
    if (!chkAccept->selected()) {
        showError(getText(retryKey()));
        return;
    }
    // Nobody can accept what has not been there to read.
    if (!infoPage->isLoaded())
        return infoPage->load();
    accept();
    status().continueApplicationStartup3();
}

#include "moc_AcceptanceView.cpp"
