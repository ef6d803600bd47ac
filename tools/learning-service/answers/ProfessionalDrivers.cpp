#include "AccountState.h"
#include "Enum.h"
#include "SchoolOffice.h"
#include "ServiceAnswer.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

// Both products for professional drivers teach the same questions. There are exams for the initial
// qualification only.

namespace {

struct Product
{
    /// Who has it holds the product.
    const char *feature;
    QLatin1String questions;
    QLatin1String questionTexts;
    QLatin1String cards;
    int id;
};

const Product Products[] = {
    {"NVApplicationType", Enum::RESPONSETYPE_bGQ_QuestionList, Enum::RESPONSETYPE_bGQ_QuestionTextList,
     Enum::RESPONSETYPE_bGQ_FlashCardQuestionList, Enum::PRODUCT_BGQ},
    {"BKFApplicationType", Enum::RESPONSETYPE_BKF_QuestionList, Enum::RESPONSETYPE_BKF_QuestionTextList,
     Enum::RESPONSETYPE_BKF_FlashCardQuestionList, Enum::PRODUCT_BKF},
};

bool holds(const AnswerContext &to, const char *feature)
{
    return !Xml::text(to.features.find_child_by_attribute("Key", feature), "Value").isEmpty();
}

/// Who reads another language gets the questions in English.
void writeTexts(const AnswerContext &to, QLatin1String name, const QString &file)
{
    for (const QString &language : to.languageKeys) {
        const pugi::xml_node own = to.catalogue.element(file + language);
        Xml::setAttribute(to.add(name, own ? own : to.catalogue.element(file + u"EN"_s)), "LanguageKey",
                          language);
    }
}

ServiceAnswer::Write topics(const char *feature, QLatin1String name, int productId)
{
    return [=](const AnswerContext &to, const QString &) {
        if (holds(to, feature))
            to.state.writeTopicAnswers(to.add(name, to.catalogue.element(u"DriverTopics"_s)), productId);
    };
}

ServiceAnswer::Write topicTexts(QLatin1String name)
{
    return [=](const AnswerContext &to, const QString &) { writeTexts(to, name, u"DriverTopicTexts_"_s); };
}

const ServiceAnswer questions("NVQuestionList", [](const AnswerContext &to, const QString &) {
    for (const Product &product : Products) {
        if (!holds(to, product.feature))
            continue;
        to.add(product.questions, to.catalogue.element(u"DriverQuestionList"_s));
        writeTexts(to, product.questionTexts, u"DriverQuestionTextList_"_s);
    }
});

const ServiceAnswer cards("NVFlashCardV2Statistic", [](const AnswerContext &to, const QString &) {
    for (const Product &product : Products) {
        if (holds(to, product.feature))
            to.state.writeFlashCards(to.add(product.cards), to.catalogue.driverQuestionIds(), product.id);
    }
});

const ServiceAnswer bgqTopics("BGQOfflineTopicTree",
                              topics("NVApplicationType", Enum::RESPONSETYPE_bGQ_Topics, Enum::PRODUCT_BGQ));
const ServiceAnswer bkfTopics("BKFOfflineTopicTree",
                              topics("BKFApplicationType", Enum::RESPONSETYPE_BKF_Topics, Enum::PRODUCT_BKF));
const ServiceAnswer bgqTopicTexts("BGQOfflineTopicTreeText", topicTexts(Enum::RESPONSETYPE_bGQ_TopicTexts));
const ServiceAnswer bkfTopicTexts("BKFOfflineTopicTreeText", topicTexts(Enum::RESPONSETYPE_BKF_TopicTexts));

// The questions have neither pictures nor films, and no book. The app keeps that too, to go on without a
// connection.
const ServiceAnswer media("NVMediaItemCache", [](const AnswerContext &to, const QString &) {
    to.add(Enum::RESPONSETYPE_NV_MediaItemCacheList);
});
const ServiceAnswer terms("NVTermTranslation", [](const AnswerContext &to, const QString &) {
    const pugi::xml_node texts = to.catalogue.element(u"DriverQuestionTextList_DE"_s);
    for (pugi::xml_node term :
         to.add(Enum::RESPONSETYPE_NV_TermTranslationList, to.catalogue.element(u"TermTranslations"_s))) {
        const QStringList words = (Xml::text(term, "German") + u';' + Xml::text(term, "AlternateGerman"))
                                      .split(u';', Qt::SkipEmptyParts);
        QStringList questions;
        for (const pugi::xml_node &question : texts) {
            const QString text = Xml::toString(question);
            if (std::ranges::any_of(words, [&](const QString &word) { return text.contains(word); }))
                questions += Xml::text(question, "QuestionId");
        }
        Xml::setAttribute(term, "QuestionIds", questions.join(u';'));
    }
});
const ServiceAnswer books("BGQBooks", [](const AnswerContext &to, const QString &) {
    for (const QString &language : to.languageKeys)
        Xml::setAttribute(to.add(Enum::RESPONSETYPE_bGQ_BookList), "LanguageKey", language);
});

const KeptResult runs("NVResult", [](ServiceAccount &account, const pugi::xml_node &results) {
    return qstrcmp(results.name(), "Results") == 0 && account.storeRuns(results);
});

const ServiceAnswer examRules("BGQExamSimulationConstraints", [](const AnswerContext &to, const QString &) {
    to.add(Enum::RESPONSETYPE_bGQ_ExamSimulationConstraints, to.catalogue.element(u"DriverExams"_s));
});
const ServiceAnswer exams("BGQExamSimulationStatistic", [](const AnswerContext &to, const QString &) {
    if (holds(to, "NVApplicationType"))
        to.state.writeDriverExamResults(to.add(Enum::RESPONSETYPE_bGQ_ExamSimulationStatistic),
                                        SchoolOffice::ratings(to.account).document_element());
});
const ServiceAnswer exam("OfflineBGQExamSimulation", [](const AnswerContext &to, const QString &id) {
    to.state.writeDriverExamRun(to.answers, id, SchoolOffice::ratings(to.account).document_element());
});

} // namespace
