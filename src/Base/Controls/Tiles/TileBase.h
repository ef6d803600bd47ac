#pragma once

#include <QQmlComponent>

#include "FailsafeImage.h"
#include "ItemRenderer.h"

class FlashCard;

/// Base of every tile: a way into a part of the app. Its item is a command, a COMMAND_ value of Enum; what
/// the tile shows and what a tap does follow from that and from where the student stands. A tile of its own
/// is a QML file with a skin, or a class below this one:
///
///     TileBase { skinClass: "SmallTileSkin" }
///
/// The skin shows `titleKey` and `info2Key` (keys of texts), `info` and `icon`. Its states are "normal",
/// "down" and, where it wants them, "hovered" and "selected".
class TileBase : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString command READ command NOTIFY dataChanged)
    Q_PROPERTY(QString titleKey READ titleKey NOTIFY dataChanged)
    /// What the tile says below its title.
    Q_PROPERTY(QString info READ info NOTIFY dataChanged)
    Q_PROPERTY(QString info2Key READ info2Key NOTIFY dataChanged)
    /// Some commands have none, and leave its room to the text.
    Q_PROPERTY(bool hasPicture READ hasPicture NOTIFY dataChanged)
    Q_PROPERTY(QString icon READ icon NOTIFY dataChanged)
    Q_PROPERTY(QString tinyIcon READ tinyIcon NOTIFY dataChanged)
    Q_PROPERTY(QString productIcon READ productIcon NOTIFY dataChanged)
    /// Not available at the moment. The tile looks grey, and a tap says why.
    OBSERVABLE(bool, dimmed, Dimmed, false)
    /// What the tile shows of the learning state, for skins that have a place for it.
    OBSERVABLE(QQmlComponent *, statistic, Statistic, nullptr)
    QML_ELEMENT

public:
    explicit TileBase(QQuickItem *parent = nullptr);

    /// Null for a tile that shows anything else.
    virtual QString command() const;
    virtual QString titleKey() const;
    virtual QString infoKey() const;
    QString info() const;
    virtual QString info2Key() const;
    bool hasPicture() const;
    QString icon() const;
    QString tinyIcon() const;
    QString productIcon() const;

    /// Reads everything anew: the account or its settings may have changed.
    void refresh();

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;
    void onMouseClick() override { handleClick(); }
    /// What a tap on the tile does.
    virtual void handleClick();
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Button; }
    QString accessibleText() const override;
    QString accessibleRemark() const override;
    /// A tile leads on; it is no entry to be selected.
    void describe(QObject &accessible) const override { PushButton::describe(accessible); }
    void enterScreen() override;
    void leaveScreen() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;

    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<PushButton> statisticButton{this, "statisticButton"};
    SkinPart<PushButton> infoButton{this, "infoButton"};

private:
    void readAnew();
    void updateInfoButton();
    void addPassedOverlay();
    void updateDecoImage();
    void showDecoImage();
    void showInfo() const;
    void showStatistic() const;

    const FlashCard &m_flashCard;
    /// The picture that the decoration shows or waits for.
    QString m_decoImageName;
    QQuickItem *m_passedOverlay = nullptr;
    QPointF m_pressPosition;
};
