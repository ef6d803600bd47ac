#include "BookPageSelectionPopUpElement.h"

#include "Accessors.h"
#include "BookPageImagePopUpElement.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "PopUpStack.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

QString BookPageSelectionPopUpElement::previewType()
{
    return status().isBrindleCheckActive() ? Enum::IMAGE_TYPE_NV_BookPageThumbnail
                                           : Enum::IMAGE_TYPE_BookPageThumbnail;
}

QString BookPageSelectionPopUpElement::spokenTitle() const
{
    return getText(u"ToolBar.Book"_s);
}

bool BookPageSelectionPopUpElement::close()
{
    // What is not there yet has time.
    ImageCacheManager::instance().reprioritizeQueuedItems(previewType(), Enum::IMAGE_PRIORITY_None);
    return true;
}

void BookPageSelectionPopUpElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    if (part != bookPageGroup)
        return;
    bookPageGroup->setDataProvider(QVariantList(m_bookPages.begin(), m_bookPages.end()));
    connect(bookPageGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "change"_L1) {
            const int index = event->data.value<IndexChange>().newIndex;
            PopUpStack::instance().showPopUp(new BookPageImagePopUpElement(m_bookPages, index));
        }
    });
}

#include "moc_BookPageSelectionPopUpElement.cpp"
