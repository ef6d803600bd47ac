#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

#include <QUuid>

using namespace Qt::StringLiterals;

static const ServiceAnswer status("RoadlensStatus", [](const AnswerContext &to, const QString &) {
    const pugi::xml_node student = to.answers.child(Enum::RESPONSETYPE_StudentData.data());
    if (Xml::text(student, "Roles").split(u';').contains("RoadlensStudent"_L1))
        to.add(Enum::RESPONSETYPE_RoadlensStatus, to.catalogue.element(u"RoadlensStatus"_s));
});

/// An address that is good for one visit.
static const ServiceAnswer token("Token", [](const AnswerContext &to, const QString &wanted) {
    pugi::xml_document document;
    if (!Xml::parse(document, wanted.toUtf8()))
        return;
    const QString key = Xml::text(document.document_element(), "Key");
    Xml::setAttribute(to.add(Enum::RESPONSETYPE_Token), "Url",
                      to.address + u"/visit/"_s + key + u"?token="_s +
                          QUuid::createUuid().toString(QUuid::WithoutBraces));
});
