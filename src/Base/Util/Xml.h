#pragma once

#include <QDateTime>
#include <QString>

#include <pugixml.hpp>

/// Reads and writes the service's XML. Absent, empty and malformed values differ: an absent text is null.
namespace Xml {

/// Parses a document; false when the bytes are no whole, well-formed document. After a failure the document
/// is empty.
bool parse(pugi::xml_document &document, const QByteArray &bytes);

/// The element as compact text, without a declaration.
QByteArray toBytes(const pugi::xml_node &node);
QString toString(const pugi::xml_node &node);

/// The attribute's text; null when it is absent.
QString text(const pugi::xml_node &node, const char *attribute);

/// The attribute as a number: NaN when it is absent or no number, 0 when it is empty.
double number(const pugi::xml_node &node, const char *attribute);

/// The attribute as a whole number; 0 when it is absent, empty or no number. Decimal texts beyond the signed
/// range, as licence-class masks are written, wrap into it.
int integer(const pugi::xml_node &node, const char *attribute);

/// True for "True", "true" and "1" only.
bool flag(const pugi::xml_node &node, const char *attribute);

/// The date of "DD.MM.YYYY HH:MM"; no date when the attribute is absent or reads otherwise.
QDateTime date(const pugi::xml_node &node, const char *attribute);

/// The text inside the element itself.
QString content(const pugi::xml_node &node);

void setAttribute(pugi::xml_node node, const char *attribute, const QString &value);

} // namespace Xml
