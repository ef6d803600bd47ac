#include "MaterialUpgradeView.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "StatusManager.h"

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
        return upgrade();
    screen().showMessage({.message = getText(u"Setting.QuestionMaterialUpgrade.Popup.Warning"_s),
                          .icon = MessageRequest::Icon::Question,
                          .yes = [view = QPointer(this)] {
                              if (view)
                                  view->upgrade();
                          }});
}

void MaterialUpgradeView::onCancel()
{
    skip();
    status().continueApplicationStartup3();
}

#include "moc_MaterialUpgradeView.cpp"
