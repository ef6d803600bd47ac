/*
 * Generates the WSDL and the answer envelopes of a document-style SOAP service from the operations
 * and entries given to the constructor. Description and answers derive their namespaces from the
 * same m_namespace, with the records in the one that ends in "-records", so a change to one side
 * has to be made on the other. A caller finds the arguments of an incoming call with request() and
 * passes its results to answer().
 */
#include "SoapService.h"

#include "SoapMessage.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

static const QString Description = uR"(<?xml version="1.0" encoding="utf-8"?>
<definitions xmlns="http://schemas.xmlsoap.org/wsdl/" xmlns:soap="http://schemas.xmlsoap.org/wsdl/soap/"
    xmlns:xs="http://www.w3.org/2001/XMLSchema" xmlns:t="%2" xmlns:r="%2-records" targetNamespace="%2">
  <types>
    <xs:schema elementFormDefault="qualified" targetNamespace="%2">%3</xs:schema>
    <xs:schema elementFormDefault="qualified" targetNamespace="%2-records">%4</xs:schema>
  </types>
  %5
  <portType name="Operations">%6</portType>
  <binding name="Basic" type="t:Operations">%7</binding>
  <service name="Service"><port name="Basic" binding="t:Basic"><soap:address location="%1"/></port></service>
</definitions>
)"_s;

// The name alone decides: a field listed in m_entries is a list in whichever record it occurs.
// Others get no type, which XML Schema reads as any content.
QString SoapService::describe(const QString &field) const
{
    for (const Entry &entry : m_entries) {
        if (entry.field == field)
            return uR"(<xs:element minOccurs="0" name="%1" type="r:ArrayOf%2"/>)"_s.arg(field, entry.name);
    }
    return uR"(<xs:element minOccurs="0" name="%1"/>)"_s.arg(field);
}

QByteArray SoapService::description(const QString &address) const
{
    QString elements;
    QString records;
    QString messages;
    QString operations;
    QString actions;
    const auto addRecord = [&](const QString &name, const QStringList &fields) {
        records += uR"(<xs:complexType name="%1"><xs:sequence>)"_s.arg(name);
        for (const QString &field : fields)
            records += describe(field);
        records += u"</xs:sequence></xs:complexType>"_s;
    };
    // An operation "Find" becomes the element t:Find, the record r:FindRequest, the message FindIn
    // and an action that ends in "/Find". These names refer to one another, so they must change
    // together.
    for (const auto &[name, fields] : m_operations) {
        elements +=
            uR"(<xs:element name="%1"><xs:complexType><xs:sequence><xs:element minOccurs="0" )"
            uR"(name="request" type="r:%1Request"/></xs:sequence></xs:complexType></xs:element>)"_s.arg(name);
        addRecord(name + u"Request"_s, fields);
        messages += uR"(<message name="%1In"><part name="parameters" element="t:%1"/></message>)"_s.arg(name);
        operations += uR"(<operation name="%1"><input message="t:%1In"/></operation>)"_s.arg(name);
        actions +=
            uR"(<operation name="%1"><soap:operation soapAction="%2/%1" style="document"/></operation>)"_s
                .arg(name, m_namespace);
    }
    // The wrapper's name has to match the type that describe() gives to the list field.
    for (const auto &[field, name, fields] : m_entries) {
        addRecord(name, fields);
        records +=
            uR"(<xs:complexType name="ArrayOf%1"><xs:sequence><xs:element minOccurs="0" )"
            uR"(maxOccurs="unbounded" name="%1" type="r:%1"/></xs:sequence></xs:complexType>)"_s.arg(name);
    }
    // One call with all the texts replaces the markers in a single pass, so a percent sign inside
    // an inserted text is left alone.
    return Description.arg(address, m_namespace, elements, records, messages, operations, actions).toUtf8();
}

pugi::xml_node SoapService::request(const pugi::xml_document &envelope, QByteArrayView operation)
{
    using SoapMessage::child;
    return child(child(child(envelope.document_element(), "Body"), operation), "request");
}

QByteArray SoapService::answer(const QString &operation,
                               const QList<std::pair<QString, QString>> &fields) const
{
    return SoapMessage::envelope([&](pugi::xml_node body) {
        pugi::xml_node response = body.append_child((operation + u"Response"_s).toUtf8().constData());
        Xml::setAttribute(response, "xmlns", m_namespace);
        pugi::xml_node result = response.append_child((operation + u"Result"_s).toUtf8().constData());
        // The prefix is declared here for the fields below, which belong to the namespace of the
        // records.
        Xml::setAttribute(result, "xmlns:a", m_namespace + u"-records"_s);
        for (const auto &[name, value] : fields) {
            // An empty text that is not null still gets its element.
            if (!value.isNull())
                result.append_child(("a:" + name.toUtf8()).constData())
                    .text()
                    .set(value.toUtf8().constData());
        }
    });
}
