#pragma once

#include "AlertPopUpElement.h"
#include "IMediaItemCache.h"
#include "TouchButton.h"

/// Downloads media of the catalogue, several files at a time. The student sees the progress and may cancel.
class MediaItemCacheStatusPopUpElement : public AlertPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Item = IMediaItemCache::Item;

    explicit MediaItemCacheStatusPopUpElement(const QList<Item> &items = {});

    /// Once the downloads run, only their end or the button closes it.
    bool allowCloseOnOutsideClick() const override { return false; }
    bool staysAboveStageElement() const override { return true; }

signals:
    // One of these comes, once; the pop-up closes with it, and none of its downloads runs any more.
    void complete();
    void cancel();
    void error(const QString &text);

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;

    SkinPart<QQuickItem> lblFileTitle{this, "lblFileTitle"};
    SkinPart<QQuickItem> lblFileStatus{this, "lblFileStatus"};
    SkinPart<QQuickItem> filePercentage{this, "filePercentage"};
    SkinPart<QQuickItem> lblTotalTitle{this, "lblTotalTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTotalStatus{this, "lblTotalStatus", SkinPartBase::Required};
    SkinPart<QQuickItem> totalPercentage{this, "totalPercentage", SkinPartBase::Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel", SkinPartBase::Required};

private:
    void downloadNextItems();
    void onProgress(const Item &item, qint64 bytes);
    void onCompletion(const Item &item);
    void onRetry(const Item &item);
    void onError(const Item &item, const QString &text);
    void onCancelClick();

    void end();
    void cancelDownloads();
    void showProgressLater();
    void showProgress();

    QList<Item> m_downloadList;
    /// In flight, in the order of their start: the first one is the file that is shown.
    QList<Item> m_processingList;
    qsizetype m_startedCount = 0;
    bool m_hasEnded = false;
    bool m_showsProgressLater = false;
};
