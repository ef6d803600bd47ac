#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

/// The question with that id; an empty node when there is none.
pugi::xml_node find(const pugi::xml_node &list, const char *attribute, const pugi::xml_attribute &id)
{
    return list.find_child_by_attribute(attribute, id.value());
}

} // namespace

static const ServiceAnswer questions("PerceptionQuestions", [](const AnswerContext &to, const QString &) {
    to.add(Enum::RESPONSETYPE_PerceptionQuestionList, to.catalogue.element(u"PerceptionQuestionList"_s));
    pugi::xml_node answers = to.add(Enum::RESPONSETYPE_PerceptionQuestionAnswerList);
    const pugi::xml_document kept = to.account.kept(u"PerceptionQuestionResult"_s);
    for (const pugi::xml_node &given : kept.document_element()) {
        pugi::xml_node answer = answers.append_child("PerceptionQuestionAnswer");
        Xml::setAttribute(answer, "PerceptionQuestionId", Xml::text(given, "QuestionId"));
        Xml::setAttribute(answer, "GivenMultipleChoiceAnswer", Xml::text(given, "MultipleChoiceAnswer"));
    }
    for (const QString &language : to.languageKeys)
        to.add(Enum::RESPONSETYPE_PerceptionQuestionTextList,
               to.catalogue.element(u"PerceptionQuestionTextList_"_s + language));
});

/// A task counts as correct when both of its questions are.
static const ServiceAnswer status("StudentData", [](const AnswerContext &to, const QString &) {
    const pugi::xml_node list = to.catalogue.element(u"PerceptionQuestionList"_s);
    const pugi::xml_document kept = to.account.kept(u"PerceptionQuestionResult"_s);
    const auto isCorrect = [&](const pugi::xml_node &question) {
        const pugi::xml_node given =
            find(kept.document_element(), "QuestionId", question.attribute("PerceptionQuestionId"));
        return given && Xml::integer(given, "MultipleChoiceAnswer") ==
                            Xml::integer(question, "MultipleChoiceAnswers");
    };
    int total = 0;
    int correct = 0;
    for (const pugi::xml_node &question : list.children()) {
        if (Xml::integer(question, "QuestionType") != 0)
            continue;
        const pugi::xml_node next = find(list, "PerceptionQuestionId", question.attribute("SubQuestionId"));
        ++total;
        correct += isCorrect(question) && (!next || isCorrect(next));
    }
    pugi::xml_node counts =
        to.answers.child(Enum::RESPONSETYPE_StudentData.data()).append_child("PerceptionQuestionStatus");
    Xml::setAttribute(counts, "CorrectCount", QString::number(correct));
    Xml::setAttribute(counts, "TotalCount", QString::number(total));
});

static const KeptResult answers(
    "PerceptionQuestionResult", [](ServiceAccount &account, const pugi::xml_node &delivered) {
        if (qstrcmp(delivered.name(), "Questions") != 0)
            return false;
        pugi::xml_document kept = account.kept(u"PerceptionQuestionResult"_s);
        pugi::xml_node list = kept.document_element();
        if (!list)
            list = kept.append_child("Questions");
        for (const pugi::xml_node &answer : delivered) {
            list.remove_child(find(list, "QuestionId", answer.attribute("QuestionId")));
            list.append_copy(answer);
        }
        return account.keep(u"PerceptionQuestionResult"_s, list);
    });
