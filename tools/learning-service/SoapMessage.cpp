/*
 * Reads and writes the SOAP envelopes of the learning service and describes its single operation,
 * Request. A payload can travel in two ways, as an XML element inside the message or as text that
 * contains XML; reading accepts both, while the caller chooses the one for an answer. Answers and
 * faults are built through the same envelope function, which the caller fills by a callback.
 * Elements are found by their local names, so the prefixes of a sender do not matter.
 */
#include "SoapMessage.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

pugi::xml_node SoapMessage::child(const pugi::xml_node &parent, QByteArrayView name)
{
    return parent.find_child([name](const pugi::xml_node &node) {
        const QByteArrayView full(node.name());
        // For "soap:Body" the colon is at 4 and the name begins at 5. Without a colon the index is
        // -1, so the slice begins at 0 and keeps the whole name.
        return full.sliced(full.indexOf(':') + 1) == name;
    });
}

QByteArray SoapMessage::envelope(const std::function<void(pugi::xml_node)> &writeBody)
{
    pugi::xml_document document;
    pugi::xml_node envelope = document.append_child("soap:Envelope");
    Xml::setAttribute(envelope, "xmlns:soap", u"http://schemas.xmlsoap.org/soap/envelope/"_s);
    // The body belongs to the local document, so the callback must write at once and not keep the
    // node.
    writeBody(envelope.append_child("soap:Body"));
    return "<?xml version=\"1.0\" encoding=\"utf-8\"?>" + Xml::toBytes(envelope);
}

QByteArray SoapMessage::description(const QString &address, bool hasDocuments)
{
    // The second placeholder stands where an element's tag is still open, so its value has to
    // close the tag. It is used for the request and for the result alike.
    const QString text = uR"(<?xml version="1.0" encoding="utf-8"?>
<wsdl:definitions xmlns:wsdl="http://schemas.xmlsoap.org/wsdl/" xmlns:soap="http://schemas.xmlsoap.org/wsdl/soap/"
    xmlns:s="http://www.w3.org/2001/XMLSchema" xmlns:tns="urn:learning-service" targetNamespace="urn:learning-service">
  <wsdl:types>
    <s:schema elementFormDefault="qualified" targetNamespace="urn:learning-service">
      <s:element name="Request"><s:complexType><s:sequence>
        <s:element minOccurs="0" maxOccurs="1" name="login" type="s:string"/>
        <s:element minOccurs="0" maxOccurs="1" name="hashedPassword" type="s:string"/>
        <s:element minOccurs="0" maxOccurs="1" name="request"%2
      </s:sequence></s:complexType></s:element>
      <s:element name="RequestResponse"><s:complexType><s:sequence>
        <s:element minOccurs="0" maxOccurs="1" name="RequestResult"%2
      </s:sequence></s:complexType></s:element>
    </s:schema>
  </wsdl:types>
  <wsdl:message name="RequestSoapIn"><wsdl:part name="parameters" element="tns:Request"/></wsdl:message>
  <wsdl:message name="RequestSoapOut"><wsdl:part name="parameters" element="tns:RequestResponse"/></wsdl:message>
  <wsdl:portType name="ServiceSoap">
    <wsdl:operation name="Request">
      <wsdl:input message="tns:RequestSoapIn"/>
      <wsdl:output message="tns:RequestSoapOut"/>
    </wsdl:operation>
  </wsdl:portType>
  <wsdl:binding name="ServiceSoap" type="tns:ServiceSoap">
    <soap:binding transport="http://schemas.xmlsoap.org/soap/http"/>
    <wsdl:operation name="Request">
      <soap:operation soapAction="urn:learning-service/Request" style="document"/>
      <wsdl:input><soap:body use="literal"/></wsdl:input>
      <wsdl:output><soap:body use="literal"/></wsdl:output>
    </wsdl:operation>
  </wsdl:binding>
  <wsdl:service name="Service">
    <wsdl:port name="ServiceSoap" binding="tns:ServiceSoap"><soap:address location="%1"/></wsdl:port>
  </wsdl:service>
</wsdl:definitions>
)"_s;
    // Mixed content with any element allows a document in place of the plain string.
    const QString document =
        u"><s:complexType mixed=\"true\"><s:sequence><s:any/></s:sequence></s:complexType></s:element>"_s;
    // Both values go in with one call, so a "%20" in the address is not taken for a placeholder.
    return text.arg(address, hasDocuments ? document : u" type=\"s:string\"/>"_s).toUtf8();
}

std::optional<SoapMessage::Call> SoapMessage::readCall(const QByteArray &envelope)
{
    pugi::xml_document document;
    Xml::parse(document, envelope);
    // A missing body gives a null node, in which the search for Request finds nothing, so one
    // check covers both.
    const pugi::xml_node call = child(child(document.document_element(), "Body"), "Request");
    if (!call)
        return {};
    const pugi::xml_node request = child(call, "request");
    // An element inside the request means that it was sent as a document, and the first one is
    // turned back into text. Otherwise the text itself is the request, so callers see the same
    // form either way.
    const Xml::Elements documents(request);
    return Call{Xml::content(child(call, "login")), Xml::content(child(call, "hashedPassword")),
                documents.isEmpty() ? Xml::content(request) : Xml::toString(*documents.begin())};
}

QByteArray SoapMessage::answer(const pugi::xml_node &document, bool asDocument)
{
    return envelope([&](pugi::xml_node body) {
        pugi::xml_node response = body.append_child("RequestResponse");
        Xml::setAttribute(response, "xmlns", u"urn:learning-service"_s);
        pugi::xml_node result = response.append_child("RequestResult");
        // The empty namespace keeps the copied document out of the response's default one, which
        // its elements would otherwise inherit. As text, the markup is escaped on writing, so "<"
        // travels as "&lt;".
        if (asDocument)
            Xml::setAttribute(result.append_copy(document), "xmlns", u""_s);
        else
            result.text().set(Xml::toBytes(document).constData());
    });
}

QByteArray SoapMessage::fault(const QString &reason)
{
    return envelope([&](pugi::xml_node body) {
        pugi::xml_node fault = body.append_child("soap:Fault");
        // The code is the same for every failure, so only the reason tells the caller what went
        // wrong.
        fault.append_child("faultcode").text().set("soap:Server");
        fault.append_child("faultstring").text().set(reason.toUtf8().constData());
    });
}
