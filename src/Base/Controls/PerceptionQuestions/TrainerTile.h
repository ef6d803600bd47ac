#pragma once

#include "FailsafeImage.h"
#include "ItemRenderer.h"

/// Base of the tiles of the practical trainers: a picture with the result of what is behind it. The tile
/// appears with its picture, or without one when there is none.
class TrainerTile : public ItemRenderer
{
    Q_OBJECT
    /// "correct", "wrong", or nothing before the first attempt.
    OBSERVABLE(QString, result, Result, {}, updateAccessible())
    /// The picture cannot be shown.
    OBSERVABLE(bool, isWithoutPicture, IsWithoutPicture, false)
    /// The label stands on the picture; else it only takes its place.
    Q_PROPERTY(bool hasTitle READ hasTitle CONSTANT)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    virtual bool hasTitle() const { return false; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;
    QString currentSkinState() const override;
    QString accessibleRemark() const override;
    void leaveScreen() override;

    /// Reads the item, which is there, and asks for its picture with showPicture().
    virtual void showItem() {}
    void showPicture(const QString &imageType, const QString &fileName);
    /// The same with a picture of the catalogue, whose type has it in the size of a tile.
    void showPicture(const QString &imageType, double id);

    SkinPart<FailsafeImage> imageDisplay{this, "imageDisplay", SkinPartBase::Required};

private:
    void appear(bool hasPicture);
    /// Without the network nothing more comes.
    void stopWaitingOffline();

    bool m_isFadedIn = false;
};
