/*
 * Turns the requests of the questionnaires into SOAP calls. Each request is packed into one map,
 * whose field names must be those of the service, and the caller gets back the call that the
 * client makes of it.
 */
#include "EvalService.h"

#include "ConfigContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

QVariantMap toMap(const AnswerEntry &answer)
{
    QVariantMap fields{
        {u"AnswerId"_s, answer.AnswerId}, {u"Selected"_s, answer.Selected}, {u"Value"_s, answer.Value}};
    // Only a null text is left out; an empty one is sent as an empty field.
    if (!answer.Text.isNull())
        fields[u"Text"_s] = answer.Text;
    return fields;
}

} // namespace

// The address is read once, so the session's configuration must be there before the service is
// created.
EvalService::EvalService(QObject *parent)
    : QObject(parent), m_client(QUrl(SessionData::config().httpEvalServiceUrl()), 30s)
{
}

SoapCall *EvalService::GetQuestionnaire(const GetQuestionnaireRequest &request)
{
    return m_client.call(u"GetQuestionnaire"_s, {QVariantMap{{u"DrivingSchoolId"_s, request.DrivingSchoolId},
                                                             {u"EvalPoint"_s, request.EvalPoint},
                                                             {u"EvalType"_s, request.EvalType},
                                                             {u"Languages"_s, request.Languages}}});
}

SoapCall *EvalService::SubmitAnswers(const SubmitAnswersRequest &request)
{
    QVariantList answers;
    for (const AnswerEntry &answer : request.Answers)
        answers.append(toMap(answer));
    return m_client.call(u"SubmitAnswers"_s, {QVariantMap{{u"QuestionnaireId"_s, request.QuestionnaireId},
                                                          {u"DrivingSchoolId"_s, request.DrivingSchoolId},
                                                          {u"LicenseClasses"_s, request.LicenseClasses},
                                                          {u"Answers"_s, answers}}});
}
