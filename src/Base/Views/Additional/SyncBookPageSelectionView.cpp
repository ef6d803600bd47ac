/*
 * Lists the pages that the session holds and opens the chosen one in a pop-up. The constructor
 * reads the pages, partAdded hands them to the list, and a tap as well as enterScreen lead to
 * onBookPageSelected.
 */
#include "SyncBookPageSelectionView.h"

#include "BookPageImagePopUpElement.h"
#include "InfoPageContainer.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

SyncBookPageSelectionView::SyncBookPageSelectionView(QQuickItem *parent) : SkinnedComponent(parent)
{
    // Read once: pages that arrive later do not reach this view.
    for (const pugi::xml_node &page : SessionData::infoPages().getDataById(0))
        m_pages += Xml::content(page);
}

void SyncBookPageSelectionView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part != bookPageGroup)
        return;
    bookPageGroup->setDataProvider(QVariantList(m_pages.begin(), m_pages.end()));
    connect(bookPageGroup, &DataGroup::bubbling, this, [this](const BubblingEvent *event) {
        if (event->type == "change"_L1)
            onBookPageSelected(event->data.value<IndexChange>().newIndex);
    });
}

void SyncBookPageSelectionView::enterScreen()
{
    SkinnedComponent::enterScreen();
    // With no page or with several, nothing opens until a row is chosen.
    if (m_pages.size() == 1)
        onBookPageSelected(0);
}

void SyncBookPageSelectionView::onBookPageSelected(int index)
{
    // The pop-up gets the whole list along with the index, not just one page.
    PopUpStack::instance().showPopUp(new BookPageImagePopUpElement(m_pages, index));
}

#include "moc_SyncBookPageSelectionView.cpp"
