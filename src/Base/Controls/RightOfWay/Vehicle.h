#pragma once

#include "SWFSymbol.h"

#include <pugixml.hpp>

#include <chrono>

class TouchButton;

/// A road user that waits at a crossroad. Once it may drive, it goes to the middle of the crossroad, turns
/// there, and leaves the picture.
class Vehicle : public SWFSymbol
{
    Q_OBJECT

public:
    Vehicle(const QString &crossroadType, const pugi::xml_node &vehicle, QQuickItem *layer);

    int order() const { return m_order; }

    void run();

signals:
    void clicked();
    void animationFinished();

private:
    /// Where the vehicle is, and how large: what is further away is smaller.
    struct Place
    {
        double x = 0;
        double y = 0;
        double scale = 1;
    };

    void updateName();
    void setUpEntry();
    void setUpExit();
    /// From now on the vehicle heads there; its picture has a size at each scale.
    void turn(const QString &heading);
    QSizeF sizeAt(double scale) const { return m_naturalSize * scale; }
    void setRoute(const Place &start, const Place &target, double stepCount);
    void showAt(double steps);
    void onFrame();

    QString m_crossroadType;
    QString m_type;
    QString m_position;
    QString m_direction;
    int m_order;
    TouchButton *m_button;

    QSizeF m_naturalSize;
    Place m_start;
    Place m_target;
    /// How many steps it is to the target; the last one may lead beyond it.
    double m_stepCount = 0;
    double m_steps = 0;
    bool m_leaves = false;
    std::chrono::milliseconds m_lastFrame{};
};
