#pragma once

#include <QObject>
#include <QPointer>
#include <QSet>

#include <deque>
#include <functional>
#include <memory>

#include <pugixml.hpp>

#include "PracticeData.h"

class ExamSimulationCompilation;
class IQuestion;
class IRequest;
class PracticeDataSubmission;

/// How answers go to the service.
struct Upload
{
    /// Behind the loading screen. What goes without the student asks nothing when it fails, and is sent
    /// later.
    bool isShown = false;
    /// Also with nothing to send, and when the app was offline until now.
    bool isForced = false;
};

struct ClearOptions
{
    /// It leaves the device as well, as if it had not been, and is not offered again: only its marks stay.
    bool isCancelled = false;
};

struct SaveOptions
{
    /// The run goes on and keeps its record.
    bool isRunning = false;
};

/// Keeps the records of runs from their first answer until the service has confirmed them: on the device, in
/// the learning state, and on their way to the service.
class PracticeDataContainer : public QObject
{
    Q_OBJECT

public:
    using Record = std::shared_ptr<PracticeData>;
    /// Runs once when an upload has ended. False: it was given up, and the records still wait on the device.
    using Callback = std::function<void(bool confirmed)>;

    explicit PracticeDataContainer(QObject *parent = nullptr);
    ~PracticeDataContainer() override;

    /// Follows the learning state: what is loaded anew lacks the runs that the service does not have yet.
    void registerEventListener();

    /// Forgets all records; their copies on the device stay.
    void cleanup();

    /// The record into which the running practice or exam of this kind writes, and of this topic or the like.
    /// One that does not fit is handed over first.
    Record getPracticeData(int practiceType, double practiceId = std::numeric_limits<double>::quiet_NaN());

    /// A new record for a new exam. An exam that was not finished is handed over first.
    Record startExamData(int practiceType, std::shared_ptr<ExamSimulationCompilation> exam);

    /// The record of the exam that runs or ran last; null when there is none.
    Record examData() const { return m_currentExamData; }

    /// The exam that the student is taking, or that waits for its next part.
    bool isRunningExam(const PracticeData &run) const;

    /// The student has finished the exam, which the service may not know yet.
    bool isFinished(const QString &examId) const;

    /// Forgets the exam.
    void clearExamData(ClearOptions options = {});

    /// Records the student's tap on the mark of a question. The last one holds: no other run may bring an
    /// earlier mark back.
    void setMark(PracticeData &record, const IQuestion &question, bool marked);

    /// Stores the record on the device and, unless the run goes on, hands it over.
    void save(Record record, SaveOptions options = {});

    /// Hands a record that the device has kept over to the learning state and the next upload, unless its run
    /// waits already. False when it holds nothing.
    bool addPendingPracticeData(const Record &record);

    /// Sends what waits, about 200 questions at a time. Offline, and with nothing to send, it ends at once
    /// unless it is forced.
    void submit(Callback callback = {}, Upload upload = {});

    /// Takes the record of an exam that the service keeps, to go on with it or to look at it.
    void loadFromXML(const pugi::xml_node &element);

    /// Answers of the product that the service has not confirmed.
    int getAnsweredQuestionCount(int productId) const;

private:
    /// The same for a record of this session, which takes the place of an earlier state of its run.
    bool handOver(const Record &record);
    /// Empties the slot and hands over what it held, unless a finished exam did so itself.
    void release(Record &slot);
    /// Only what has changed, unless the whole record is asked for.
    void store(PracticeData &record, bool whole) const;
    /// Sends the marks of an exam that itself is given up.
    void keepMarks(const PracticeData &exam);
    /// Deletes the stored copy of a record that neither runs nor waits any more.
    void forget(const Record &record) const;
    bool isNeeded(const Record &record) const;
    /// What the service has not confirmed.
    QList<Record> waitingRecords() const;
    /// Those of the running practice and the running exam.
    QList<Record> runningRecords() const;

    /// The student waits for the last submission, and so for all before it.
    void showLoading();
    void sendNextSubmission();
    /// Asks first for each exam that another device may have finished.
    void sendSubmission();
    /// Calls the handlers as long as nothing else has taken the request's place.
    void follow(IRequest *request, const std::function<void()> &done, const std::function<void()> &failed);
    void checkExam(const Record &record);
    /// The service holds the exam as finished. If that was another device, the answers here count nowhere.
    void dropExam(const Record &record);
    void onDelivered();
    void endSubmission();
    void onFailed();
    /// Puts what is on its way back among the waiting records.
    void submissionFailed();

    /// Folds a run into the learning state, or into only one container of it.
    void applyPracticeData(const PracticeData &run, const QObject *only = nullptr);
    template <typename Container>
    void follow(const Container &container);
    void applyToReloaded();

    Record m_currentPracticeData;
    Record m_currentExamData;
    QList<Record> m_pendingPracticeDataList;
    /// The service did not take them. They are tried again at the next log-in.
    QList<Record> m_refusedPracticeDataList;
    std::deque<std::unique_ptr<PracticeDataSubmission>> m_pendingSubmissionList;
    std::unique_ptr<PracticeDataSubmission> m_currentSubmission;
    QPointer<IRequest> m_currentRequest;
    /// Time stamps of the runs whose answers and time have been added to the learning state.
    QSet<qint64> m_countedRuns;
    QSet<const QObject *> m_reloadedContainers;
    /// The service has other results than those shown here.
    bool m_lacksExams = false;
};
