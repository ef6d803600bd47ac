#include "MaterialUpgradeView.h"

#include "Accessors.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "StatusManager.h"

#include <utility>

using namespace Qt::StringLiterals;

void MaterialUpgradeView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == infoPage)
        infoPage->setInfoPageKey(isObligatory() ? u"Programm.QuestionMaterialUpgrade.Obligatory"_s
                                                : u"Programm.QuestionMaterialUpgrade"_s);
    onClick(part, btnUpgrade, &MaterialUpgradeView::onUpgrade);
    onClick(part, btnCancel, &MaterialUpgradeView::onCancel);
}

QString MaterialUpgradeView::currentSkinState() const
{
    return isObligatory() ? u"obligatory"_s : u"hint"_s;
}

void MaterialUpgradeView::onUpgrade()
{
    if (isObligatory())
        return startUpgrade();
    screen().showMessage({.message = getText(u"Setting.QuestionMaterialUpgrade.Popup.Warning"_s),
                          .icon = MessageRequest::Icon::Question,
                          .yes = [view = QPointer(this)] {
                              if (view)
                                  view->startUpgrade();
                          }});
}

void MaterialUpgradeView::startUpgrade()
{
    const Request *request = upgrade();
    connect(request, &Request::failed, this,
            [this, request] { m_mayBeUpgraded |= request->mayHaveArrived(); });
}

void MaterialUpgradeView::onCancel()
{
    // The way in begins anew, with the new questions or at this choice.
    if (std::exchange(m_mayBeUpgraded, false) && !status().offlineMode()) {
        const Request *request = requests().loadCommonData(false);
        connect(request, &Request::failed, this, [this] { m_mayBeUpgraded = true; });
        connect(request, &Request::done, this, [this] {
            if (!isOffered())
                FrameClock::instance().callLater(&status(),
                                                 [] { showMessage(getText(u"QMVUpgrade.Done"_s)); });
        });
        return;
    }
    skip();
    status().continueApplicationStartup3();
}

#include "moc_MaterialUpgradeView.cpp"
