#include "Enum.h"
#include "ServiceAnswer.h"
#include "ServiceCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

static const ServiceAnswer status("RoadlensStatus", [](const AnswerContext &to, const QString &) {
    const pugi::xml_node student = to.answers.child(Enum::RESPONSETYPE_StudentData.data());
    if (Xml::text(student, "Roles").split(u';').contains("RoadlensStudent"_L1))
        to.add(Enum::RESPONSETYPE_RoadlensStatus, to.catalogue.element(u"RoadlensStatus"_s));
});
