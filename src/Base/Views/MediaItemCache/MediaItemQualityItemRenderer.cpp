/*
 * Shows one quality of a media type as a row that acts like a radio button, with its size or
 * progress and a button to delete its files. The row keeps no choice of its own: a tap marks the
 * shared quality object, and its selectedChanged signal makes the row redraw. Label, size and
 * delete button are written anew by updateDisplay when data, a part or the texts change, and after
 * a deletion.
 */
#include "MediaItemQualityItemRenderer.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "MediaCacheContainer.h"
#include "SessionData.h"
#include "StringUtil.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

std::shared_ptr<MediaCacheQuality> MediaItemQualityItemRenderer::quality() const
{
    // Data of another kind, or none, gives a null pointer here, so callers test it first.
    return data().value<std::shared_ptr<MediaCacheQuality>>();
}

bool MediaItemQualityItemRenderer::selected() const
{
    // A sole quality is not interactive and so does not show as selected, whatever its object
    // says.
    return interactive() && quality() && quality()->selected();
}

/// False for the only quality of its type.
static bool isChoice(const std::shared_ptr<MediaCacheQuality> &quality)
{
    // With the lists {A, B} and {C}, A is a choice and C is not. A quality that stands in no list
    // counts as a choice too.
    const auto &types = SessionData::getMediaCacheByProductId(quality->productId()).typeList();
    return std::ranges::none_of(types, [&](const MediaCacheContainer::Type &type) {
        return type->qualityList().size() == 1 && type->qualityList().contains(quality);
    });
}

void MediaItemQualityItemRenderer::onDataChange()
{
    // The row may be given another quality; without this, the earlier one would go on refreshing
    // it.
    disconnect(m_selection);
    // The choice of one takes back that of another.
    if (quality()) {
        setInteractive(isChoice(quality()));
        m_selection = connect(quality().get(), &MediaCacheQuality::selectedChanged, this, [this] {
            invalidateSkinState();
            updateAccessible();
        });
    }
    updateDisplay();
}

void MediaItemQualityItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    onClick(part, btnDelete, &MediaItemQualityItemRenderer::askToDelete);
    updateDisplay();
}

void MediaItemQualityItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &MediaItemQualityItemRenderer::updateDisplay);
}

void MediaItemQualityItemRenderer::onMouseClick()
{
    // A tap on the chosen row neither clears the choice nor bubbles "select" a second time.
    if (!quality() || selected())
        return;
    quality()->setSelected(true);
    bubble(u"select"_s);
}

void MediaItemQualityItemRenderer::describe(QObject &accessible) const
{
    ItemRenderer::describe(accessible);
    accessible.setProperty("checkable", true);
    accessible.setProperty("checked", selected());
}

void MediaItemQualityItemRenderer::updateDisplay()
{
    const auto quality = this->quality();
    if (!quality)
        return;
    // Products other than PRODUCT_TARNWICK have texts of their own: type "a" with quality "b"
    // reads "MediaItemCache.a.b.NV" there.
    const bool isForProfessionals = quality->productId() != Enum::PRODUCT_TARNWICK;
    setLabel(getText(u"MediaItemCache."_s + quality->typeKey() + u'.' + quality->key() +
                     (isForProfessionals ? u".NV"_s : QString())));

    const qint64 stored = quality->localSize();
    const qint64 total = quality->totalSize();
    const bool hasStoredMedia = SessionData::getMediaCacheByProductId(quality->productId()).hasCachedItems();
    // Completeness is tested first, so a total of 0 also reads as complete. The second test asks
    // the whole product's cache, not this quality alone.
    writeLabel(lblSize, stored >= total  ? getText(u"MediaItemCache.Complete"_s)
                        : hasStoredMedia ? StringUtil::formatDownloadProgress(stored, total, 1)
                                         : StringUtil::formatFileSize(total, 1));
    if (btnDelete)
        btnDelete->setShown(stored > 0);
}

void MediaItemQualityItemRenderer::askToDelete()
{
    // By the time of the answer the row may show another quality.
    screen().showMessage({.message = getText(u"MediaItemCache.DeleteQuestion"_s, label()),
                          .icon = MessageRequest::Icon::Question,
                          .yes = [row = QPointer(this), quality = quality()] {
                              // The row may be gone by then, which QPointer tells; the captured
                              // shared pointer keeps the quality alive until the answer.
                              if (row)
                                  row->deleteFiles(*quality);
                          }});
}

void MediaItemQualityItemRenderer::deleteFiles(const MediaCacheQuality &quality)
{
    // No signal about the stored size is connected here, so the row has to redraw itself after
    // deleting.
    SessionData::getMediaCacheByProductId(quality.productId()).deleteQuality(quality);
    updateDisplay();
    bubble(u"change"_s);
}

#include "moc_MediaItemQualityItemRenderer.cpp"
