#include "SchoolOffice.h"

#include "DriverQuestions.h"
#include "Enum.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

const QString Refusal = u"Refusal"_s;
const QString Ratings = u"InstructorRatings"_s;

bool keepRefusal(ServiceAccount &account, bool isWanted)
{
    pugi::xml_document document;
    pugi::xml_node refusal = document.append_child("Refusal");
    Xml::setAttribute(refusal, "Next", isWanted ? u"true"_s : u"false"_s);
    return account.keep(Refusal, refusal);
}

/// A point for every dozen words: this instructor likes thorough answers.
int rate(const QString &answer)
{
    return std::min(DriverQuestions::OpenPoints, int(answer.simplified().count(u' ')) / 12 + 1);
}

bool rateExams(ServiceAccount &account)
{
    pugi::xml_document kept = SchoolOffice::ratings(account);
    if (!kept.document_element())
        kept.append_child("Ratings");
    bool isRated = false;
    for (const auto &[timestamp, document] : account.runs()) {
        const pugi::xml_node run = document.document_element();
        const char *id = run.child("Exam").attribute("ExamId").value();
        if (Xml::integer(run, "ProductId") != Enum::PRODUCT_BGQ || !run.attribute("Completed") ||
            kept.document_element().find_child_by_attribute("ExamId", id))
            continue;
        pugi::xml_node exam = kept.document_element().append_child("Exam");
        Xml::setAttribute(exam, "ExamId", QString::fromUtf8(id));
        for (const pugi::xpath_node &answer : run.select_nodes("Question/Variant[@OpenAnswer]")) {
            pugi::xml_node question = exam.append_child("Question");
            Xml::setAttribute(question, "QuestionId", Xml::text(answer.node().parent(), "QuestionId"));
            Xml::setNumber(question, "InstructorRating", rate(Xml::text(answer.node(), "OpenAnswer")));
        }
        isRated = true;
    }
    return isRated && account.keep(Ratings, kept.document_element());
}

} // namespace

pugi::xml_document SchoolOffice::ratings(const ServiceAccount &account)
{
    return account.kept(Ratings);
}

bool SchoolOffice::answer(ServiceAccount &account, const QString &answer)
{
    if (answer == "refuse"_L1)
        return keepRefusal(account, true);
    if (answer == "rate"_L1)
        return rateExams(account);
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
