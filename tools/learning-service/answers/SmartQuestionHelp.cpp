#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

/// The help with that id or key; nothing when there is none.
ServiceAnswer::Write answerBy(const char *attribute)
{
    return [attribute](const AnswerContext &to, const QString &value) {
        const pugi::xml_node help = to.catalogue.element(u"SmartQuestionHelps"_s)
                                        .find_child_by_attribute(attribute, value.toUtf8().constData());
        if (!help)
            return;
        to.add(Enum::RESPONSETYPE_SmartQuestionHelp, help.child("SmartQuestionHelp"));
        const auto textIn = [&](const QString &language) {
            return help.find_child_by_attribute("SmartQuestionHelpText", "LanguageKey",
                                                language.toUtf8().constData());
        };
        const pugi::xml_node text = textIn(to.languageKey);
        to.add(Enum::RESPONSETYPE_SmartQuestionHelpText, text ? text : textIn(u"EN"_s));
    };
}

} // namespace

static const ServiceAnswer byId("SmartQuestionHelpId", answerBy("Id"));
static const ServiceAnswer byKey("SmartQuestionHelpKey", answerBy("Key"));
