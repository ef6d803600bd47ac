/*
 * Scrolls texts along one axis, chosen in the constructor, so that one of them rests in the
 * middle. snapTo does nothing until enterScreen has set m_started. A movement sets m_moved and
 * asks for a polish; updatePolish then calls onScroll, marks the middle text as selected and has
 * it spoken. The hooks start, onScroll, step and chosenIndex tie this to the actual choice.
 */
#include "SnappingScroller.h"

#include "AttachedObject.h"
#include "ItemRenderer.h"
#include "ScreenReader.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

SnappingScroller::SnappingScroller(Qt::Orientation orientation, QQuickItem *parent)
    : SkinnablePopUpElement(parent), m_isHorizontal(orientation == Qt::Horizontal)
{
    setActiveFocusOnTab(true);
    connect(this, &SnappingScroller::enabledChanged, this, [this] { setActiveFocusOnTab(isEnabled()); });
    m_animation.setPropertyName(m_isHorizontal ? "contentX" : "contentY");
    m_animation.setDuration(180);
    m_animation.setEasingCurve(QEasingCurve::OutCubic);
    // sayChoice keeps silent while the animation runs, so one more polish is needed at its end.
    connect(&m_animation, &QPropertyAnimation::finished, this, &SnappingScroller::polish);
}

void SnappingScroller::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != scroller)
        return;
    m_animation.setTargetObject(scroller);
    connect(scroller, m_isHorizontal ? SIGNAL(contentXChanged()) : SIGNAL(contentYChanged()), this,
            SLOT(onMoved()));
    connect(scroller, SIGNAL(movementStarted()), this, SLOT(onMovementStarted()));
    connect(scroller, SIGNAL(movementEnded()), this, SLOT(onMovementEnded()));
    connect(scroller, &QQuickItem::widthChanged, this, &SnappingScroller::onResize);
    connect(scroller, &QQuickItem::heightChanged, this, &SnappingScroller::onResize);
}

void SnappingScroller::enterScreen()
{
    if (!scroller || m_started)
        return;
    // start may snap at once, which needs the length of the group, so its rows must be laid out
    // first.
    choiceScrollerDataGroup->ensurePolished();
    m_started = true;
    start();
    polish();
}

void SnappingScroller::showTexts(const QStringList &texts)
{
    if (!choiceScrollerDataGroup)
        return;
    choiceScrollerDataGroup->setDataProvider(QVariantList(texts.begin(), texts.end()));
    polish();
}

bool SnappingScroller::isMirrored() const
{
    return m_isHorizontal && layoutMirroringObject(choiceScrollerDataGroup)->property("enabled").toBool();
}

int SnappingScroller::centerIndex() const
{
    const qsizetype count = choiceScrollerDataGroup ? choiceScrollerDataGroup->dataProvider().size() : 0;
    const double room = count > 0 ? length(choiceScrollerDataGroup) : 0;
    // Without texts, or before they have a length, there is no middle, and the division below
    // would be by 0.
    if (room <= 0)
        return -1;
    const double center =
        along(scroller->mapToItem(choiceScrollerDataGroup, scroller->boundingRect().center())) / room;
    // Of 5 texts, a center at 0.5 gives int(2.5) = 2, and one at 1.0 gives 5, which is cut to 4.
    // Mirrored, 0.1 counts as 0.9 and gives 4.
    return std::clamp(int((isMirrored() ? 1 - center : center) * double(count)), 0, int(count) - 1);
}

void SnappingScroller::snapTo(int index, bool animate)
{
    // A negative index, as from a search that found nothing, leaves the scroller where it is.
    if (!m_started || !scroller || index < 0)
        return;
    // A movement that ends here wants to snap as well: that comes first.
    QMetaObject::invokeMethod(scroller, "cancelFlick");
    m_animation.stop();
    // New texts may not have their places yet.
    choiceScrollerDataGroup->ensurePolished();
    // Aims at the middle of a text: of 5, index 2 lies at 2.5 / 5 = 0.5 of the length, which
    // centerIndex turns back into 2.
    const double way = (index + 0.5) / double(choiceScrollerDataGroup->dataProvider().size());
    const double place = length(choiceScrollerDataGroup) * (isMirrored() ? 1 - way : way);
    const double distance =
        along(choiceScrollerDataGroup->mapToItem(scroller, {place, place})) - length(scroller) / 2;
    // The distance was measured at the present scroll position, so it is added to that: 40 beyond
    // the middle at 100 gives 140.
    const double target = scroller->property(m_animation.propertyName()).toDouble() + distance;
    if (animate) {
        m_animation.setEndValue(target);
        m_animation.start();
        return;
    }
    scroller->setProperty(m_animation.propertyName(), target);
    // Called at once, so that the choice is up to date on return. The property just set has raised
    // m_moved through onMoved; it is cleared lest the next polish call onScroll again.
    onScroll();
    m_moved = false;
    polish();
}

void SnappingScroller::onMoved()
{
    // The group may be at work on its rows just now.
    m_moved = true;
    polish();
}

void SnappingScroller::updatePolish()
{
    if (!m_started)
        return;
    // Cleared before the call, so a movement that onScroll itself causes is kept for the next
    // polish.
    if (std::exchange(m_moved, false))
        onScroll();
    // As many texts as there may be in sight, and those that were so a moment ago.
    const int center = centerIndex();
    for (int i = center - 4; i <= center + 4; ++i) {
        if (ItemRenderer *row = choiceScrollerDataGroup->rowAt(i))
            row->setSelected(i == center);
    }
    updateAccessible();
    sayChoice();
}

/// A screen reader knows only numbers as the value of a drum. What passes on the way is of no interest.
void SnappingScroller::sayChoice()
{
    if (m_animation.state() == QAbstractAnimation::Running || scroller->property("moving").toBool())
        return;
    const QString choice = accessibleText();
    const QQuickItem *focused = window() ? window()->activeFocusItem() : nullptr;
    // The exchange comes before the test of the focus, so a choice made without focus counts as
    // spoken and is not said later.
    if (std::exchange(m_spoken, choice) != choice && (focused == this || isAncestorOf(focused)))
        ScreenReader::say(this, choice);
}

void SnappingScroller::onMovementStarted()
{
    // Else a running animation would go on pulling the content against the movement that has
    // begun.
    m_animation.stop();
    takePress();
}

void SnappingScroller::onResize()
{
    // A new size shifts the middle, so the chosen text has to be brought back there.
    snapTo(chosenIndex());
}

QString SnappingScroller::currentSkinState() const
{
    return isEnabled() ? u"up"_s : u"disabled"_s;
}

void SnappingScroller::keyPressEvent(QKeyEvent *event)
{
    // In a mirrored strip the next text lies to the left, so Left and Right change places.
    const int forwards = !m_isHorizontal ? Qt::Key_Down : isMirrored() ? Qt::Key_Left : Qt::Key_Right;
    const int backwards = !m_isHorizontal ? Qt::Key_Up : isMirrored() ? Qt::Key_Right : Qt::Key_Left;
    if (event->key() == forwards || event->key() == backwards)
        step(event->key() == forwards);
    else
        event->ignore();
}

#include "moc_SnappingScroller.cpp"
