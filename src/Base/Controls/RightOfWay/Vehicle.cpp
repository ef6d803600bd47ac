#include "Vehicle.h"

#include "ElapsedClock.h"
#include "FrameClock.h"
#include "GetText.h"
#include "Texts.h"
#include "TouchButton.h"
#include "Xml.h"

#include <QCursor>

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

/// Fast enough not to bore, slow enough to see who goes where.
constexpr double StepsPerSecond = 24;

/// The smallest vehicles are smaller than a fingertip.
constexpr double TapMargin = 8;

} // namespace

Vehicle::Vehicle(const QString &crossroadType, const pugi::xml_node &vehicle, QQuickItem *layer)
    : m_crossroadType(crossroadType),
      m_type(Xml::text(vehicle, "type")),
      m_position(Xml::text(vehicle, "position")),
      m_direction(Xml::text(vehicle, "direction")),
      m_order(Xml::integer(vehicle, "order")),
      m_button(new TouchButton)
{
    if (m_crossroadType != "normal"_L1 && m_crossroadType != "cycle"_L1)
        throw std::logic_error("Crossroad type not implemented!");
    setUpEntry();
    m_button->setSkinClass(u"VehicleButtonSkin"_s);
    updateName();
    connect(&Texts::instance(), &Texts::changed, this, &Vehicle::updateName);
    m_button->setCursor(Qt::PointingHandCursor);
    m_button->setPosition({-TapMargin, -TapMargin});
    m_button->setSize(size() + QSizeF(2 * TapMargin, 2 * TapMargin));
    connect(m_button, &TouchButton::clicked, this, &Vehicle::clicked);
    m_button->setParent(this);
    m_button->setParentItem(this);
    setParent(layer);
    setParentItem(layer);
}

void Vehicle::run()
{
    if (m_button->hasKeyboardFocus())
        m_button->nextItemInFocusChain()->forceActiveFocus(Qt::TabFocusReason);
    // Its margin would reach back into the picture when the vehicle has left.
    m_button->setShown(false);
    m_lastFrame = ElapsedClock::now();
    connect(&FrameClock::instance(), &FrameClock::frame, this, &Vehicle::onFrame);
}

void Vehicle::updateName()
{
    m_button->setAccessibleName(getText(u"RightOfWay.Vehicle."_s + m_type));
}

void Vehicle::setUpEntry()
{
    const bool isCycle = m_crossroadType == "cycle"_L1;
    Place start;
    if (m_position == "left"_L1 && !isCycle) {
        turn(u"toright"_s);
        start = {105 - sizeAt(1).width(), 200 - sizeAt(1).height(), 1};
    } else if (m_position == "right"_L1) {
        turn(u"toleft"_s);
        start = {355, 150 - sizeAt(0.8).height(), 0.8};
    } else if (m_position == "top"_L1) {
        turn(u"tobottom"_s);
        start = {isCycle ? 80.0 : 155.0, 95 - sizeAt(0.7).height(), 0.7};
    } else if (m_position == "bottom"_L1) {
        turn(u"totop"_s);
        start = {(isCycle ? 255 : 355) - sizeAt(1.2).width(), 220, 1.2};
    } else if (m_position == "bottom2"_L1 && isCycle) {
        turn(u"totop"_s);
        start = {365 - sizeAt(1).width() / 2, 220, 1};
    } else {
        throw std::logic_error("Position not implemented!");
    }

    const double width = sizeAt(start.scale).width();
    Place target = start;
    if (m_position == "left"_L1 || m_position == "right"_L1) {
        if (isCycle && m_direction != "tobottom"_L1)
            throw std::logic_error("Crossroad type 'cycle' supports only right to bottom animation!");
        const double middle = m_direction == "tobottom"_L1 ? 185 : m_direction == "totop"_L1 ? 295 : 240;
        target.x = isCycle ? 75 : middle - width / 2;
        return setRoute(start, target, std::abs(target.x - start.x) / 20);
    }
    double lowerEdge = 175;
    target.scale = 0.9;
    if (m_direction == "toright"_L1) {
        lowerEdge = isCycle ? 190 : 200;
        target.scale = 1;
    } else if (m_direction == "toleft"_L1 && !isCycle) {
        lowerEdge = 150;
        target.scale = 0.8;
    }
    const QSizeF targetSize = sizeAt(target.scale);
    target.y = lowerEdge - targetSize.height();
    if (m_position == "bottom2"_L1)
        target.x = 320;
    else if (m_position == "top"_L1)
        target.x = start.x + width - targetSize.width();
    else if (!isCycle)
        target.x = start.x - 17 + (width - targetSize.width()) / 2;
    setRoute(start, target, std::abs(target.y - start.y) / 10);
}

void Vehicle::setUpExit()
{
    const bool isCycle = m_crossroadType == "cycle"_L1;
    const double width = sizeAt(m_target.scale).width();
    Place start{x(), y(), 0.9};
    turn(m_direction == "totop2"_L1 ? u"totop"_s : m_direction);

    if (m_direction == "toleft"_L1 && !isCycle) {
        const QSizeF size = sizeAt(0.8);
        start = {start.x + width - size.width(), 150 - size.height(), 0.8};
        return setRoute(start, {-size.width(), start.y, 0.8}, std::abs(size.width() + start.x) / 20);
    }
    if (m_direction == "toright"_L1) {
        start = {start.x, (isCycle ? 190 : 200) - sizeAt(1).height(), 1};
        return setRoute(start, {480, start.y, 1}, std::abs(480 - start.x) / 20);
    }

    if (m_position == "left"_L1 || m_position == "right"_L1) {
        start.scale = m_position == "left"_L1 ? 1 : 0.8;
        const QSizeF size = sizeAt(start.scale);
        start.y = (m_position == "left"_L1 ? 200 : 150) - size.height();
        if (!isCycle)
            start.x += (width - size.width()) / 2;
    }
    if (m_direction == "tobottom"_L1)
        return setRoute(start, {isCycle ? 35.0 : 90.0, 380, 1.5}, std::abs(380 - start.y) / 12);
    Place target;
    if (m_direction == "totop"_L1)
        target = {(isCycle ? 200 : 290) - sizeAt(0.6).width() / 2, -sizeAt(0.6).height(), 0.6};
    else if (m_direction == "totop2"_L1 && isCycle)
        target = {270, -sizeAt(0.8).height(), 0.8};
    else
        throw std::logic_error("Position not implemented!");
    setRoute(start, target, std::abs(target.y - start.y) / 8);
}

void Vehicle::turn(const QString &heading)
{
    setSource(m_type + u'_' + heading);
    m_naturalSize = Symbol::find(source()).picture.size();
}

void Vehicle::setRoute(const Place &start, const Place &target, double stepCount)
{
    m_start = start;
    m_target = target;
    m_stepCount = stepCount;
    m_steps = 0;
    showAt(0);
}

void Vehicle::showAt(double steps)
{
    const double share = steps / m_stepCount;
    setPosition({std::lerp(m_start.x, m_target.x, share), std::lerp(m_start.y, m_target.y, share)});
    // A size of its own, not a scale, keeps the picture sharp.
    setSize(sizeAt(std::lerp(m_start.scale, m_target.scale, share)));
    // What is nearer covers what is further away.
    setZ(y() + height());
}

void Vehicle::onFrame()
{
    const auto now = ElapsedClock::now();
    m_steps += StepsPerSecond * std::chrono::duration<double>(now - m_lastFrame).count();
    m_lastFrame = now;
    const double last = std::ceil(m_stepCount);
    showAt(std::min(m_steps, last));
    if (m_steps < last)
        return;
    if (m_leaves) {
        disconnect(&FrameClock::instance(), nullptr, this, nullptr);
        emit animationFinished();
        return;
    }
    m_leaves = true;
    setUpExit();
}

#include "moc_Vehicle.cpp"
