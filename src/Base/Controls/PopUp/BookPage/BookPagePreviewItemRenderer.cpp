/*
 * Shows the label and the small picture of a page. Key and picture part may come in either order,
 * so both partAdded() and onDataChange() call showPreview(), which does nothing until both are
 * there.
 */
#include "BookPagePreviewItemRenderer.h"

#include "Accessors.h"
#include "BookPageImagePopUpElement.h"
#include "BookPageSelectionPopUpElement.h"
#include "Edition.h"
#include "GetText.h"
#include "ImageCacheManager.h"

using namespace Qt::StringLiterals;

QString BookPagePreviewItemRenderer::bookLabel(const QString &page)
{
    if (!edition().interactiveBook)
        return page;
    // BF is tried before B, because its keys begin with B as well: BF12 must lose both letters,
    // where B alone would leave F12.
    for (const QString &book : {u"BF"_s, u"B"_s}) {
        if (page.startsWith(book))
            return getText(u"Ebook.PageAbbreviation"_s) + page.sliced(book.size());
    }
    return page;
}

void BookPagePreviewItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == imageDisplay)
        showPreview();
}

void BookPagePreviewItemRenderer::leaveScreen()
{
    ImageCacheManager::instance().clearImage(imageDisplay);
    ItemRenderer::leaveScreen();
}

void BookPagePreviewItemRenderer::onDataChange()
{
    if (data().isNull())
        return;
    setLabel(bookLabel(data().toString()));
    // The label is short, so the spoken name adds the book and the chapter where the page is
    // found.
    setAccessibleName(BookPageImagePopUpElement::spokenPage(data().toString()));
    showPreview();
}

void BookPagePreviewItemRenderer::showPreview()
{
    if (imageDisplay && !data().isNull()) {
        ImageCacheManager::instance().setImageByName(BookPageSelectionPopUpElement::previewType(),
                                                     data().toString(), imageDisplay);
    }
}

#include "moc_BookPagePreviewItemRenderer.cpp"
