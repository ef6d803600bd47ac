#pragma once

#include "DataGroup.h"
#include "IScreenServices.h"
#include "TouchButton.h"

class MediaCacheContainer;

/// The screen on which the student brings pictures and videos onto the device, or deletes them again.
class MediaItemCacheView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MediaItemCacheView(QQuickItem *parent = nullptr);

    /// Shows what is missing now, and if asked for reads all rows anew.
    void refresh(bool rebuildList);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString currentSkinState() const override;

    SkinPart<DataGroup> dgTypes{this, "dgTypes", SkinPartBase::Required};
    SkinPart<TouchButton> btnSkip{this, "btnSkip", SkinPartBase::Required};
    SkinPart<TouchButton> btnDownload{this, "btnDownload", SkinPartBase::Required};

private:
    void updateButtons();
    void download();
    void onDownloadEnded(IScreenServices::Download outcome, const QString &error);
    void onError(const QString &error);
    void leave();
};
