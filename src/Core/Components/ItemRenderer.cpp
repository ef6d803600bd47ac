#include "ItemRenderer.h"

#include "DataGroup.h"

using namespace Qt::StringLiterals;

ItemRenderer::ItemRenderer(QQuickItem *parent) : PushButton(parent) {}

void ItemRenderer::setData(const QVariant &data)
{
    if (m_data == data)
        return;
    m_data = data;
    // Who holds the row meant the item that was there.
    mouseUngrabEvent();
    renewData();
}

void ItemRenderer::renewData()
{
    onDataChange();
    emit dataChanged();
    // A row that is given another item must not show the state of the last one for a frame.
    applySkinState();
    updateAccessible();
}

void ItemRenderer::setItemIndex(int index)
{
    if (m_itemIndex == index)
        return;
    m_itemIndex = index;
    emit itemIndexChanged();
}

void ItemRenderer::setSelected(bool selected)
{
    if (m_selected == selected)
        return;
    m_selected = selected;
    invalidateSkinState();
    updateAccessible();
    if (auto *list = qobject_cast<DataGroup *>(parentItem()))
        list->updateTabStop();
    emit selectedChanged();
}

void ItemRenderer::updateInteractive()
{
    setAcceptedMouseButtons(m_interactive ? Qt::LeftButton : Qt::NoButton);
    setAcceptHoverEvents(m_interactive);
    setAcceptTouchEvents(m_interactive);
    setActiveFocusOnTab(m_interactive);
}

void ItemRenderer::tellChange()
{
    bubble(u"change"_s, QVariant::fromValue(IndexChange{.newIndex = m_itemIndex}));
}

QString ItemRenderer::currentSkinState() const
{
    // In the skin's states the first that fits; the shorter name tells less.
    QStringList states;
    if (m_dragging)
        states += u"dragging"_s;
    if (!isEnabled())
        states += u"disabled"_s;
    if (isDown())
        states += selected() ? QStringList{u"downAndSelected"_s, u"down"_s} : QStringList{u"down"_s};
    if (selected()) {
        if (isHovered())
            states += u"hoveredAndSelected"_s;
        states += {u"selected"_s, u"normalAndSelected"_s};
    }
    if (isHovered())
        states += u"hovered"_s;
    states += u"normal"_s;
    for (const QString &state : std::as_const(states)) {
        if (skin()->hasState(state))
            return state;
    }
    return {};
}

QAccessible::Role ItemRenderer::accessibleRole() const
{
    return QAccessible::ListItem;
}

void ItemRenderer::describe(QObject &accessible) const
{
    PushButton::describe(accessible);
    accessible.setProperty("selectable", true);
    accessible.setProperty("selected", selected());
}

void ItemRenderer::focusInEvent(QFocusEvent *event)
{
    PushButton::focusInEvent(event);
    if (auto *list = qobject_cast<DataGroup *>(parentItem()))
        list->updateTabStop();
}

#include "moc_ItemRenderer.cpp"
