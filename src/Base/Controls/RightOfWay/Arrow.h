#pragma once

#include "SWFSymbol.h"

#include <pugixml.hpp>

/// Shows which way a vehicle is about to take. Its picture covers the whole crossroad.
class Arrow : public SWFSymbol
{
    Q_OBJECT

public:
    Arrow(const QString &crossroadType, const pugi::xml_node &vehicle, QQuickItem *layer);

    int order() const { return m_order; }

private:
    int m_order;
};
