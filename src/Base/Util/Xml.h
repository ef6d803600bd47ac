#pragma once

#include <QDateTime>
#include <QList>
#include <QString>

#include <pugixml.hpp>

#include <limits>
#include <memory>

/// Reads and writes the service's XML. Absent, empty and malformed values differ: an absent text is null.
namespace Xml {

/// Parses a document; false when the bytes are no whole, well-formed document, or one that is nested deeper
/// than any real one. After a failure the document is empty.
bool parse(pugi::xml_document &document, const QByteArray &bytes);

/// As above, for a document whose elements outlive the call that hands them on: who keeps one shares the
/// document. Null where parse() is false.
std::shared_ptr<pugi::xml_document> parseShared(QByteArray bytes);

/// An element that stays readable for as long as this is held.
struct KeptElement
{
    std::shared_ptr<const pugi::xml_document> document;
    pugi::xml_node node;
};

/// Keeps the element: together with its document where that is a shared one, else as a copy.
KeptElement keep(const pugi::xml_node &element);

/// The children that are elements, in document order: an element with nothing but white space in it has none.
class Elements
{
public:
    class Iterator
    {
    public:
        explicit Iterator(pugi::xml_node node) : m_node(node) { skipTexts(); }
        pugi::xml_node operator*() const { return m_node; }
        Iterator &operator++()
        {
            m_node = m_node.next_sibling();
            skipTexts();
            return *this;
        }
        bool operator==(const Iterator &other) const { return m_node == other.m_node; }

    private:
        void skipTexts()
        {
            while (m_node && m_node.type() != pugi::node_element)
                m_node = m_node.next_sibling();
        }
        pugi::xml_node m_node;
    };

    explicit Elements(pugi::xml_node parent) : m_parent(parent) {}
    Iterator begin() const { return Iterator(m_parent.first_child()); }
    Iterator end() const { return Iterator(pugi::xml_node()); }
    bool isEmpty() const { return begin() == end(); }

private:
    pugi::xml_node m_parent;
};

/// The element as compact text, without a declaration.
QByteArray toBytes(const pugi::xml_node &node);
QString toString(const pugi::xml_node &node);

/// The element's name without its prefix, which each service chooses for itself.
QString localName(const pugi::xml_node &node);

/// The attribute's text; null when it is absent.
QString text(const pugi::xml_node &node, const char *attribute);

/// The attribute as a number: NaN when it is no number, 0 when it is empty.
double number(const pugi::xml_node &node, const char *attribute,
              double absent = std::numeric_limits<double>::quiet_NaN());

/// The attribute as a whole number; 0 when it is absent, empty or no number. Decimal texts beyond the signed
/// range, as licence-class masks are written, wrap into it.
int integer(const pugi::xml_node &node, const char *attribute);

/// The attribute as a number of things; 0 when it is absent, empty or no number. A damaged one must not
/// become a list or a loop of that length, nor a sum that overflows: beyond the range it is the end of the
/// range.
int count(const pugi::xml_node &node, const char *attribute, int maximum = 1'000'000);

/// The attribute as the id of a question, a topic or the like; 0 when it is absent, empty or no number. Ids
/// may need more than 32 bits and never wrap.
qint64 id(const pugi::xml_node &node, const char *attribute);

/// Whole numbers with ";" between them; none when the attribute is absent or empty.
QList<int> integers(const pugi::xml_node &node, const char *attribute);
QList<qint64> ids(const pugi::xml_node &node, const char *attribute);

/// True for "True", "true" and "1" only.
bool flag(const pugi::xml_node &node, const char *attribute);

/// The date of "DD.MM.YYYY HH:MM"; no date when the attribute is absent or reads otherwise.
QDateTime date(const pugi::xml_node &node, const char *attribute);

/// The text inside the element itself.
QString content(const pugi::xml_node &node);

void setAttribute(pugi::xml_node node, const char *attribute, const QString &value);

/// Writes the date as date() reads it. No date leaves the attribute out.
void setDate(pugi::xml_node node, const char *attribute, const QDateTime &date);

/// Writes the number in its shortest decimal form. NaN leaves the attribute out.
void setNumber(pugi::xml_node node, const char *attribute, double value);

} // namespace Xml
