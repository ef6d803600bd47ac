#pragma once

#include "Xml.h"

/// How the driving school's management system words its data.
namespace SchoolXml {

/// It knows no other word for true.
inline bool flag(const pugi::xml_node &node, const char *attribute)
{
    return Xml::text(node, attribute) == QLatin1String("True");
}

/// Its answers tell by themselves whether they are any.
inline bool isSuccess(const pugi::xml_node &answer)
{
    return Xml::text(answer, "Result") == QLatin1String("Success");
}

} // namespace SchoolXml
