#include "Arrow.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

Arrow::Arrow(const QString &crossroadType, const pugi::xml_node &vehicle, QQuickItem *layer)
    : m_order(Xml::integer(vehicle, "order"))
{
    const QStringList name{crossroadType, Xml::text(vehicle, "position"), Xml::text(vehicle, "direction")};
    setSource(name.join(u'_'));
    setSize({implicitWidth(), implicitHeight()});
    setParent(layer);
    setParentItem(layer);
}

#include "moc_Arrow.cpp"
