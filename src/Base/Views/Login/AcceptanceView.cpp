#include "AcceptanceView.h"

#include "IScreenServices.h"
#include "StatusManager.h"
#include "Texts.h"

void AcceptanceView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == btnAccept)
        connect(btnAccept, &PushButton::clicked, this, &AcceptanceView::onAccept);
}

void AcceptanceView::onAccept()
{
    if (!chkAccept->selected()) {
        IScreenServices::instance().showMessage(
            {.message = Texts::instance().lookUp(retryKey()), .icon = MessageRequest::Icon::Error});
        return;
    }
    // Nobody can accept what has not been there to read.
    if (!infoPage->isLoaded())
        return infoPage->load();
    accept();
    StatusManager::instance().continueApplicationStartup3();
}

#include "moc_AcceptanceView.cpp"
