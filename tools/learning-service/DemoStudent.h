#pragma once

#include "ServiceAccount.h"

#include <QRandomGenerator>
#include <QSet>

/// Learns for some weeks in a demo account, so that every screen has something to show: always the same, and
/// always up to the present day.
class DemoStudent
{
public:
    /// Days since the first practice.
    static constexpr int Days = 27;

    DemoStudent(const ServiceCatalogue &catalogue, ServiceAccount &account);

    /// Both are false when the disk refuses it.
    bool learn();
    /// Takes the exam of bus drivers, which the student and the instructor have rated.
    bool takeDriverExam();

private:
    struct Question
    {
        qint64 id;
        int variantId;
    };

    QList<Question> withAnyVariant(const QList<qint64> &ids);
    /// Answers the questions, the given number of them wrongly.
    void answer(pugi::xml_node run, const QList<Question> &questions, int wrongCount);
    void practiseStep(pugi::xml_node run, int wrongCount);
    void takeExam(pugi::xml_node run, int wrongCount);

    const ServiceCatalogue &m_catalogue;
    ServiceAccount &m_account;
    QRandomGenerator m_random;
    /// Questions whose last answer was right.
    QSet<qint64> m_known;
    /// The current step of the learning path, and what is left of it.
    pugi::xml_node m_step;
    QList<qint64> m_stepQuestionIds;
    int m_examCount = 0;
};
