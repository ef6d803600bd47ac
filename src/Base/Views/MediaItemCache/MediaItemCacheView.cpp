#include "MediaItemCacheView.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "Texts.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// Those of the products that the student has.
QList<const MediaCacheContainer *> catalogues()
{
    QList<const MediaCacheContainer *> catalogues;
    if (student().hasTarnwick())
        catalogues += &SessionData::getMediaCacheByProductId(Enum::PRODUCT_TARNWICK);
    if (student().hasBrindleCheck())
        catalogues += &SessionData::getMediaCacheByProductId(Enum::PRODUCT_BGQ);
    return catalogues;
}

QList<MediaCacheContainer::Type> types()
{
    QList<MediaCacheContainer::Type> types;
    for (const MediaCacheContainer *catalogue : catalogues())
        types += catalogue->typeList();
    return types;
}

bool isIncomplete(const MediaCacheContainer::Type &type)
{
    const auto &qualities = type->qualityList();
    return std::any_of(qualities.begin(), qualities.end(), [](const auto &quality) {
        return quality->selected() && quality->localSize() < quality->totalSize();
    });
}

} // namespace

MediaItemCacheView::MediaItemCacheView(QQuickItem *parent) : SkinnedComponent(parent)
{
    connect(this, &SkinnedComponent::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "change"_L1 || event->type == "select"_L1) {
            event->consumed = true;
            refresh(event->type == "change"_L1);
        }
    });
}

QString MediaItemCacheView::currentSkinState() const
{
    return status().showMediaCacheViewWithoutHint() ? u"withoutHint"_s : u"normal"_s;
}

void MediaItemCacheView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnSkip, &MediaItemCacheView::leave);
    onClick(part, btnDownload, &MediaItemCacheView::download);
    refresh(part == dgTypes);
}

void MediaItemCacheView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &MediaItemCacheView::updateButtons);
    ScreenReader::say(this, getText(u"Info.Command.MediaCache"_s));
}

void MediaItemCacheView::refresh(bool rebuildList)
{
    if (rebuildList)
        dgTypes->setDataProvider(DataGroup::items<MediaCacheType>(types()));
    updateButtons();
}

void MediaItemCacheView::updateButtons()
{
    const auto shownTypes = types();
    const bool isMissing = std::any_of(shownTypes.begin(), shownTypes.end(), isIncomplete);
    if (btnDownload)
        btnDownload->setShown(isMissing);
    if (btnSkip)
        btnSkip->setLabel(getText(isMissing ? u"MediaItemCache.Skip"_s : u"MessageBox.Cancel"_s));
}

void MediaItemCacheView::download()
{
    QList<MediaCacheContainer::Item> items;
    for (const MediaCacheContainer *catalogue : catalogues())
        items += catalogue->getDownloadList();
    if (items.isEmpty())
        return leave();

    qint64 size = 0;
    for (const auto &item : items)
        size += item->size();
    if (!MediaCacheContainer::hasSpaceFor(size)) {
        showError(getText(u"MediaItemCache.SpaceAvailableError"_s));
        return;
    }
    screen().downloadMedia(items,
                           [view = QPointer(this)](IScreenServices::Download outcome, const QString &error) {
                               if (view)
                                   view->onDownloadEnded(outcome, error);
                           });
}

void MediaItemCacheView::onDownloadEnded(IScreenServices::Download outcome, const QString &error)
{
    switch (outcome) {
    case IScreenServices::Download::Complete:
        if (!status().hasUncachedItems(false))
            settings().setLocalUseStreamingQuestionVideo(false);
        return leave();
    case IScreenServices::Download::Cancelled:
        return refresh(true);
    case IScreenServices::Download::Failed:
        refresh(true);
        return onError(error);
    }
}

void MediaItemCacheView::onError(const QString &error)
{
    const auto ifShown = [view = QPointer(this)](void (MediaItemCacheView::*answer)()) {
        return [view, answer] {
            if (view)
                (view->*answer)();
        };
    };
    MessageRequest request{.icon = MessageRequest::Icon::Error,
                           .yesLabel = getText(u"MessageBox.Retry"_s),
                           .yes = ifShown(&MediaItemCacheView::download)};
    if (status().hasUncachedItems(true)) {
        request.message = getText(u"MediaItemCache.DownloadError"_s);
        request.noLabel = getText(u"MessageBox.Cancel"_s);
    } else {
        // Only question videos are missing, and they can be watched without a download.
        request.message = getText(u"MediaItemCache.DownloadErrorWithQuestion"_s);
        request.noLabel = getText(u"MessageBox.ActivateStreaming"_s);
        request.no = [leave = ifShown(&MediaItemCacheView::leave)] {
            settings().setLocalUseStreamingQuestionVideo(true);
            leave();
        };
    }
    request.message += u"\r\n\r\n"_s + error;
    screen().showMessage(request);
}

void MediaItemCacheView::leave()
{
    // Whoever came from a practice goes on with it.
    if (status().returnToPrevState())
        return;
    status().continueApplicationStartup3(true);
}

#include "moc_MediaItemCacheView.cpp"
