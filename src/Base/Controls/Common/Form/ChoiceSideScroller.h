#pragma once

#include <QColor>

#include "SnappingScroller.h"
#include "Theme.h"

/// A strip of texts that scrolls sideways.
class ChoiceSideScroller : public SnappingScroller
{
    Q_OBJECT
    OBSERVABLE(QStringList, choiceScrollerElementList, ChoiceScrollerElementList, {},
               showTexts(m_choiceScrollerElementList))
    /// The text that stands in the middle at first.
    OBSERVABLE(QString, startingItem, StartingItem, {})
    /// To set it does not scroll.
    OBSERVABLE(QString, currentCenterItem, CurrentCenterItem, {}, updateAccessible())
    OBSERVABLE(QColor, backgroundColor, BackgroundColor,
               Theme::instance().color(QStringLiteral("tileHeaderBackgroundFill")))
    QML_ELEMENT

public:
    explicit ChoiceSideScroller(QQuickItem *parent = nullptr) : SnappingScroller(Qt::Horizontal, parent) {}

    /// -1 when there is none.
    int currentCenterItemIndex() const
    {
        return int(choiceScrollerElementList().indexOf(currentCenterItem()));
    }

    Q_INVOKABLE void scrollToItemIndex(int index, bool animate = false);
    Q_INVOKABLE void scrollToItem(const QString &item, bool animate = false);

protected:
    void partAdded(const SkinPartBase &part) override;
    QString accessibleText() const override { return currentCenterItem(); }
    void start() override;
    void onScroll() override;
    void step(bool forwards) override;
    int chosenIndex() const override { return currentCenterItemIndex(); }
};
