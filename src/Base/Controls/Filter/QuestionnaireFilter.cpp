/*
 * Puts the question sheets and their kind of practice into the tree and tap handling that it
 * inherits.
 */
#include "QuestionnaireFilter.h"

#include "Enum.h"
#include "SessionData.h"

TopicTreeContainer &QuestionnaireFilter::topicContainer() const
{
    return SessionData::questionnaire();
}

int QuestionnaireFilter::practiceType() const
{
    return Enum::PRACTICE_Questionnaire;
}

#include "moc_QuestionnaireFilter.cpp"
