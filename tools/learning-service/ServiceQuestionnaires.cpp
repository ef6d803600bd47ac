/*
 * Hands out the training questionnaire over SOAP, stores the answers that come back and turns them
 * into readable lines. One questionnaire from the catalogue serves all parts of the training, and
 * only the id written into it tells the parts apart. Submitted answers carry that id back, and it
 * is stored as the name of the part. Opinions.xml is read anew for each use and rewritten with
 * each submission, so nothing is held in memory between calls.
 */
#include "ServiceQuestionnaires.h"

#include "Enum.h"
#include "FileUtil.h"
#include "SoapMessage.h"
#include "SoapService.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

const SoapService Soap(
    u"urn:evaluation"_s,
    {{u"GetQuestionnaire"_s, {u"DrivingSchoolId"_s, u"EvalPoint"_s, u"EvalType"_s, u"Languages"_s}},
     {u"SubmitAnswers"_s, {u"QuestionnaireId"_s, u"DrivingSchoolId"_s, u"LicenseClasses"_s, u"Answers"_s}}},
    {{u"Answers"_s, u"AnswerEntry"_s, {u"AnswerId"_s, u"Selected"_s, u"Value"_s, u"Text"_s}}});

/// The id of a part's questionnaire is its place here, from 1.
const QStringList Points{Enum::EVAL_POINT_Theory, Enum::EVAL_POINT_Practical, Enum::EVAL_POINT_Overall};

// Finds the element whatever namespace prefix the sender gave it.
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
    return Soap.description(address);
}

// Tries the two known calls one after the other. An envelope with neither gives a null array.
QByteArray ServiceQuestionnaires::answer(const QByteArray &envelope, const QByteArray &key)
{
    pugi::xml_document document;
    Xml::parse(document, envelope);
    if (const pugi::xml_node opinion = SoapService::request(document, "SubmitAnswers"))
        return Soap.answer(u"SubmitAnswers"_s, {{u"Result"_s, keep(opinion, key)}});

    const pugi::xml_node asked = SoapService::request(document, "GetQuestionnaire");
    if (!asked)
        return {};
    // An unknown part has the index -1 and so the id 0, which no questionnaire has.
    const qsizetype id = Points.indexOf(content(asked, "EvalPoint")) + 1;
    if (id == 0)
        return Soap.answer(u"GetQuestionnaire"_s, {{u"Result"_s, u"UnknownEvalPoint"_s}});
    // The id goes into a copy, because the questionnaire in the catalogue is shared by all parts.
    pugi::xml_document questionnaire;
    questionnaire.append_copy(m_catalogue.element(u"Questionnaire"_s));
    Xml::setAttribute(questionnaire.document_element(), "questionnaireId", QString::number(id));
    return Soap.answer(u"GetQuestionnaire"_s,
                       {{u"Result"_s, u"Success"_s}, {u"Data"_s, Xml::toString(questionnaire)}});
}

QString ServiceQuestionnaires::keep(const pugi::xml_node &request, const QByteArray &key)
{
    const int id = content(request, "QuestionnaireId").toInt();
    // Text that is not a number becomes 0 and is refused here too. The check also guards the index
    // into Points below.
    if (id < 1 || id > Points.size())
        return u"UnknownQuestionnaire"_s;
    pugi::xml_document opinions;
    // Without a readable file the collection begins with an empty root.
    if (!Xml::parse(opinions, FileUtil::read(m_file)))
        opinions.append_child("Opinions");
    pugi::xml_node all = opinions.document_element();
    // Without a key nobody can be told apart, so such opinions only add up. With one, the earlier
    // opinion goes and the new one is appended at the end.
    if (!key.isEmpty())
        all.remove_child(all.find_child_by_attribute("Key", key));
    pugi::xml_node opinion = all.append_child("Opinion");
    if (!key.isEmpty())
        Xml::setAttribute(opinion, "Key", QString::fromLatin1(key));
    // The id 2 is stored as Points[1], so the file does not depend on the numbers.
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
    // Gives an empty text when the answer belongs to another question; opinions() relies on this,
    // as it tries every pair.
    const pugi::xml_node meant =
        question.find_child_by_attribute("Answer", "answerId", answer.attribute("AnswerId").value());
    if (!meant)
        return {};
    const QString typed = Xml::text(answer, "Text");
    const int column = Xml::integer(answer, "Value");
    // A selected answer is shown by its own text, a positive value as "text = 3", and anything
    // else as the typed words in quotes.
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
        // The questions are the outer loop, so the lines follow the questionnaire and not the
        // order in which the app sent the answers.
        for (const pugi::xml_node &question : m_catalogue.element(u"Questionnaire"_s).children()) {
            for (const pugi::xml_node &answer : opinion.children())
                lines += describe(question, answer);
        }
        // Drops the empty lines of the pairs that did not match.
        lines.removeAll(QString());
        opinions.append(lines);
    }
    return opinions;
}
