#include "Data.h"

#include "Xml.h"

#include <QFile>

using namespace Qt::StringLiterals;

pugi::xml_node Data::crossroads()
{
    static const auto document = [] {
        QFile file(u":/situations.xml"_s);
        file.open(QIODevice::ReadOnly);
        return Xml::parseShared(file.readAll());
    }();
    return document->child("CrossroadList");
}

int Data::size()
{
    const auto elements = crossroads().children("Crossroad");
    return int(std::distance(elements.begin(), elements.end()));
}
