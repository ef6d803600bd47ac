#pragma once

#include <QColor>

#include "IconButton.h"
#include "SnappingScroller.h"
#include "Theme.h"

/// A drum of texts with a button above and below it that step from one text to the next.
class ChoiceScroller : public SnappingScroller
{
    Q_OBJECT
    OBSERVABLE(QStringList, dataProvider, DataProvider, {}, showTexts(m_dataProvider))
    /// May be a text that is not offered, until the drum is moved.
    Q_PROPERTY(QString selectedItem READ selectedItem WRITE setSelectedItem NOTIFY selectedItemChanged)
    OBSERVABLE(bool, showBorderLeft, ShowBorderLeft, true)
    OBSERVABLE(bool, showBorderRight, ShowBorderRight, true)
    OBSERVABLE(double, borderThickness, BorderThickness, 1)
    OBSERVABLE(QColor, backgroundColor, BackgroundColor,
               Theme::instance().color(QStringLiteral("tileHeaderBackgroundFill")))
    OBSERVABLE(QColor, borderColor, BorderColor, Theme::instance().color(QStringLiteral("scrollerThumbFill")))
    QML_ELEMENT

public:
    explicit ChoiceScroller(QQuickItem *parent = nullptr);

    const QString &selectedItem() const { return m_selectedItem; }
    void setSelectedItem(const QString &item);

    /// Brings the text into the middle, which chooses it.
    Q_INVOKABLE void scrollToItem(const QString &item) { snapTo(int(dataProvider().indexOf(item))); }

signals:
    void selectedItemChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString accessibleText() const override { return m_selectedItem; }
    void start() override;
    void onScroll() override;
    void step(bool forwards) override;
    int chosenIndex() const override { return int(dataProvider().indexOf(m_selectedItem)); }

    SkinPart<IconButton> btnUp{this, "btnUp", SkinPartBase::Required};
    SkinPart<IconButton> btnDown{this, "btnDown", SkinPartBase::Required};

private:
    QString m_selectedItem;
};
