#pragma once

#include <QHash>
#include <QUrl>
#include <QVariant>

#include <pugixml.hpp>

#include <vector>

/// What a SOAP service calls things: read from its description (WSDL 1.1, document style), so that no name of
/// the wire stands in the app.
class SoapDescription
{
public:
    /// False when the bytes, which came from there, are no usable description.
    bool load(const QByteArray &bytes, const QUrl &origin);

    /// Where the calls go.
    QUrl address() const { return m_address; }

    bool hasOperation(const QString &name) const { return m_operations.contains(name); }
    QByteArray action(const QString &operation) const { return m_operations.value(operation).action; }

    /// The envelope of a call. Arguments stand in the order of the description; one is a text, or a map of
    /// the fields of a record; a field may hold a list of records.
    QByteArray envelope(const QString &operation, const QVariantList &arguments) const;

private:
    struct Element
    {
        QString name;
        QString nameSpace;
        std::vector<Element> children;
        /// There may be any number of them.
        bool isRepeated = false;
        /// It holds a document, where others hold its text.
        bool isDocument = false;
    };
    struct Operation
    {
        QByteArray action;
        Element input;
    };

    static void write(pugi::xml_node parent, const Element &element, const QVariant &value);

    QUrl m_address;
    QHash<QString, Operation> m_operations;
};
