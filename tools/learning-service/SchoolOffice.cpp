#include "SchoolOffice.h"

#include "Enum.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

const QString Refusal = u"Refusal"_s;

bool keepRefusal(ServiceAccount &account, bool isWanted)
{
    pugi::xml_document document;
    pugi::xml_node refusal = document.append_child("Refusal");
    Xml::setAttribute(refusal, "Next", isWanted ? u"true"_s : u"false"_s);
    return account.keep(Refusal, refusal);
}

} // namespace

bool SchoolOffice::answer(ServiceAccount &account, const QString &answer)
{
    if (answer == "refuse"_L1)
        return keepRefusal(account, true);
    if (answer != "confirm"_L1 && answer != "decline"_L1)
        return false;
    const QString status =
        answer == "confirm"_L1 ? Enum::CALENDAR_EVENT_STATUS_Confirmed : Enum::CALENDAR_EVENT_STATUS_Denied;
    pugi::xml_document kept = account.kept(u"Appointments"_s);
    bool isAnswered = false;
    for (pugi::xml_node appointment : kept.document_element()) {
        if (Xml::text(appointment, "Status") != Enum::CALENDAR_EVENT_STATUS_Requested)
            continue;
        Xml::setAttribute(appointment, "Status", status);
        isAnswered = true;
    }
    return isAnswered && account.keep(u"Appointments"_s, kept.document_element());
}

bool SchoolOffice::takeRefusal(ServiceAccount &account)
{
    const pugi::xml_document refusal = account.kept(Refusal);
    return Xml::flag(refusal.document_element(), "Next") && keepRefusal(account, false);
}
