#include "FailsafeSkinnablePopUpContainer.h"

#include "FrameClock.h"
#include "Log4Flex.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {
constexpr int FRAMES_BETWEEN_CHANGES = 10;
}

FailsafeSkinnablePopUpContainer::FailsafeSkinnablePopUpContainer(QQuickItem *parent)
    : SkinnedComponent(parent)
{
    setFlag(ItemIsFocusScope);
    // It has the focus while none of its controls does.
    setFocusSkin(u"EmptyFocusSkin"_s);
}

void FailsafeSkinnablePopUpContainer::open(QQuickItem *owner)
{
    m_owner = owner;
    request(true);
}

bool FailsafeSkinnablePopUpContainer::close()
{
    request(false);
    return true;
}

void FailsafeSkinnablePopUpContainer::request(bool open)
{
    if (m_requestedOpen == open)
        return;
    m_requestedOpen = open;
    if (m_open == open || m_framesToNextChange == 0)
        change();
    else
        Log4Flex::debug(open ? "Delay popup open!" : "Delay popup close!");
}

void FailsafeSkinnablePopUpContainer::change()
{
    m_framesToNextChange = FRAMES_BETWEEN_CHANGES;
    connect(&FrameClock::instance(), &FrameClock::frame, this, &FailsafeSkinnablePopUpContainer::onFrame,
            Qt::UniqueConnection);
    if (m_open == m_requestedOpen)
        return;
    m_open = m_requestedOpen;
    QQuickItem::setEnabled(m_open);
    invalidateSkinState();
    if (m_open) {
        setParentItem(m_owner);
        setShown(true);
        takePress();
        emit opened();
    } else {
        emit closed();
    }
}

void FailsafeSkinnablePopUpContainer::onFrame()
{
    if (--m_framesToNextChange > 0)
        return;
    disconnect(&FrameClock::instance(), nullptr, this, nullptr);
    if (!m_open) {
        setShown(false);
        emit hidden();
    }
    if (m_open != m_requestedOpen) {
        Log4Flex::debug(m_requestedOpen ? "Execute delayed popup open!" : "Execute delayed popup close!");
        change();
    }
}

QString FailsafeSkinnablePopUpContainer::currentSkinState() const
{
    if (m_open)
        return isEnabled() ? u"normal"_s : u"disabled"_s;
    return isEnabled() ? u"closed"_s : u"disabledAndClosed"_s;
}

void FailsafeSkinnablePopUpContainer::mousePressEvent(QMouseEvent *event)
{
    SkinnedComponent::mousePressEvent(event);
    // Else it would count as a press beside the pop-up.
    event->accept();
}

#include "moc_FailsafeSkinnablePopUpContainer.cpp"
