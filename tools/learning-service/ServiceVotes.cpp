#include "ServiceVotes.h"

#include "DateUtil.h"
#include "FileUtil.h"
#include "SoapMessage.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

// The instructor writes the one file and the service the other, so that neither undoes what the other does.
const QString Lessons = u"Lessons"_s;
const QString Votes = u"Votes"_s;

const QString Description = uR"(<?xml version="1.0" encoding="utf-8"?>
<definitions xmlns="http://schemas.xmlsoap.org/wsdl/" xmlns:soap="http://schemas.xmlsoap.org/wsdl/soap/"
    xmlns:xs="http://www.w3.org/2001/XMLSchema" xmlns:t="urn:voting" xmlns:r="urn:voting-records" targetNamespace="urn:voting">
  <types>
    <xs:schema elementFormDefault="qualified" targetNamespace="urn:voting">%2</xs:schema>
    <xs:schema elementFormDefault="qualified" targetNamespace="urn:voting-records">%3</xs:schema>
  </types>
  %4
  <portType name="IContract">%5</portType>
  <binding name="Basic" type="t:IContract">%6</binding>
  <service name="Service">
    <port name="BasicHttpBinding_IContract" binding="t:Basic"><soap:address location="%1"/></port>
  </service>
</definitions>
)"_s;

struct Operation
{
    QString name;
    QStringList fields;
};

const Operation Operations[] = {
    {u"ListVoting"_s,
     {u"AccountId"_s, u"DeviceGUID"_s, u"DrivingSchoolId"_s, u"Firstname"_s, u"LanguageKey"_s,
      u"LastVotingId"_s, u"Lastname"_s, u"LogRequest"_s, u"LoginCode"_s}},
    {u"SendVote"_s,
     {u"Data"_s, u"DrivingSchoolId"_s, u"LoginCode"_s, u"StudentLogin"_s, u"StudentName"_s, u"VotingId"_s}},
};

QByteArray reply(const QString &operation, const QList<std::pair<const char *, QString>> &fields)
{
    return SoapMessage::envelope([&](pugi::xml_node body) {
        pugi::xml_node response = body.append_child((operation + u"Response"_s).toUtf8().constData());
        Xml::setAttribute(response, "xmlns", u"urn:voting"_s);
        pugi::xml_node result = response.append_child((operation + u"Result"_s).toUtf8().constData());
        Xml::setAttribute(result, "xmlns:a", u"urn:voting-records"_s);
        for (const auto &[name, value] : fields)
            result.append_child(("a:" + QByteArray(name)).constData())
                .text()
                .set(value.toUtf8().constData());
    });
}

pugi::xml_node lessonOf(const pugi::xml_document &lessons, const QString &code)
{
    return lessons.document_element().find_child_by_attribute("Code", code.toUtf8().constData());
}

qint64 timeLeft(const pugi::xml_node &lesson)
{
    return Xml::id(lesson, "End") - DateUtil::now().toMSecsSinceEpoch();
}

} // namespace

ServiceVotes::ServiceVotes(const ServiceCatalogue &catalogue, const QString &folder)
    : m_catalogue(catalogue), m_folder(folder)
{
}

pugi::xml_document ServiceVotes::read(const QString &name) const
{
    pugi::xml_document document;
    if (!Xml::parse(document, FileUtil::read(m_folder + u'/' + name + u".xml"_s)))
        document.append_child(name.toUtf8().constData());
    return document;
}

bool ServiceVotes::write(const QString &name, const pugi::xml_node &root) const
{
    return FileUtil::replace(m_folder + u'/' + name + u".xml"_s, Xml::toBytes(root));
}

// The instructor

QStringList ServiceVotes::kinds() const
{
    QStringList kinds;
    for (const pugi::xml_node &voting : m_catalogue.element(u"Votings"_s))
        kinds.append(Xml::text(voting, "Kind"));
    return kinds;
}

bool ServiceVotes::open(const QString &code, const QString &kind, int seconds)
{
    if (code.isEmpty() || (!kind.isEmpty() && !kinds().contains(kind)))
        return false;
    pugi::xml_document lessons = read(Lessons);
    pugi::xml_node all = lessons.document_element();
    pugi::xml_node lesson = lessonOf(lessons, code.toUpper());
    if (!lesson) {
        lesson = all.append_child("Lesson");
        Xml::setAttribute(lesson, "Code", code.toUpper());
    }
    if (!kind.isEmpty()) {
        // No two questions have the same number, whatever the lesson.
        const QString id = QString::number(Xml::integer(all, "LastVotingId") + 1);
        Xml::setAttribute(all, "LastVotingId", id);
        Xml::setAttribute(lesson, "VotingId", id);
        Xml::setAttribute(lesson, "Kind", kind);
        Xml::setAttribute(lesson, "End",
                          QString::number(DateUtil::now().toMSecsSinceEpoch() + seconds * qint64(1000)));
    }
    return write(Lessons, all);
}

QList<ServiceVotes::Vote> ServiceVotes::votes(const QString &code) const
{
    QList<Vote> votes;
    const pugi::xml_document kept = read(Votes);
    for (const pugi::xml_node &vote : kept.document_element()) {
        if (Xml::text(vote, "LoginCode") == code.toUpper())
            votes.append({Xml::integer(vote, "VotingId"), Xml::text(vote, "StudentLogin"),
                          Xml::text(vote, "StudentName"), Xml::text(vote, "Data")});
    }
    return votes;
}

// The class

QByteArray ServiceVotes::description(const QString &address)
{
    QString elements;
    QString records;
    QString messages;
    QString operations;
    QString actions;
    for (const Operation &operation : Operations) {
        elements += uR"(<xs:element name="%1"><xs:complexType><xs:sequence><xs:element minOccurs="0" )"
                    uR"(name="request" type="r:%1Request"/></xs:sequence></xs:complexType></xs:element>)"_s.arg(
                        operation.name);
        records += uR"(<xs:complexType name="%1Request"><xs:sequence>)"_s.arg(operation.name);
        for (const QString &field : operation.fields)
            records += uR"(<xs:element minOccurs="0" name="%1"/>)"_s.arg(field);
        records += u"</xs:sequence></xs:complexType>"_s;
        messages += uR"(<message name="%1In"><part name="parameters" element="t:%1"/></message>)"_s.arg(
            operation.name);
        operations +=
            uR"(<operation name="%1"><input message="t:%1In"/></operation>)"_s.arg(operation.name);
        actions +=
            uR"(<operation name="%1"><soap:operation soapAction="urn:voting/%1" style="document"/></operation>)"_s
                .arg(operation.name);
    }
    return Description.arg(address, elements, records, messages, operations, actions).toUtf8();
}

QByteArray ServiceVotes::answer(const QByteArray &envelope, bool &waits)
{
    const bool mayWait = std::exchange(waits, false);
    pugi::xml_document document;
    Xml::parse(document, envelope);
    const pugi::xml_node body = SoapMessage::child(document.document_element(), "Body");
    if (const pugi::xml_node vote = SoapMessage::child(SoapMessage::child(body, "SendVote"), "request"))
        return reply(u"SendVote"_s, {{"Result", keep(vote)}});

    const pugi::xml_node poll = SoapMessage::child(SoapMessage::child(body, "ListVoting"), "request");
    if (!poll)
        return {};
    const auto field = [&](const char *name) { return Xml::content(SoapMessage::child(poll, name)); };
    const pugi::xml_document lessons = read(Lessons);
    const pugi::xml_node lesson = lessonOf(lessons, field("LoginCode"));
    if (!lesson)
        return reply(u"ListVoting"_s, {{"Result", u"LoginInvalid"_s}});
    const QString id = Xml::text(lesson, "VotingId");
    if (id.isEmpty() || id == field("LastVotingId") || timeLeft(lesson) <= 0) {
        waits = mayWait;
        return reply(u"ListVoting"_s, {{"Result", u"NotFound"_s}});
    }
    const pugi::xml_node voting = m_catalogue.element(u"Votings"_s)
                                      .find_child_by_attribute("Kind", lesson.attribute("Kind").value());
    pugi::xml_node question = voting.child(field("LanguageKey").toUtf8().constData());
    if (!question)
        question = *Xml::Elements(voting).begin();
    return reply(u"ListVoting"_s, {{"Result", u"Success"_s},
                                   {"Data", Xml::toString(question)},
                                   {"RemainingTime", QString::number(timeLeft(lesson))},
                                   {"VotingId", id}});
}

/// The result of a vote.
QString ServiceVotes::keep(const pugi::xml_node &vote)
{
    const pugi::xml_document lessons = read(Lessons);
    const pugi::xml_node lesson = lessonOf(lessons, Xml::content(SoapMessage::child(vote, "LoginCode")));
    if (!lesson)
        return u"LoginInvalid"_s;
    if (Xml::text(lesson, "VotingId") != Xml::content(SoapMessage::child(vote, "VotingId")) ||
        timeLeft(lesson) <= 0)
        return u"NotFound"_s;
    pugi::xml_document kept = read(Votes);
    pugi::xml_node entry = kept.document_element().append_child("Vote");
    for (const char *name : {"LoginCode", "VotingId", "StudentLogin", "StudentName", "Data"})
        Xml::setAttribute(entry, name, Xml::content(SoapMessage::child(vote, name)));
    return write(Votes, kept.document_element()) ? u"Success"_s : u"Failed"_s;
}

QStringList ServiceVotes::pictureNames() const
{
    QStringList names;
    for (const pugi::xpath_node &found :
         m_catalogue.element(u"Votings"_s).select_nodes(".//@image | .//@solutionImage")) {
        const QString name = QString::fromUtf8(found.attribute().value());
        if (!names.contains(name))
            names.append(name);
    }
    return names;
}
