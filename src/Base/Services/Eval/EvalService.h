#pragma once

#include "EvalRequests.h"
#include "SoapClient.h"

/// The driving school's service for questionnaires about the training. Its answers have a field `Result`,
/// which is "Success" or says what is wrong, and a questionnaire's has its document in `Data`.
class EvalService : public QObject
{
public:
    /// Keeps to the address that the configuration has now.
    explicit EvalService(QObject *parent);

    SoapCall *GetQuestionnaire(const GetQuestionnaireRequest &request);
    SoapCall *SubmitAnswers(const SubmitAnswersRequest &request);

private:
    SoapClient m_client;
};
