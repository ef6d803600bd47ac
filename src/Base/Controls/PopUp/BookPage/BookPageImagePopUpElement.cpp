/*
 * Shows one of the given pages and turns through them by swipe or arrow key. m_index picks the key
 * that title() returns, and showPage() loads the picture of that key, so the index must be set
 * first. Key presses arrive through an event filter on the pop-up.
 */
#include "BookPageImagePopUpElement.h"

#include "Accessors.h"
#include "BookPagePreviewItemRenderer.h"
#include "ConfigContainer.h"
#include "DynamicTitleWindow.h"
#include "EbookManager.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

// Loading, looking up and reprioritizing must name the same image type, so all of them ask here.
static QString pageType()
{
    return status().isBrindleCheckActive() ? Enum::IMAGE_TYPE_NV_BookPage : Enum::IMAGE_TYPE_BookPage;
}

QString BookPageImagePopUpElement::spokenPage(const QString &key)
{
    const auto page = EbookManager::instance().findEbookPageByKey(key, false);
    // A page that no e-book contains is still read out by its label.
    if (!page)
        return BookPagePreviewItemRenderer::bookLabel(key);
    QStringList names{page->book->name(), getText(u"Ebook.PageAbbreviation"_s) + u' ' + page->label()};
    QString chapter;
    // This relies on entries in page order: with chapters starting at 1, 10 and 20, page 12 passes
    // the first two and keeps the one that starts at 10.
    for (const EbookIndexEntry *entry : page->book->index()) {
        if (entry->firstPage <= page->index)
            chapter = entry->text;
    }
    names += chapter;
    // A missing name or chapter would otherwise leave a stray comma.
    names.removeAll(QString());
    return names.join(u", "_s);
}

bool BookPageImagePopUpElement::showCloseButton() const
{
    return !isStageElement() || m_bookPages.size() > 1;
}

bool BookPageImagePopUpElement::isStageElement() const
{
    return !config().syncShowBookPage().isEmpty();
}

bool BookPageImagePopUpElement::close()
{
    ImageCacheManager::instance().reprioritizeQueuedItems(pageType(), Enum::IMAGE_PRIORITY_None);
    return true;
}

void BookPageImagePopUpElement::setPopUp(DynamicTitleWindow *popUp)
{
    SkinnablePopUpElement::setPopUp(popUp);
    // The keyboard is at the close button, outside the page.
    if (popUp)
        popUp->installEventFilter(this);
}

bool BookPageImagePopUpElement::eventFilter(QObject *window, QEvent *event)
{
    if (event->type() != QEvent::KeyPress || window != popUp() || !imgBookPage)
        return SkinnablePopUpElement::eventFilter(window, event);
    const int key = static_cast<QKeyEvent *>(event)->key();
    const bool isBack = key == Qt::Key_PageUp || key == Qt::Key_Up || key == Qt::Key_Left;
    // The page keys move by 90% of the height, so a strip of the last view stays in sight; the
    // arrows up and down move by 10%.
    if (key == Qt::Key_PageDown || key == Qt::Key_PageUp)
        imgBookPage->scrollBy((isBack ? -0.9 : 0.9) * height());
    else if (key == Qt::Key_Down || key == Qt::Key_Up)
        imgBookPage->scrollBy((isBack ? -0.1 : 0.1) * height());
    else if ((key == Qt::Key_Left || key == Qt::Key_Right) && m_bookPages.size() > 1)
        turn(isBack ? -1 : 1);
    else
        return false;
    return true;
}

void BookPageImagePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != imgBookPage)
        return;
    imgBookPage->setUseMaxWidth(true);
    imgBookPage->setEnableSwipe(m_bookPages.size() > 1);
    connect(imgBookPage, &MultitouchImage::swipeLeft, this, [this] { turn(1); });
    connect(imgBookPage, &MultitouchImage::swipeRight, this, [this] { turn(-1); });
    connect(imgBookPage, &MultitouchImage::loadFailed, this, [this] { setHasFailed(true); });
    // Pages and index are known from the start, but only now is there a part to load into.
    showPage();
}

void BookPageImagePopUpElement::leaveScreen()
{
    ImageCacheManager::instance().clearImage(imgBookPage);
    SkinnablePopUpElement::leaveScreen();
}

// There must be at least one page, or the remainder below divides by zero; swipes and arrow keys
// are enabled only for more than one.
void BookPageImagePopUpElement::turn(int pages)
{
    const int count = int(m_bookPages.size());
    // Remembers the start, so that the search ends after one full round if no page is there.
    const int last = m_index;
    const auto isMissing = [this] {
        return status().offlineMode() &&
               ImageCacheManager::instance().findPicture(title(), pageType()).isEmpty();
    };
    // Offline the student is told of a missing page, and gets the next one that is there.
    do {
        // Adding the count keeps the remainder from going negative: one back from index 0 of 5
        // pages gives (0 - 1 + 5) % 5 = 4.
        m_index = (m_index + pages + count) % count;
        showPage();
    } while (m_index != last && isMissing());
    // The title follows m_index, so the pop-up has to read it again.
    popUp()->invalidateTitle();
}

void BookPageImagePopUpElement::showPage()
{
    setHasFailed(false);
    if (!m_bookPages.isEmpty())
        ImageCacheManager::instance().setImageByName(pageType(), title(), imgBookPage);
}

#include "moc_BookPageImagePopUpElement.cpp"
