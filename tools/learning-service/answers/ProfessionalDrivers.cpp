#include "AccountState.h"
#include "Enum.h"
#include "ServiceAnswer.h"

using namespace Qt::StringLiterals;

// Professional drivers learn with the questions that everybody has: the school has none of their own.

namespace {

struct Product
{
    /// Who has it holds the product.
    const char *feature;
    QLatin1String questions;
    QLatin1String questionTexts;
    QLatin1String cards;
};

const Product Products[] = {
    {"NVApplicationType", Enum::RESPONSETYPE_bGQ_QuestionList, Enum::RESPONSETYPE_bGQ_QuestionTextList,
     Enum::RESPONSETYPE_bGQ_FlashCardQuestionList},
    {"BKFApplicationType", Enum::RESPONSETYPE_BKF_QuestionList, Enum::RESPONSETYPE_BKF_QuestionTextList,
     Enum::RESPONSETYPE_BKF_FlashCardQuestionList},
};

bool holds(const AnswerContext &to, const char *feature)
{
    const pugi::xml_node features = to.catalogue.element(to.account.kind()).child("ApplicationFeatureList");
    return features.find_child_by_attribute("Key", feature);
}

void writeTexts(const AnswerContext &to, QLatin1String name, const QString &file)
{
    for (const QString &language : to.languageKeys) {
        if (const pugi::xml_node texts = to.catalogue.element(file + u'_' + language))
            to.add(name, texts);
    }
}

ServiceAnswer::Write topics(const char *feature, QLatin1String name)
{
    return [=](const AnswerContext &to, const QString &) {
        if (holds(to, feature))
            to.state.writeTopicAnswers(to.add(name, to.catalogue.element(u"Topics"_s)));
    };
}

ServiceAnswer::Write topicTexts(QLatin1String name)
{
    return [=](const AnswerContext &to, const QString &) { writeTexts(to, name, u"TopicTexts"_s); };
}

const ServiceAnswer questions("NVQuestionList", [](const AnswerContext &to, const QString &) {
    for (const Product &product : Products) {
        if (!holds(to, product.feature))
            continue;
        to.add(product.questions, to.catalogue.element(u"QuestionList"_s));
        writeTexts(to, product.questionTexts, u"QuestionTextList"_s);
    }
});

const ServiceAnswer cards("NVFlashCardV2Statistic", [](const AnswerContext &to, const QString &) {
    for (const Product &product : Products) {
        if (holds(to, product.feature))
            to.state.writeFlashCards(to.add(product.cards));
    }
});

const ServiceAnswer bgqTopics("BGQOfflineTopicTree",
                              topics("NVApplicationType", Enum::RESPONSETYPE_bGQ_Topics));
const ServiceAnswer bkfTopics("BKFOfflineTopicTree",
                              topics("BKFApplicationType", Enum::RESPONSETYPE_BKF_Topics));
const ServiceAnswer bgqTopicTexts("BGQOfflineTopicTreeText", topicTexts(Enum::RESPONSETYPE_bGQ_TopicTexts));
const ServiceAnswer bkfTopicTexts("BKFOfflineTopicTreeText", topicTexts(Enum::RESPONSETYPE_BKF_TopicTexts));

} // namespace
