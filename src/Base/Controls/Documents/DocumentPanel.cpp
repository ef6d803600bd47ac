#include "DocumentPanel.h"

#include "Accessors.h"
#include "DocumentStatusContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "SessionData.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void DocumentPanel::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnInfo, [this] { showMessage(getText(infoKey())); });
    onClick(part, btnMark, [this] { chooseDate({}); });
    onClick(part, btnChange, &DocumentPanel::askForChange);
}

void DocumentPanel::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::documentStatus(), &DocumentStatusContainer::change, this,
              &DocumentPanel::refresh);
    subscribe(&Texts::instance(), &Texts::changed, this, &DocumentPanel::refresh);
    refresh();
    if (showDecoImage())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, picture(), decoImage);
}

void DocumentPanel::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

void DocumentPanel::refresh()
{
    if (skin())
        update();
}

void DocumentPanel::askForChange()
{
    const std::function<void()> changeDate = [panel = QPointer(this), date = previousDate()] {
        if (panel)
            panel->chooseDate(date);
    };
    screen().showPopUp(u"DocumentsChangeBox"_s, {{u"yesText"_s, getText(u"Documents.RevertMark"_s)},
                                                 {u"yesIcon"_s, u"iconTrash"_s},
                                                 {u"yesIconScale"_s, 1.5},
                                                 {u"yes"_s, QVariant::fromValue(revert())},
                                                 {u"noText"_s, getText(u"Documents.ChangeDate"_s)},
                                                 {u"noIcon"_s, u"iconRegisterLogin"_s},
                                                 {u"noIconScale"_s, 1.5},
                                                 {u"no"_s, QVariant::fromValue(changeDate)},
                                                 {u"abortText"_s, getText(u"MessageBox.Cancel"_s)},
                                                 {u"abortIcon"_s, u"iconClosePic"_s},
                                                 {u"abortIconScale"_s, 1.15}});
}

#include "moc_DocumentPanel.cpp"
