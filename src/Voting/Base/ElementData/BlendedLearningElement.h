#pragma once

#include "ElementBase.h"

#include <QObject>

class BlendedLearningVote;
using BlendedLearningVotes = QList<std::shared_ptr<BlendedLearningVote>>;

/// How the class did in the final tests of a course.
class BlendedLearningStatistic : public QObject
{
    Q_OBJECT

public:
    /// So many attempts of each student count.
    int maxAttempts() const { return m_maxAttempts; }
    void setMaxAttempts(int maxAttempts);
    const BlendedLearningVotes &votes() const { return m_votes; }
    void setVotes(const BlendedLearningVotes &votes);

    virtual int numTotal() const = 0;
    virtual int numSuccess() const = 0;
    int numFailure() const { return numTotal() - numSuccess(); }
    /// Fractions from 0 to 1, and as texts.
    double percentSuccess() const { return fraction(numSuccess()); }
    double percentFailure() const { return fraction(numFailure()); }
    QString percentSuccessString() const { return percentage(percentSuccess()); }
    QString percentFailureString() const { return percentage(percentFailure()); }

signals:
    void maxAttemptsChanged();
    /// So have the numbers.
    void votesChanged();

protected:
    BlendedLearningStatistic(int maxAttempts, const BlendedLearningVotes &votes)
        : m_maxAttempts(maxAttempts), m_votes(votes)
    {
    }

private:
    double fraction(int count) const;
    static QString percentage(double fraction);

    int m_maxAttempts;
    BlendedLearningVotes m_votes;
};

/// One question of the final test, over all attempts.
class BlendedLearningTopicData : public BlendedLearningStatistic
{
    Q_OBJECT

public:
    BlendedLearningTopicData(const pugi::xml_node &data, int maxAttempts,
                             const BlendedLearningVotes &votes = {})
        : BlendedLearningStatistic(maxAttempts, votes),
          m_id(Xml::text(data, "id")),
          m_index(Xml::integer(data, "index")),
          m_text(Xml::text(data, "text"))
    {
    }

    QString id() const { return m_id; }
    int index() const { return m_index; }
    QString text() const { return m_text; }

    int numTotal() const override;
    /// A question that is missing from an attempt was not answered correctly.
    int numSuccess() const override;

private:
    QString m_id;
    int m_index;
    QString m_text;
};

/// The final test as a whole, in one attempt.
class BlendedLearningAttemptData : public BlendedLearningStatistic
{
    Q_OBJECT

public:
    BlendedLearningAttemptData(int numAttempt, int maxAttempts, const BlendedLearningVotes &votes = {})
        : BlendedLearningStatistic(maxAttempts, votes), m_numAttempt(numAttempt)
    {
    }

    /// Counted from 1.
    int numAttempt() const { return m_numAttempt; }

    int numTotal() const override;
    int numSuccess() const override;

private:
    int m_numAttempt;
};

/// Opens a course instead of a question.
class BlendedLearningElement : public ElementBase
{
public:
    using ElementBase::ElementBase;

    /// Where the course lies; null when none is named.
    QString rootDocument() const { return Xml::text(data(), "rootDocument"); }
    int maxAttempts() const;

    /// New ones at each call, still without votes.
    QList<std::shared_ptr<BlendedLearningTopicData>> topics() const;
    QList<std::shared_ptr<BlendedLearningAttemptData>> attempts() const;
};
