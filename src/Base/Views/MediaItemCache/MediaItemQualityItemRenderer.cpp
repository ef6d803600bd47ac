#include "MediaItemQualityItemRenderer.h"

#include "Enum.h"
#include "IScreenServices.h"
#include "MediaCacheContainer.h"
#include "SessionData.h"
#include "StringUtil.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

MediaItemQualityItemRenderer::MediaItemQualityItemRenderer(const std::shared_ptr<MediaCacheQuality> &quality)
    : m_quality(quality)
{
    if (!m_quality)
        return;
    setSelected(m_quality->selected());
    connect(m_quality.get(), &MediaCacheQuality::selectedChanged, this,
            [this] { setSelected(m_quality->selected()); });
}

void MediaItemQualityItemRenderer::partAdded(const SkinPartBase &part)
{
    TouchButton::partAdded(part);
    if (part == btnDelete)
        connect(btnDelete, &TouchButton::clicked, this, &MediaItemQualityItemRenderer::askToDelete);
    updateDisplay();
}

void MediaItemQualityItemRenderer::enterScreen()
{
    TouchButton::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &MediaItemQualityItemRenderer::updateDisplay);
}

void MediaItemQualityItemRenderer::onMouseClick()
{
    if (!m_quality || m_quality->selected())
        return;
    m_quality->setSelected(true);
    bubble(u"select"_s);
}

void MediaItemQualityItemRenderer::describe(QObject &accessible) const
{
    TouchButton::describe(accessible);
    accessible.setProperty("checkable", true);
}

void MediaItemQualityItemRenderer::updateDisplay()
{
    if (!m_quality)
        return;
    const Texts &texts = Texts::instance();
    const bool isForProfessionals = m_quality->productId() != Enum::PRODUCT_TARNWICK;
    setLabel(texts.lookUp(u"MediaItemCache."_s + m_quality->typeKey() + u'.' + m_quality->key() +
                          (isForProfessionals ? u".NV"_s : QString())));

    const qint64 stored = m_quality->localSize();
    const qint64 total = m_quality->totalSize();
    const bool hasStoredMedia =
        SessionData::getMediaCacheByProductId(m_quality->productId()).hasCachedItems();
    if (lblSize)
        lblSize->setProperty("text", stored >= total  ? texts.lookUp(u"MediaItemCache.Complete"_s)
                                     : hasStoredMedia ? StringUtil::formatDownloadProgress(stored, total, 1)
                                                      : StringUtil::formatFileSize(total, 1));
    if (btnDelete)
        btnDelete->setShown(stored > 0);
}

void MediaItemQualityItemRenderer::askToDelete()
{
    IScreenServices::instance().showMessage(
        {.message = StringUtil::fill(Texts::instance().lookUp(u"MediaItemCache.DeleteQuestion"_s), label()),
         .icon = MessageRequest::Icon::Question,
         .yes = [row = QPointer(this)] {
             if (row)
                 row->deleteFiles();
         }});
}

void MediaItemQualityItemRenderer::deleteFiles()
{
    SessionData::getMediaCacheByProductId(m_quality->productId()).deleteQuality(*m_quality);
    updateDisplay();
    bubble(u"change"_s);
}

#include "moc_MediaItemQualityItemRenderer.cpp"
