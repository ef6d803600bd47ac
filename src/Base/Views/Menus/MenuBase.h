#pragma once

#include "DataGroup.h"
#include "SkinnedComponent.h"

class FlashCard;

/// Base of the menus: a list of commands, each of which leads on. The layout chooses the tile for each.
class MenuBase : public SkinnedComponent
{
    Q_OBJECT

public:
    explicit MenuBase(QQuickItem *parent = nullptr);

protected:
    /// A menu of this product, whichever is the current one.
    MenuBase(int productId, QQuickItem *parent);

    void componentComplete() override;
    void enterScreen() override;

    /// The commands in their order.
    virtual QStringList buildMenuItemList() = 0;
    virtual void updateMenuList();

    static void showTiles(DataGroup &group, const QStringList &commands);

    const FlashCard &flashCard() const { return m_flashCard; }
    /// The one of the two commands for marked questions that fits, for the current product.
    static QString difficultQuestionsCommand();

    SkinPart<DataGroup> menuGroup{this, "menuGroup"};
    /// The Scroller around it.
    SkinPart<QQuickItem> menuScroller{this, "menuScroller"};

private:
    const FlashCard &m_flashCard;
};
