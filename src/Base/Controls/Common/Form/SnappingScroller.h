#pragma once

#include <QPropertyAnimation>

#include "DataGroup.h"
#include "SkinnablePopUpElement.h"

/// Base of the drums and strips of texts: what stands in the middle is the choice. The texts snap into place,
/// and all of them take the same room.
class SnappingScroller : public SkinnablePopUpElement
{
    Q_OBJECT

protected:
    SnappingScroller(Qt::Orientation orientation, QQuickItem *parent);

    /// The text next to the middle; -1 while there is none.
    int centerIndex() const;
    /// Brings a text into the middle.
    void snapTo(int index, bool animate = false);
    void showTexts(const QStringList &texts);
    /// Everything has its place, so that texts can be scrolled to.
    bool isStarted() const { return m_started; }

    virtual void start() = 0;
    /// The texts have moved.
    virtual void onScroll() = 0;
    /// An arrow key asks for the next text or the one before.
    virtual void step(bool forwards) = 0;
    virtual int chosenIndex() const = 0;

    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void updatePolish() override;
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override { return QAccessible::SpinBox; }
    /// Not every screen reader tells more of a drum than its name.
    QString accessibleRemark() const override
    {
        return accessibleName().isEmpty() ? QString() : accessibleText();
    }
    void keyPressEvent(QKeyEvent *event) override;

    /// A Flickable around the group.
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};
    SkinPart<DataGroup> choiceScrollerDataGroup{this, "choiceScrollerDataGroup", SkinPartBase::Required};

private:
    Q_SLOT void onMoved();
    Q_SLOT void onMovementStarted();
    Q_SLOT void onMovementEnded() { snapTo(centerIndex(), true); }
    void onResize();
    void sayChoice();
    bool isMirrored() const;
    double along(const QPointF &point) const { return m_isHorizontal ? point.x() : point.y(); }
    double length(const QQuickItem *item) const { return m_isHorizontal ? item->width() : item->height(); }

    const bool m_isHorizontal;
    QPropertyAnimation m_animation;
    bool m_started = false;
    bool m_moved = false;
    /// What a screen reader knows as the choice.
    QString m_spoken;
};
