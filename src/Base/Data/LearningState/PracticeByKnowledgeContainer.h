#pragma once

#include <memory>
#include <vector>

#include "DelayedActionCollector.h"
#include "KnowledgeStatusData.h"

/// The student's answers grouped by field of knowledge: the basic one, which all licence classes share, and
/// the additional one of each class.
class PracticeByKnowledgeContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Status = std::shared_ptr<KnowledgeStatusData>;

    using DelayedActionCollector::DelayedActionCollector;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    /// Null when the account has none.
    Status basicKnowledgeStatus() const { return m_basicStatus; }
    const QList<Status> &knowledgeStatusList() const { return m_statusList; }
    /// Null when there is none with that id.
    Status getKnowledgeStatus(double id) const;

    /// Folds a finished practice by knowledge in.
    void applyPracticeData(const PracticeData &data);

    int answeredCount() const { return correctCount() + wrongCount(); }
    int correctCount() const { return sum(&KnowledgeStatusData::correct); }
    int wrongCount() const { return sum(&KnowledgeStatusData::wrong); }
    int totalCount() const { return sum(&KnowledgeStatusData::total); }
    int unansweredCount() const { return sum(&KnowledgeStatusData::notAnswered); }
    /// The service keeps no open answers here.
    int openAnsweredCount() const { return 0; }

signals:
    /// New data replaced all stored answers, runs folded in before included.
    void loaded();

private:
    int sum(int (KnowledgeStatusData::*count)() const) const;

    bool m_loaded = false;
    Status m_basicStatus;
    QList<Status> m_statusList;
};
