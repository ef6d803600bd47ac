/*
 * Plays a SOAP service on top of the local HTTP server. A GET request receives the service
 * description; any other request is read as a SOAP call, whose arguments are recorded in calls and
 * passed to respond. The resulting document goes back inside a SOAP envelope, unless the test
 * chose a type other than XML. Tests steer it through address and respond, which are read anew for
 * each request.
 */
#include "ServicePeer.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

ServicePeer::ServicePeer()
{
    answer = [this](const Request &request) { return reply(request); };
}

QByteArray ServicePeer::wsdl() const
{
    // The description holds a trap for its reader: the Soap12 port comes first and names a wrong
    // address, and its binding lists no operations. The usable address stands in the second port.
    // Vote has a nested list and a repeated number, so that more than flat strings can be
    // described. A test's own address is inserted as it is and must already be valid inside an XML
    // attribute.
    return R"(<?xml version="1.0" encoding="utf-8"?>
<wsdl:definitions xmlns:soap="http://schemas.xmlsoap.org/wsdl/soap/" xmlns:soap12="http://schemas.xmlsoap.org/wsdl/soap12/"
    xmlns:tns="urn:peer" xmlns:s="http://www.w3.org/2001/XMLSchema" xmlns:wsdl="http://schemas.xmlsoap.org/wsdl/" targetNamespace="urn:peer">
  <wsdl:types>
    <s:schema elementFormDefault="qualified" targetNamespace="urn:peer">
      <s:element name="Request"><s:complexType><s:sequence>
        <s:element name="user" type="s:string"/><s:element name="secret" type="s:string"/><s:element name="document" type="s:string"/>
      </s:sequence></s:complexType></s:element>
      <s:element name="RequestResponse"><s:complexType><s:sequence><s:element name="RequestResult" type="s:string"/></s:sequence></s:complexType></s:element>
      <s:element name="SendVote"><s:complexType><s:sequence><s:element name="vote" type="tns:Vote"/></s:sequence></s:complexType></s:element>
      <s:complexType name="Vote"><s:sequence><s:element name="Id" type="s:int"/><s:element name="Data" type="s:string"/><s:element name="Choices" type="tns:Choices"/><s:element name="Number" maxOccurs="unbounded" type="s:int"/></s:sequence></s:complexType>
      <s:complexType name="Choices"><s:sequence><s:element name="Choice" maxOccurs="unbounded" type="tns:Choice"/></s:sequence></s:complexType>
      <s:complexType name="Choice"><s:sequence><s:element name="Id" type="s:int"/></s:sequence></s:complexType>
    </s:schema>
  </wsdl:types>
  <wsdl:message name="RequestIn"><wsdl:part name="parameters" element="tns:Request"/></wsdl:message>
  <wsdl:message name="SendVoteIn"><wsdl:part name="parameters" element="tns:SendVote"/></wsdl:message>
  <wsdl:portType name="Port">
    <wsdl:operation name="Request"><wsdl:input message="tns:RequestIn"/></wsdl:operation>
    <wsdl:operation name="SendVote"><wsdl:input message="tns:SendVoteIn"/></wsdl:operation>
  </wsdl:portType>
  <wsdl:binding name="Soap12" type="tns:Port"/>
  <wsdl:binding name="Soap" type="tns:Port">
    <wsdl:operation name="Request"><soap:operation soapAction="urn:peer/Request"/></wsdl:operation>
    <wsdl:operation name="SendVote"><soap:operation soapAction="urn:peer/SendVote"/></wsdl:operation>
  </wsdl:binding>
  <wsdl:service name="Service">
    <wsdl:port name="Soap12" binding="tns:Soap12"><soap12:address location="http://127.0.0.1/wrong"/></wsdl:port>
    <wsdl:port name="Soap" binding="tns:Soap"><soap:address location=")" +
           (address.isEmpty() ? url(u"/Service.asmx"_s).toEncoded() : address.toUtf8()) +
           R"("/></wsdl:port></wsdl:service></wsdl:definitions>)";
}

HttpPeer::Answer ServicePeer::reply(const Request &request)
{
    // The path does not matter: each GET request gets the description.
    if (request.method == QHttpServerRequest::Method::Get)
        return {wsdl()};
    pugi::xml_document envelope;
    Xml::parse(envelope, request.body);
    QStringList arguments;
    // The three steps go from the envelope to its body and on to the called operation. Arguments
    // are taken by position, not by name, and a SOAP header before the body would be mistaken for
    // it.
    for (const pugi::xml_node &argument : envelope.first_child().first_child().first_child().children())
        arguments.append(Xml::content(argument));
    // Recorded before respond runs, so respond already finds its own call at the end of the list.
    calls.append(arguments);
    Answer answer = respond ? respond(arguments) : Answer{"<ResultList/>"};
    // Compares the beginning, so a type with a charset after it is wrapped as well. Other types go
    // out untouched, which lets a test send something that is not SOAP.
    if (answer.type.startsWith("text/xml")) {
        pugi::xml_document document;
        pugi::xml_node body = document.append_child("s:Envelope").append_child("s:Body");
        document.first_child().append_attribute("xmlns:s") = "http://schemas.xmlsoap.org/soap/envelope/";
        pugi::xml_node response = body.append_child("RequestResponse");
        response.append_attribute("xmlns") = "urn:peer";
        // The document travels as text, not as child elements: pugixml escapes its angle brackets
        // when the envelope is written. Status and type of the answer stay as respond set them.
        response.append_child("RequestResult").text().set(answer.body.constData());
        answer.body = Xml::toBytes(document);
    }
    return answer;
}
