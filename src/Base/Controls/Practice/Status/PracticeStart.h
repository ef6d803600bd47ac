#pragma once

#include "QuestionStatus.h"

#include <QList>

/// Practises the questions of a topic or a field of knowledge, from the first that is not answered yet. Once
/// all are, the student looks through them.
void startOrReviewPractice(double practiceType, double practiceId, const QList<QuestionStatus> &questions);
