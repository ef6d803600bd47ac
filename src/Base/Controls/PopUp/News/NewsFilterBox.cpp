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
    if (part == btnFilterLKW) {
        btnFilterLKW->setSelected(NewsManager::instance().showLkw());
        connect(btnFilterLKW, &PushButton::clicked, this, [this] {
            if (!btnFilterLKW->selected())
                btnFilterBus->setSelected(true);
        });
    } else if (part == btnFilterBus) {
        btnFilterBus->setSelected(NewsManager::instance().showBus());
        connect(btnFilterBus, &PushButton::clicked, this, [this] {
            if (!btnFilterBus->selected())
                btnFilterLKW->setSelected(true);
        });
    } else if (part == btnSave) {
        connect(btnSave, &PushButton::clicked, this, &NewsFilterBox::save);
    } else if (part == btnBack) {
        connect(btnBack, &PushButton::clicked, this, &NewsFilterBox::closePopUp);
    }
}

void NewsFilterBox::save()
{
    NewsManager::instance().setShowLkw(btnFilterLKW->selected());
    NewsManager::instance().setShowBus(btnFilterBus->selected());
    requests().sendSettings(true);
    closePopUp();
}

#include "moc_NewsFilterBox.cpp"
