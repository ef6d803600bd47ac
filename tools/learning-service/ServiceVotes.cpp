/*
 * Runs votes in a lesson: the instructor's side opens a question under a code, and the students'
 * side polls for it and sends votes over SOAP. The two sides share no state in memory, only the
 * files Lessons.xml and Votes.xml, which are read anew for each call. A lesson holds one current
 * question with its number, kind and end. Polls and votes are both measured against it, so a vote
 * counts only for the question that is open now.
 */
#include "ServiceVotes.h"

#include "DateUtil.h"
#include "FileUtil.h"
#include "SoapMessage.h"
#include "SoapService.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

// The instructor writes the one file and the service the other, so that neither undoes what the other does.
const QString Lessons = u"Lessons"_s;
const QString Votes = u"Votes"_s;

const SoapService Soap(u"urn:voting"_s, {{u"ListVoting"_s,
                                          {u"AccountId"_s, u"DeviceGUID"_s, u"DrivingSchoolId"_s,
                                           u"Firstname"_s, u"LanguageKey"_s, u"LastVotingId"_s, u"Lastname"_s,
                                           u"LogRequest"_s, u"LoginCode"_s}},
                                         {u"SendVote"_s,
                                          {u"Data"_s, u"DrivingSchoolId"_s, u"LoginCode"_s, u"StudentLogin"_s,
                                           u"StudentName"_s, u"VotingId"_s}}});

// Compares exactly. Codes are stored in upper case, so the code must come in that form.
pugi::xml_node lessonOf(const pugi::xml_document &lessons, const QString &code)
{
    return lessons.document_element().find_child_by_attribute("Code", code.toUtf8().constData());
}

// In milliseconds; zero or less means that the time is up.
qint64 timeLeft(const pugi::xml_node &lesson)
{
    return Xml::id(lesson, "End") - DateUtil::now().toMSecsSinceEpoch();
}

} // namespace

ServiceVotes::ServiceVotes(const ServiceCatalogue &catalogue, const QString &folder)
    : m_catalogue(catalogue), m_folder(folder)
{
}

// The document always has a root, named like the file, so callers can search it or append to it
// without a check. A missing or unreadable file counts as empty.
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
    // Refuses before anything is read or written, so a wrong kind leaves the lesson as it was.
    if (code.isEmpty() || (!kind.isEmpty() && !kinds().contains(kind)))
        return false;
    pugi::xml_document lessons = read(Lessons);
    pugi::xml_node all = lessons.document_element();
    pugi::xml_node lesson = lessonOf(lessons, code.toUpper());
    if (!lesson) {
        lesson = all.append_child("Lesson");
        Xml::setAttribute(lesson, "Code", code.toUpper());
    }
    // Without a kind, a lesson that exists already keeps its current question.
    if (!kind.isEmpty()) {
        // No two questions have the same number, whatever the lesson.
        const QString id = QString::number(Xml::integer(all, "LastVotingId") + 1);
        // The counter sits on the root, above all lessons. If it is 7, the new question gets 8 and
        // the counter becomes 8.
        Xml::setAttribute(all, "LastVotingId", id);
        // Replaces the lesson's earlier question. Votes that still arrive for the old number are
        // answered with NotFound, while those already kept stay in the other file.
        Xml::setAttribute(lesson, "VotingId", id);
        Xml::setAttribute(lesson, "Kind", kind);
        // The multiplication is done in 64 bits, as an int would overflow from about 25 days on.
        // The default of 60 seconds adds 60000.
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
        // Votes carry the code in the stored upper case, so the instructor may type it in either
        // case.
        if (Xml::text(vote, "LoginCode") == code.toUpper())
            votes.append({Xml::integer(vote, "VotingId"), Xml::text(vote, "StudentLogin"),
                          Xml::text(vote, "StudentName"), Xml::text(vote, "Data")});
    }
    return votes;
}

// The class

QByteArray ServiceVotes::description(const QString &address)
{
    return Soap.description(address);
}

QByteArray ServiceVotes::answer(const QByteArray &envelope, bool &waits)
{
    // Takes the caller's permission to wait and clears it at once, so that every way out says "do
    // not wait" except the one that sets it again.
    const bool mayWait = std::exchange(waits, false);
    pugi::xml_document document;
    Xml::parse(document, envelope);
    if (const pugi::xml_node vote = SoapService::request(document, "SendVote"))
        return Soap.answer(u"SendVote"_s, {{u"Result"_s, keep(vote)}});

    const pugi::xml_node poll = SoapService::request(document, "ListVoting");
    if (!poll)
        return {};
    const auto field = [&](const char *name) { return Xml::content(SoapMessage::child(poll, name)); };
    const pugi::xml_document lessons = read(Lessons);
    const pugi::xml_node lesson = lessonOf(lessons, field("LoginCode"));
    if (!lesson)
        return Soap.answer(u"ListVoting"_s, {{u"Result"_s, u"LoginInvalid"_s}});
    const QString id = Xml::text(lesson, "VotingId");
    // There is nothing new when no question was opened, when the app already knows this one, or
    // when its time is up. A caller that may wait is told to; the answer is there for one that may
    // not.
    if (id.isEmpty() || id == field("LastVotingId") || timeLeft(lesson) <= 0) {
        waits = mayWait;
        return Soap.answer(u"ListVoting"_s, {{u"Result"_s, u"NotFound"_s}});
    }
    const pugi::xml_node voting =
        m_catalogue.element(u"Votings"_s).find_child_by_attribute("Kind", lesson.attribute("Kind").value());
    // The question is stored once for each language, in an element named by the language key.
    // Where the wanted one is missing, the first takes its place.
    pugi::xml_node question = voting.child(field("LanguageKey").toUtf8().constData());
    if (!question)
        question = *Xml::Elements(voting).begin();
    return Soap.answer(u"ListVoting"_s, {{u"Result"_s, u"Success"_s},
                                         {u"Data"_s, Xml::toString(question)},
                                         {u"RemainingTime"_s, QString::number(timeLeft(lesson))},
                                         {u"VotingId"_s, id}});
}

/// The result of a vote.
QString ServiceVotes::keep(const pugi::xml_node &vote)
{
    const pugi::xml_document lessons = read(Lessons);
    const pugi::xml_node lesson = lessonOf(lessons, Xml::content(SoapMessage::child(vote, "LoginCode")));
    if (!lesson)
        return u"LoginInvalid"_s;
    // A late vote and one for an earlier question are refused alike.
    if (Xml::text(lesson, "VotingId") != Xml::content(SoapMessage::child(vote, "VotingId")) ||
        timeLeft(lesson) <= 0)
        return u"NotFound"_s;
    pugi::xml_document kept = read(Votes);
    const auto field = [&](const char *name) { return Xml::content(SoapMessage::child(vote, name)); };
    // Each student has one vote for a question: the last.
    pugi::xml_node entry = kept.document_element().find_child([&](const pugi::xml_node &other) {
        // The number is unique across lessons, so together with the login it identifies the vote
        // without the code.
        return Xml::text(other, "VotingId") == field("VotingId") &&
               Xml::text(other, "StudentLogin") == field("StudentLogin");
    });
    if (!entry)
        entry = kept.document_element().append_child("Vote");
    // A changed vote overwrites the old entry where it stands, so it keeps its place in the order
    // of votes().
    for (const char *name : {"LoginCode", "VotingId", "StudentLogin", "StudentName", "Data"})
        Xml::setAttribute(entry, name, field(name));
    return write(Votes, kept.document_element()) ? u"Success"_s : u"Failed"_s;
}

QStringList ServiceVotes::pictureNames() const
{
    QStringList names;
    // Searches at any depth, as pictures may belong to the question, its answers or its solution.
    // A picture used twice is named once.
    for (const pugi::xpath_node &found :
         m_catalogue.element(u"Votings"_s).select_nodes(".//@image | .//@solutionImage")) {
        const QString name = QString::fromUtf8(found.attribute().value());
        if (!names.contains(name))
            names.append(name);
    }
    return names;
}
