#pragma once

#include "TileBase.h"

/// Leads to the news for professional drivers and shows the first of them.
class NewsTile : public TileBase
{
    Q_OBJECT
    /// The first three, each with its `title` and `date`; empty while there are none.
    OBSERVABLE(QVariantList, news, News, {})
    QML_ELEMENT

public:
    using TileBase::TileBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    /// The picture of the first.
    SkinPart<FailsafeImage> newsImage{this, "newsImage"};

private:
    void onNewsChange();
    void updateImage();
};
