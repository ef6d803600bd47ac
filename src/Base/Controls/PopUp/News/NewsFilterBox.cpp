#include "NewsFilterBox.h"

#include "Accessors.h"
#include "GetText.h"
#include "NewsManager.h"
#include "RequestManager.h"

using namespace Qt::StringLiterals;

QString NewsFilterBox::title() const
{
    return getText(u"NewsBox.Title"_s);
}

void NewsFilterBox::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    onClick(part, btnFilterLKW, [this] {
        if (!btnFilterLKW->selected())
            btnFilterBus->setSelected(true);
    });
    onClick(part, btnFilterBus, [this] {
        if (!btnFilterBus->selected())
            btnFilterLKW->setSelected(true);
    });
    onClick(part, btnSave, &NewsFilterBox::save);
    onClick(part, btnBack, &NewsFilterBox::closePopUp);
    if (part == btnFilterLKW)
        btnFilterLKW->setSelected(NewsManager::instance().showLkw());
    else if (part == btnFilterBus)
        btnFilterBus->setSelected(NewsManager::instance().showBus());
}

void NewsFilterBox::save()
{
    NewsManager::instance().setShowLkw(btnFilterLKW->selected());
    NewsManager::instance().setShowBus(btnFilterBus->selected());
    requests().sendSettings({.showLoading = true});
    closePopUp();
}

#include "moc_NewsFilterBox.cpp"
