#include "AccountState.h"
#include "Enum.h"
#include "ServiceAnswer.h"
#include "Xml.h"

#include <iterator>

using namespace Qt::StringLiterals;

namespace {

// Their parts name no questions: the app chooses from all.
const ServiceAnswer examModels("ExamModels", [](const AnswerContext &to, const QString &) {
    to.add(Enum::RESPONSETYPE_ExamModelList, to.catalogue.element(u"ExamModelList"_s));
});

// Each sheet has questions from all topics.
const ServiceAnswer questionnaires("OfflineQuestionnaire", [](const AnswerContext &to, const QString &) {
    pugi::xml_node list =
        to.add(Enum::RESPONSETYPE_Questionnaires, to.catalogue.element(u"Questionnaires"_s));
    const QList<qint64> &ids = to.catalogue.questionIds();
    const auto sheets = std::distance(list.begin(), list.end());
    qsizetype first = 0;
    for (pugi::xml_node sheet : list) {
        for (qsizetype i = first++; i < ids.size(); i += sheets)
            Xml::setAttribute(sheet.append_child("Question"), "QuestionId", QString::number(ids.at(i)));
    }
    to.state.writeTopicAnswers(list, Enum::PRODUCT_TARNWICK, PracticeData::Place::Questionnaires);
});

const ServiceAnswer questionnaireTexts("QuestionnaireText", [](const AnswerContext &to, const QString &) {
    for (const QString &language : to.languageKeys) {
        pugi::xml_node texts = to.add(Enum::RESPONSETYPE_QuestionnaireTexts);
        Xml::setAttribute(texts, "LanguageKey", language);
        int number = 0;
        for (const pugi::xml_node &sheet : to.catalogue.element(u"Questionnaires"_s)) {
            pugi::xml_node text = texts.append_child("TopicText");
            Xml::setAttribute(text, "TopicId", Xml::text(sheet, "TopicId"));
            const QString name = Xml::text(sheet.parent(), language.toLatin1().constData());
            Xml::setAttribute(text, "Name", name + u' ' + QString::number(++number));
        }
    }
});

} // namespace
