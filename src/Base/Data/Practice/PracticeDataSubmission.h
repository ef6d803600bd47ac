#pragma once

#include <QList>

#include <functional>
#include <memory>

class IRequest;
class PracticeData;

/// Records that travel to the service in one request.
class PracticeDataSubmission
{
public:
    using Record = std::shared_ptr<PracticeData>;
    using Callback = std::function<void(bool confirmed)>;

    PracticeDataSubmission(const QList<Record> &list, Callback callback, bool showProgress);

    const QList<Record> &list() const { return m_list; }
    const Callback &callback() const { return m_callback; }
    bool showProgress() const { return m_showProgress; }
    void setShowProgress(bool show) { m_showProgress = show; }

    int getAnsweredQuestionCount(int productId) const;

    /// Queues the request, the oldest record first. It asks for what the records change in the learning
    /// state, and for the results of all exams if need be.
    IRequest *submit(bool reloadsExams);

    /// An exam that another device may have finished, each of them once; null when there is none left.
    Record takeDoubtful();
    void drop(const Record &record) { m_list.removeOne(record); }
    /// Sends another state of the exam that was asked for.
    void replace(const Record &record, const Record &by) { m_list.replace(m_list.indexOf(record), by); }

    /// The service has them: gives the records away.
    QList<Record> takeConfirmed() { return std::exchange(m_list, {}); }

private:
    QList<Record> m_list;
    Callback m_callback;
    bool m_showProgress;
    /// The time stamps of the exams that were asked for.
    QList<qint64> m_checked;
};
