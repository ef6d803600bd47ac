#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

/// The learning videos, in the language in which the student reads or else in English.
static const ServiceAnswer videos("HelpTree", [](const AnswerContext &to, const QString &type) {
    if (type != "Video"_L1)
        return;
    const pugi::xml_node tree = to.catalogue.element(u"HelpTree_"_s + to.languageKey);
    to.add(Enum::RESPONSETYPE_HelpTree, tree ? tree : to.catalogue.element(u"HelpTree_EN"_s));
});
