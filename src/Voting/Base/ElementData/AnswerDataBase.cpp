/*
 * Stores an option's vote count and signals only real changes.
 */
#include "AnswerDataBase.h"

void AnswerDataBase::setVotecount(qsizetype count)
{
    if (std::exchange(m_votecount, count) != count)
        emit votecountChanged();
}

#include "moc_AnswerDataBase.cpp"
