#pragma once

#include "AnswerEntry.h"

#include <QList>

// What the service of the questionnaires is asked. The fields have the names that its description gives them.

struct GetQuestionnaireRequest
{
    qint32 DrivingSchoolId;
    /// One of the EVAL_POINT_ values.
    QString EvalPoint;
    QString EvalType;
    /// Language keys with ";" between them.
    QString Languages;
};

struct SubmitAnswersRequest
{
    qint32 QuestionnaireId;
    qint32 DrivingSchoolId;
    qint32 LicenseClasses;
    QList<AnswerEntry> Answers;
};
