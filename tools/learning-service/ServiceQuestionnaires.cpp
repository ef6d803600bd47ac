#include "ServiceQuestionnaires.h"

#include "Enum.h"
#include "FileUtil.h"
#include "SoapMessage.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

const QString Description = uR"(<?xml version="1.0" encoding="utf-8"?>
<wsdl:definitions xmlns:wsdl="http://schemas.xmlsoap.org/wsdl/" xmlns:soap="http://schemas.xmlsoap.org/wsdl/soap/"
    xmlns:s="http://www.w3.org/2001/XMLSchema" xmlns:tns="urn:evaluation" targetNamespace="urn:evaluation">
  <wsdl:types>
    <s:schema elementFormDefault="qualified" targetNamespace="urn:evaluation">
      <s:element name="GetQuestionnaire"><s:complexType><s:sequence>
        <s:element minOccurs="0" maxOccurs="1" name="request" type="tns:GetQuestionnaireRequest"/>
      </s:sequence></s:complexType></s:element>
      <s:complexType name="GetQuestionnaireRequest"><s:sequence>
        <s:element minOccurs="1" maxOccurs="1" name="DrivingSchoolId" type="s:int"/>
        <s:element minOccurs="0" maxOccurs="1" name="EvalPoint" type="s:string"/>
        <s:element minOccurs="0" maxOccurs="1" name="EvalType" type="s:string"/>
        <s:element minOccurs="0" maxOccurs="1" name="Languages" type="s:string"/>
      </s:sequence></s:complexType>
      <s:element name="SubmitAnswers"><s:complexType><s:sequence>
        <s:element minOccurs="0" maxOccurs="1" name="request" type="tns:SubmitAnswersRequest"/>
      </s:sequence></s:complexType></s:element>
      <s:complexType name="SubmitAnswersRequest"><s:sequence>
        <s:element minOccurs="1" maxOccurs="1" name="QuestionnaireId" type="s:int"/>
        <s:element minOccurs="1" maxOccurs="1" name="DrivingSchoolId" type="s:int"/>
        <s:element minOccurs="1" maxOccurs="1" name="LicenseClasses" type="s:int"/>
        <s:element minOccurs="0" maxOccurs="1" name="Answers" type="tns:ArrayOfAnswerEntry"/>
      </s:sequence></s:complexType>
      <s:complexType name="ArrayOfAnswerEntry"><s:sequence>
        <s:element minOccurs="0" maxOccurs="unbounded" name="AnswerEntry" nillable="true" type="tns:AnswerEntry"/>
      </s:sequence></s:complexType>
      <s:complexType name="AnswerEntry"><s:sequence>
        <s:element minOccurs="1" maxOccurs="1" name="AnswerId" type="s:int"/>
        <s:element minOccurs="1" maxOccurs="1" name="Selected" type="s:boolean"/>
        <s:element minOccurs="1" maxOccurs="1" name="Value" type="s:int"/>
        <s:element minOccurs="0" maxOccurs="1" name="Text" type="s:string"/>
      </s:sequence></s:complexType>
    </s:schema>
  </wsdl:types>
  <wsdl:message name="GetQuestionnaireSoapIn"><wsdl:part name="parameters" element="tns:GetQuestionnaire"/></wsdl:message>
  <wsdl:message name="SubmitAnswersSoapIn"><wsdl:part name="parameters" element="tns:SubmitAnswers"/></wsdl:message>
  <wsdl:portType name="EvalServiceSoap">
    <wsdl:operation name="GetQuestionnaire"><wsdl:input message="tns:GetQuestionnaireSoapIn"/></wsdl:operation>
    <wsdl:operation name="SubmitAnswers"><wsdl:input message="tns:SubmitAnswersSoapIn"/></wsdl:operation>
  </wsdl:portType>
  <wsdl:binding name="EvalServiceSoap" type="tns:EvalServiceSoap">
    <wsdl:operation name="GetQuestionnaire"><soap:operation soapAction="urn:evaluation/GetQuestionnaire"/></wsdl:operation>
    <wsdl:operation name="SubmitAnswers"><soap:operation soapAction="urn:evaluation/SubmitAnswers"/></wsdl:operation>
  </wsdl:binding>
  <wsdl:service name="EvalService">
    <wsdl:port name="EvalServiceSoap" binding="tns:EvalServiceSoap"><soap:address location="%1"/></wsdl:port>
  </wsdl:service>
</wsdl:definitions>
)"_s;

/// The id of a part's questionnaire is its place here, from 1.
const QStringList Points{Enum::EVAL_POINT_Theory, Enum::EVAL_POINT_Practical, Enum::EVAL_POINT_Overall};

QString content(const pugi::xml_node &parent, QByteArrayView name)
{
    return Xml::content(SoapMessage::child(parent, name));
}

/// The English text of a question or an answer.
QString text(const pugi::xml_node &element)
{
    return Xml::text(element.find_child_by_attribute("Text", "language", "EN"), "text");
}

} // namespace

ServiceQuestionnaires::ServiceQuestionnaires(const ServiceCatalogue &catalogue, const QString &folder)
    : m_catalogue(catalogue), m_file(folder + u"/Opinions.xml"_s)
{
}

QByteArray ServiceQuestionnaires::description(const QString &address)
{
    return Description.arg(address).toUtf8();
}

QByteArray ServiceQuestionnaires::answer(const QByteArray &envelope)
{
    pugi::xml_document document;
    Xml::parse(document, envelope);
    const pugi::xml_node body = SoapMessage::child(document.document_element(), "Body");
    const auto reply = [](const QByteArray &operation, const QString &result, const QByteArray &data) {
        return SoapMessage::envelope([&](pugi::xml_node answer) {
            pugi::xml_node response = answer.append_child((operation + "Response").constData());
            Xml::setAttribute(response, "xmlns", u"urn:evaluation"_s);
            Xml::setAttribute(response, "xmlns:a", u"urn:evaluation"_s);
            pugi::xml_node record = response.append_child((operation + "Result").constData());
            record.append_child("a:Result").text().set(result.toUtf8().constData());
            if (!data.isNull())
                record.append_child("a:Data").text().set(data.constData());
        });
    };
    if (const pugi::xml_node call = SoapMessage::child(body, "GetQuestionnaire")) {
        const qsizetype id = Points.indexOf(content(SoapMessage::child(call, "request"), "EvalPoint")) + 1;
        if (id == 0)
            return reply("GetQuestionnaire", u"UnknownEvalPoint"_s, {});
        pugi::xml_document questionnaire;
        questionnaire.append_copy(m_catalogue.element(u"Questionnaire"_s));
        Xml::setAttribute(questionnaire.document_element(), "questionnaireId", QString::number(id));
        return reply("GetQuestionnaire", u"Success"_s, Xml::toBytes(questionnaire));
    }
    if (const pugi::xml_node call = SoapMessage::child(body, "SubmitAnswers"))
        return reply("SubmitAnswers", keep(SoapMessage::child(call, "request")), {});
    return {};
}

QString ServiceQuestionnaires::keep(const pugi::xml_node &request)
{
    const int id = content(request, "QuestionnaireId").toInt();
    if (id < 1 || id > Points.size())
        return u"UnknownQuestionnaire"_s;
    pugi::xml_document opinions;
    if (!Xml::parse(opinions, FileUtil::read(m_file)))
        opinions.append_child("Opinions");
    pugi::xml_node opinion = opinions.document_element().append_child("Opinion");
    Xml::setAttribute(opinion, "EvalPoint", Points[id - 1]);
    for (const pugi::xml_node &entry : SoapMessage::child(request, "Answers").children()) {
        pugi::xml_node answer = opinion.append_child("Answer");
        for (const char *field : {"AnswerId", "Selected", "Value", "Text"})
            Xml::setAttribute(answer, field, content(entry, field));
    }
    return FileUtil::replace(m_file, Xml::toBytes(opinions)) ? u"Success"_s : u"NotStored"_s;
}

QString ServiceQuestionnaires::describe(const pugi::xml_node &question, const pugi::xml_node &answer) const
{
    const pugi::xml_node meant =
        question.find_child_by_attribute("Answer", "answerId", answer.attribute("AnswerId").value());
    if (!meant)
        return {};
    const QString typed = Xml::text(answer, "Text");
    const int column = Xml::integer(answer, "Value");
    const QString given = Xml::flag(answer, "Selected") ? text(meant)
                          : column > 0 ? u"%1 = %2"_s.arg(text(meant), QString::number(column))
                                       : u'"' + typed + u'"';
    return text(question) + u' ' + given;
}

QList<QStringList> ServiceQuestionnaires::opinions() const
{
    pugi::xml_document document;
    Xml::parse(document, FileUtil::read(m_file));
    QList<QStringList> opinions;
    for (const pugi::xml_node &opinion : document.document_element().children()) {
        QStringList lines{Xml::text(opinion, "EvalPoint")};
        for (const pugi::xml_node &question : m_catalogue.element(u"Questionnaire"_s).children()) {
            for (const pugi::xml_node &answer : opinion.children())
                lines += describe(question, answer);
        }
        lines.removeAll(QString());
        opinions.append(lines);
    }
    return opinions;
}
