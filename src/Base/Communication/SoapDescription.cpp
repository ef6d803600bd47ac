/*
 * Reads the operations of a WSDL into a table and writes calls from it. load follows the chain
 * from port through binding, portType and message to the schema element, then keeps plain Qt
 * values, so the parsed document can go once it returns. envelope looks the operation up in that
 * table, and write walks the tree of elements and the values side by side. The tree, not the
 * caller, decides names, namespaces and the order of fields, so envelope and action depend on an
 * earlier successful load.
 */
#include "SoapDescription.h"

#include "Xml.h"

#include <string_view>

using namespace Qt::StringLiterals;
using namespace std::string_view_literals;

namespace {

constexpr const char *EnvelopeNamespace = "http://schemas.xmlsoap.org/soap/envelope/";

// The prefixes of a description are its author's choice; the structure tells elements of one local name
// apart.
std::string_view localName(std::string_view name)
{
    // Without a colon find gives npos, and npos + 1 wraps round to 0, so the whole name comes
    // back: "xs:element" and "element" both give "element".
    return name.substr(name.find(':') + 1);
}

pugi::xml_node child(const pugi::xml_node &parent, std::string_view name)
{
    // Looks at direct children only. Nothing found gives an empty node, and a search in an empty
    // node gives an empty one again, so load can chain lookups and test just the result.
    return parent.find_child([name](const pugi::xml_node &node) { return localName(node.name()) == name; });
}

pugi::xml_node named(const pugi::xml_node &parent, std::string_view element, std::string_view name)
{
    // References carry a prefix and declarations do not: "tns:Login" has to find name="Login". The
    // prefix is dropped, not resolved, so namespaces play no part in the match.
    return parent.find_child([element, name](const pugi::xml_node &node) {
        return localName(node.name()) == element && node.attribute("name").value() == localName(name);
    });
}

/// A schema element or complex type, wherever among the schemas it stands.
pugi::xml_node schemaNode(const pugi::xml_node &types, std::string_view element, std::string_view name)
{
    // The first match in document order wins.
    for (const pugi::xml_node &schema : types.children()) {
        if (const pugi::xml_node found = named(schema, element, name))
            return found;
    }
    return {};
}

pugi::xml_node schemaOf(pugi::xml_node node)
{
    // The parent of the topmost node is empty, so the climb ends with an empty node when no schema
    // is above.
    while (node && localName(node.name()) != "schema")
        node = node.parent();
    return node;
}

/// The namespace that the prefix of the element stands for.
std::string_view namespaceOf(const pugi::xml_node &element)
{
    const std::string name = element.name();
    const size_t colon = name.find(':');
    // For "soap:address" this looks for "xmlns:soap", for a name without a prefix for "xmlns". The
    // nearest declaration on the way up wins, as XML scoping demands. The returned view points
    // into the document and must not outlive it.
    const std::string declaration = colon == name.npos ? "xmlns" : "xmlns:" + name.substr(0, colon);
    for (pugi::xml_node node = element; node; node = node.parent()) {
        if (const pugi::xml_attribute found = node.attribute(declaration.c_str()))
            return found.value();
    }
    return {};
}

} // namespace

bool SoapDescription::load(const QByteArray &bytes, const QUrl &origin)
{
    // Operations of an earlier description must not mix with the new ones, nor remain when the
    // bytes cannot be parsed.
    m_operations.clear();
    pugi::xml_document document;
    if (!Xml::parse(document, bytes))
        return false;
    const pugi::xml_node definitions = document.document_element();
    const pugi::xml_node types = child(definitions, "types");

    // Records may nest; no service of the app nests them deeper than this.
    constexpr int MostLevels = 5;
    // Builds the tree of one element. A lambda cannot name itself, so it receives itself as self
    // for the recursion.
    const auto readElement = [&types](const auto &self, pugi::xml_node node, int level) -> Element {
        // Has to be read before a ref is followed: how often an element occurs is said where it is
        // used, not where it is declared. A text that is no number counts as 0 and so as not
        // repeated.
        const QString most = Xml::text(node, "maxOccurs");
        const bool isRepeated = most == "unbounded"_L1 || most.toInt() > 1;
        if (const pugi::xml_attribute reference = node.attribute("ref"))
            node = schemaNode(types, "element", reference.value());
        const pugi::xml_node schema = schemaOf(node);
        // Elements directly under the schema carry its target namespace in any case; those
        // declared inside a type do so only if the schema asks for it.
        const bool qualified =
            node.parent() == schema || schema.attribute("elementFormDefault").value() == "qualified"sv;
        Element element{Xml::text(node, "name"),
                        qualified ? Xml::text(schema, "targetNamespace") : u""_s,
                        {},
                        isRepeated,
                        false};
        pugi::xml_node type = child(node, "complexType");
        // The type stands either inside the element or elsewhere under a name. A simple type such
        // as xs:string finds no complexType, which leaves the element without children, to be
        // written as text.
        if (!type)
            type = schemaNode(types, "complexType", node.attribute("type").value());
        const pugi::xml_node fields = child(type, "sequence");
        element.isDocument = bool(child(fields, "any"));
        // The input is level 0, so elements at level 5 still appear but without children. The
        // limit also ends the recursion for a type that contains itself.
        if (level < MostLevels && !element.isDocument) {
            for (const pugi::xml_node &field : fields.children())
                element.children.push_back(self(self, field, level + 1));
        }
        return element;
    };

    for (const pugi::xml_node &port : child(definitions, "service").children()) {
        const pugi::xml_node address = child(port, "address");
        // The same operations may be there in other protocols too.
        if (namespaceOf(address) != "http://schemas.xmlsoap.org/wsdl/soap/")
            continue;
        // binding and type are references with a prefix, which named strips before it compares.
        const pugi::xml_node binding = named(definitions, "binding", port.attribute("binding").value());
        m_address = QUrl(Xml::text(address, "location"));
        // A service behind a gate that encrypts for it does not know how it is reached.
        if (origin.scheme() == "https"_L1 && m_address.scheme() == "http"_L1 &&
            m_address.host() == origin.host()) {
            // The port has to change along with the scheme: a location on plain http with port
            // 8080 becomes https without a port when the origin names none, since port() is then
            // -1 and setPort(-1) removes it.
            m_address.setScheme(origin.scheme());
            m_address.setPort(origin.port());
        }
        const pugi::xml_node portType = named(definitions, "portType", binding.attribute("type").value());
        for (const pugi::xml_node &operation : binding.children()) {
            if (localName(operation.name()) != "operation")
                continue;
            const char *name = operation.attribute("name").value();
            // The binding holds the action, but the input is described by the operation of the
            // same name in the portType.
            const pugi::xml_node input = child(named(portType, "operation", name), "input");
            const pugi::xml_node message = named(definitions, "message", input.attribute("message").value());
            const pugi::xml_node element =
                schemaNode(types, "element", child(message, "part").attribute("element").value());
            // A message part that names a type instead of an element ends here, so its operation
            // is left out of the table.
            if (!element)
                continue;
            m_operations.insert(QString::fromUtf8(name),
                                {child(operation, "operation").attribute("soapAction").value(),
                                 readElement(readElement, element, 0)});
        }
        // The first port with a SOAP 1.1 address decides; later ones are not looked at.
        break;
    }
    // An address alone would look like a description that is loaded.
    if (m_operations.isEmpty())
        m_address.clear();
    return m_address.isValid();
}

QByteArray SoapDescription::envelope(const QString &operation, const QVariantList &arguments) const
{
    pugi::xml_document document;
    pugi::xml_node envelope = document.append_child("soap:Envelope");
    envelope.append_attribute("xmlns:soap") = EnvelopeNamespace;
    // The arguments reach write as one list, so they become the fields of this element by
    // position.
    const Element input = m_operations.value(operation).input;
    write(envelope.append_child("soap:Body"), input, arguments);
    return Xml::toBytes(document);
}

void SoapDescription::write(pugi::xml_node parent, const Element &element, const QVariant &value)
{
    // One element is written for each item, and none for an empty list. The copy is marked as not
    // repeated, or an item that is itself a list would be spread out again.
    if (element.isRepeated && value.typeId() == QMetaType::QVariantList) {
        Element single = element;
        single.isRepeated = false;
        for (const QVariant &item : value.toList())
            write(parent, single, item);
        return;
    }
    pugi::xml_node node = parent.append_child(element.name.toUtf8().constData());
    // The element name has no prefix, so its namespace is declared as the default one on the
    // element itself.
    Xml::setAttribute(node, "xmlns", element.nameSpace);
    switch (value.typeId()) {
    case QMetaType::QVariantList: {
        const QVariantList list = value.toList();
        // A record with a single repeated field is a mere wrapper of a list, so the whole list
        // goes to that field: [a, b] gives two elements inside the wrapper. By position only a
        // would be written.
        if (element.children.size() == 1 && element.children.front().isRepeated) {
            write(node, element.children.front(), list);
            break;
        }
        // Stops at the shorter of the two: missing last values leave their elements out, and
        // surplus values are dropped.
        for (qsizetype i = 0; i < list.size() && size_t(i) < element.children.size(); ++i)
            write(node, element.children[size_t(i)], list[i]);
        break;
    }
    case QMetaType::QVariantMap: {
        const QVariantMap fields = value.toMap();
        // Goes by the description, since a QVariantMap is sorted by key and would bring the fields
        // into the wrong order. Fields that the map lacks are left out, and keys that the
        // description lacks are ignored.
        for (const Element &field : element.children) {
            if (fields.contains(field.name))
                write(node, field, fields.value(field.name));
        }
        break;
    }
    default:
        // append_copy clones the tree, so the parsed document may end with this statement. A text
        // that does not parse is written as plain text.
        if (pugi::xml_document document;
            element.isDocument && Xml::parse(document, value.toString().toUtf8()))
            // The names of the document belong to no namespace.
            Xml::setAttribute(node.append_copy(document.document_element()), "xmlns", u""_s);
        else
            node.text().set(value.toString().toUtf8().constData());
    }
}
