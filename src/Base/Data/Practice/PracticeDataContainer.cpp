#include "PracticeDataContainer.h"

#include "BGQExamSimulationStatistic.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "IDataCache.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "IRequest.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "PracticeByKnowledgeContainer.h"
#include "PracticeDataSubmission.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "Student.h"
#include "TopicTreeContainer.h"

#include <algorithm>
#include <utility>

using namespace Qt::StringLiterals;

namespace {
/// A batch closes when it holds more questions than this.
constexpr int BatchQuestionCount = 200;

/// The same run, perhaps at another moment: an exam that was taken up again has a record of its own.
auto isSameRunAs(const std::shared_ptr<PracticeData> &record)
{
    return [record](const std::shared_ptr<PracticeData> &other) {
        return other->timestamp() == record->timestamp() && other->productId() == record->productId() &&
               other->practiceType() == record->practiceType();
    };
}

/// What is added last is the newest state of its run.
void addNewest(QList<std::shared_ptr<PracticeData>> &list, const std::shared_ptr<PracticeData> &record)
{
    list.removeIf(isSameRunAs(record));
    list.append(record);
}

/// Each device may have answers that the other one lacks. Where both have one, that of the device counts on
/// which the student goes on or has finished the exam.
void takeOver(PracticeData &exam, const PracticeData &other, bool isLeft)
{
    for (const PracticeDataQuestion &answered : other.questionList()) {
        const qint64 id = answered.questionId();
        if (!answered.isAnswered() || (!isLeft && exam.hasDecided(id)))
            continue;
        PracticeDataQuestion &question = exam.provideQuestion(id);
        const quint32 time = std::max(question.timeUsed(), answered.timeUsed());
        question.applyPracticeData(answered);
        question.setTimeUsed(time);
    }
}
} // namespace

PracticeDataContainer::PracticeDataContainer(QObject *parent) : QObject(parent) {}

PracticeDataContainer::~PracticeDataContainer() = default;

void PracticeDataContainer::cleanup()
{
    m_currentPracticeData.reset();
    m_currentExamData.reset();
    m_pendingPracticeDataList.clear();
    m_refusedPracticeDataList.clear();
    m_pendingSubmissionList.clear();
    m_currentSubmission.reset();
    m_currentRequest.clear();
    m_countedRuns.clear();
    m_reloadedContainers.clear();
    m_lacksExams = false;
    PracticeData::forgetTimestamps();
}

PracticeDataContainer::Record PracticeDataContainer::getPracticeData(int practiceType, double practiceId)
{
    const int productId = StatusData::instance().currentProductId();
    Record &slot = PracticeData::isExam(productId, practiceType) ? m_currentExamData : m_currentPracticeData;
    const auto isOther = [practiceId](double id) {
        return id != practiceId && !(qIsNaN(id) && qIsNaN(practiceId));
    };
    if (slot &&
        (slot->productId() != productId || slot->isIncompatible(practiceType) || isOther(slot->practiceId())))
        release(slot);
    if (!slot) {
        slot = std::make_shared<PracticeData>(productId, practiceType);
        slot->setPracticeId(practiceId);
    }
    return slot;
}

PracticeDataContainer::Record
PracticeDataContainer::startExamData(int practiceType, std::shared_ptr<ExamSimulationCompilation> exam)
{
    release(m_currentExamData);
    if (exam)
        SessionData::settings().setLocalExamCancelled(exam->examSimulationId(), false);
    const Record record = getPracticeData(practiceType);
    record->setExam(std::move(exam));
    return record;
}

void PracticeDataContainer::release(Record &slot)
{
    const Record record = std::exchange(slot, nullptr);
    if (!record || (record->isExam() && record->completed()))
        return;
    // One that was only looked at is no newer than what waits.
    if (!(record->isStored() ? handOver(record) : addPendingPracticeData(record)))
        forget(record);
}

bool PracticeDataContainer::isRunningExam(const PracticeData &run) const
{
    // Professional drivers also rate their answers in one that was cut off.
    return &run == m_currentExamData.get() && !run.completed() &&
           !(run.isProfessional() && run.practiceType() == Enum::PRACTICE_bGQ_ExamSimulationReview);
}

bool PracticeDataContainer::isFinished(const QString &examId) const
{
    return std::ranges::any_of(waitingRecords(), [&examId](const Record &record) {
        return record->completed() && record->exam() && record->exam()->examSimulationId() == examId;
    });
}

void PracticeDataContainer::clearExamData(ClearOptions options)
{
    const Record record = std::exchange(m_currentExamData, nullptr);
    if (!record || !options.isCancelled)
        return;
    if (record->exam())
        SessionData::settings().setLocalExamCancelled(record->exam()->examSimulationId(), true);
    keepMarks(*record);
    forget(record);
}

void PracticeDataContainer::keepMarks(const PracticeData &exam)
{
    const auto marks = std::make_shared<PracticeData>(exam.productId(), Enum::PRACTICE_Review);
    for (const PracticeDataQuestion &question : exam.questionList()) {
        if (const auto mark = question.mark())
            marks->provideQuestion(question.questionId())
                .setMark(question.variantList().front().variantId(), *mark);
    }
    if (!marks->isEmpty())
        save(marks);
}

void PracticeDataContainer::setMark(PracticeData &record, const IQuestion &question, bool marked)
{
    if (record.isTrial())
        return;
    // The rating of an exam is sent with all of the exam once more.
    for (const Record &other : waitingRecords() + QList{m_currentPracticeData, m_currentExamData}) {
        PracticeDataQuestion *entry = other && other->productId() == record.productId()
                                          ? other->getQuestion(question.questionId())
                                          : nullptr;
        if (entry && entry->clearMark() && other.get() != &record && isNeeded(other))
            store(*other, true);
    }
    record.provideQuestion(question.questionId()).setMark(question.currentVariant()->variantId(), marked);
    SessionData::getFlashCardByProductId(question.productId()).setDifficult(question.questionId(), marked);
}

void PracticeDataContainer::save(Record record, SaveOptions options)
{
    // What the student has just done counts, whatever became of an earlier state.
    if (!options.isRunning)
        record->setDetached(false);
    if (!record->isTrial() && (record->exam() || !record->isEmpty()))
        store(*record, !options.isRunning);
    if (!options.isRunning) {
        if (record == m_currentPracticeData)
            m_currentPracticeData.reset();
        if (!handOver(record))
            forget(record);
    }
    const bool isPractising = StatusData::instance().currentState() == Enum::STATE_Question;
    IStatusManager::instance().notifyRemainingOfflineQuestionCountChanged({.mayWarn = isPractising});
}

void PracticeDataContainer::store(PracticeData &record, bool whole) const
{
    // The changes are added before the whole record as well: should the app end in between, both tell the
    // same.
    IDataCache &cache = IDataCache::instance();
    pugi::xml_document changes;
    const bool isAppended =
        record.isStored() && cache.appendPracticeData(record.timestamp(), record.changesToXML(changes));
    if (isAppended && !whole) {
        record.setStored(true);
        return;
    }
    pugi::xml_document all;
    record.setStored(cache.savePracticeData(record.timestamp(), record.toXML(all, false)));
}

void PracticeDataContainer::forget(const Record &record) const
{
    if (!isNeeded(record))
        IDataCache::instance().deletePracticeData(record->timestamp());
}

bool PracticeDataContainer::isNeeded(const Record &record) const
{
    // The device has one copy of each run.
    return std::ranges::any_of(runningRecords() + waitingRecords(), [&record](const Record &other) {
        return other->timestamp() == record->timestamp();
    });
}

QList<PracticeDataContainer::Record> PracticeDataContainer::runningRecords() const
{
    QList<Record> records;
    if (m_currentPracticeData)
        records.append(m_currentPracticeData);
    if (m_currentExamData && isRunningExam(*m_currentExamData))
        records.append(m_currentExamData);
    return records;
}

QList<PracticeDataContainer::Record> PracticeDataContainer::waitingRecords() const
{
    QList<Record> records;
    const auto add = [&records](const QList<Record> &list) {
        // A running exam may be on its way and wait again.
        for (const Record &record : list) {
            if (!records.contains(record))
                records.append(record);
        }
    };
    if (m_currentSubmission)
        add(m_currentSubmission->list());
    for (const auto &submission : m_pendingSubmissionList)
        add(submission->list());
    add(m_pendingPracticeDataList);
    add(m_refusedPracticeDataList);
    return records;
}

bool PracticeDataContainer::addPendingPracticeData(const Record &record)
{
    // What the device keeps is read with each log-in and each new catalogue, and may be waiting already.
    const QList<Record> waiting = waitingRecords();
    const bool isCopy = !waiting.contains(record) && std::ranges::any_of(waiting, isSameRunAs(record));
    return isCopy || handOver(record);
}

bool PracticeDataContainer::handOver(const Record &record)
{
    if (record->isEmpty() || record->isTrial())
        return false;
    if (!record->isDetached())
        applyPracticeData(*record);
    m_refusedPracticeDataList.removeIf(isSameRunAs(record));
    addNewest(m_pendingPracticeDataList, record);
    return true;
}

void PracticeDataContainer::submit(Callback callback, Upload upload)
{
    if (!upload.isForced && (StatusData::instance().offlineMode() || m_pendingPracticeDataList.isEmpty())) {
        if (callback)
            callback(true);
        return;
    }
    QList<Record> batch;
    qsizetype questionCount = 0;
    for (const Record &record : std::exchange(m_pendingPracticeDataList, {})) {
        if (questionCount > BatchQuestionCount) {
            m_pendingSubmissionList.push_back(std::make_unique<PracticeDataSubmission>(
                std::exchange(batch, {}), Callback(), upload.isShown));
            questionCount = 0;
        }
        batch.append(record);
        questionCount +=
            record->exam() ? record->exam()->questionCount() : qsizetype(record->questionList().size());
    }
    m_pendingSubmissionList.push_back(
        std::make_unique<PracticeDataSubmission>(batch, std::move(callback), upload.isShown));
    if (upload.isShown)
        showLoading();
    sendNextSubmission();
}

void PracticeDataContainer::showLoading()
{
    for (const auto &submission : m_pendingSubmissionList)
        submission->setShowProgress(true);
    if (m_currentSubmission)
        m_currentSubmission->setShowProgress(true);
    if (m_currentRequest)
        IRequestManager::instance().showLoading(*m_currentRequest);
}

void PracticeDataContainer::sendNextSubmission()
{
    if (m_currentSubmission || m_pendingSubmissionList.empty())
        return;
    m_currentSubmission = std::move(m_pendingSubmissionList.front());
    m_pendingSubmissionList.pop_front();
    sendSubmission();
}

void PracticeDataContainer::sendSubmission()
{
    // The student may have gone offline since the last answer.
    if (StatusData::instance().offlineMode())
        return submissionFailed();
    if (const Record exam = m_currentSubmission->takeDoubtful())
        return checkExam(exam);
    for (const Record &record : m_currentSubmission->list()) {
        if (record->exam() && record->noteSending())
            store(*record, true);
    }
    IRequest *request = m_currentSubmission->submit(m_lacksExams);
    follow(
        request,
        [this] {
            m_lacksExams = false;
            endSubmission();
        },
        [this] { onFailed(); });
    connect(request, &IRequest::delivered, this, [this, request] {
        if (m_currentRequest == request)
            onDelivered();
    });
}

void PracticeDataContainer::follow(IRequest *request, const std::function<void()> &done,
                                   const std::function<void()> &failed)
{
    m_currentRequest = request;
    const auto call = [this, request](const std::function<void()> &handler) {
        return [this, request, handler] {
            if (m_currentRequest == request)
                handler();
        };
    };
    connect(request, &IRequest::done, this, call(done));
    connect(request, &IRequest::failed, this, call(failed));
}

void PracticeDataContainer::checkExam(const Record &record)
{
    IRequest *request = IRequestManager::instance().checkExam(record->exam()->examSimulationId(),
                                                              m_currentSubmission->showProgress());
    const auto onAnswer = [this, request, record] {
        const Record known = PracticeData::fromXML(request->element(Enum::RESPONSETYPE_Questions));
        const bool isRunning = isRunningExam(*record);
        if (known->completed()) {
            // What the service holds as finished stays as it is.
            dropExam(record);
        } else if (record->lacksAnswersOf(*known)) {
            // The screen shows a running exam, which stays as it is: the service gets a copy.
            pugi::xml_document copy;
            const Record whole = isRunning ? PracticeData::fromXML(record->toXML(copy, false)) : record;
            takeOver(*whole, *known, !isRunning && !record->completed());
            m_currentSubmission->replace(record, whole);
        }
        sendSubmission();
    };
    const auto onFailure = [this, request] {
        // A service that does not tell gets the answers all the same.
        if (request->isNotTaken())
            sendSubmission();
        else
            submissionFailed();
    };
    follow(request, onAnswer, onFailure);
}

void PracticeDataContainer::dropExam(const Record &record)
{
    m_currentSubmission->drop(record);
    // Whoever still takes it hears of that at the end.
    if (isRunningExam(*record))
        return;
    // It may have been handed over more than once.
    m_pendingPracticeDataList.removeOne(record);
    for (const auto &submission : m_pendingSubmissionList)
        submission->drop(record);
    m_lacksExams = true;
    if (record == m_currentExamData)
        m_currentExamData.reset();
    keepMarks(*record);
    if (record->completed())
        showMessage(getText(u"ExamSimulation.FinishedElsewhere"_s));
    forget(record);
}

void PracticeDataContainer::onDelivered()
{
    for (const Record &record : m_currentSubmission->takeConfirmed())
        forget(record);
}

void PracticeDataContainer::endSubmission()
{
    const auto submission = std::exchange(m_currentSubmission, nullptr);
    m_currentRequest.clear();
    if (submission->callback())
        FrameClock::instance().callLater(this, [callback = submission->callback()] { callback(true); });
    sendNextSubmission();
}

void PracticeDataContainer::onFailed()
{
    if (!m_currentRequest->isNotTaken())
        return submissionFailed();
    const QList<Record> records = m_currentSubmission->list();
    if (records.size() == 1) {
        records.first()->setDetached(true);
        store(*records.first(), true);
        m_refusedPracticeDataList += records;
        return endSubmission();
    }
    // Any of them may be the reason. Each by itself holds up no other.
    const auto submission = std::exchange(m_currentSubmission, nullptr);
    Callback callback = submission->callback();
    for (auto record = records.rbegin(); record != records.rend(); ++record)
        m_pendingSubmissionList.push_front(std::make_unique<PracticeDataSubmission>(
            QList{*record}, std::exchange(callback, {}), submission->showProgress()));
    sendNextSubmission();
}

void PracticeDataContainer::submissionFailed()
{
    auto submissions = std::exchange(m_pendingSubmissionList, {});
    if (m_currentSubmission)
        submissions.push_front(std::move(m_currentSubmission));
    m_currentRequest.clear();
    const QList<Record> later = std::exchange(m_pendingPracticeDataList, {});
    for (const auto &submission : submissions) {
        for (const Record &record : submission->list())
            addNewest(m_pendingPracticeDataList, record);
        if (submission->callback())
            FrameClock::instance().callLater(this, [callback = submission->callback()] { callback(false); });
    }
    for (const Record &record : later)
        addNewest(m_pendingPracticeDataList, record);
}

void PracticeDataContainer::loadFromXML(const pugi::xml_node &element)
{
    const Record record = PracticeData::fromXML(element);
    record->dropOldMarks(SessionData::getFlashCardByProductId(record->productId()));
    record->setShared(!record->completed());
    Record &slot = record->isExam() ? m_currentExamData : m_currentPracticeData;
    // An earlier state of the same run is outdated.
    if (slot && slot->timestamp() != record->timestamp())
        release(slot);
    slot = record;
}

int PracticeDataContainer::getAnsweredQuestionCount(int productId) const
{
    int count = m_currentPracticeData ? m_currentPracticeData->getAnsweredQuestionCount(true) : 0;
    for (const Record &record : waitingRecords()) {
        // What is refused for good must not use up the offline practice.
        if (record->productId() == productId && !m_refusedPracticeDataList.contains(record))
            count += record->getAnsweredQuestionCount(true);
    }
    return count;
}

template <typename Container>
void PracticeDataContainer::follow(const Container &container)
{
    connect(&container, &Container::loaded, this, [this, &container] {
        m_reloadedContainers.insert(&container);
        applyToReloaded();
    });
}

void PracticeDataContainer::registerEventListener()
{
    for (const int productId : {Enum::PRODUCT_TARNWICK, Enum::PRODUCT_BGQ, Enum::PRODUCT_BKF}) {
        follow(SessionData::getTopicTreeByProductId(productId));
        follow(SessionData::getFlashCardByProductId(productId));
        connect(&SessionData::getQuestionsByProductId(productId), &QuestionCacheContainer::change, this,
                &PracticeDataContainer::applyToReloaded);
    }
    follow(SessionData::questionnaire());
    follow(SessionData::practiceByKnowledge());
    follow(SessionData::guidedLearnPath());
    follow(SessionData::examSimulationStatistic());
    follow(SessionData::bGQ_ExamSimulationStatistic());
    follow(SessionData::student());
}

void PracticeDataContainer::applyToReloaded()
{
    // Answers are judged by the catalogue, which may still be on its way.
    if (!SessionData::isLoaded())
        return;
    for (const QObject *container : std::exchange(m_reloadedContainers, {})) {
        for (const Record &record : waitingRecords()) {
            if (!record->isDetached())
                applyPracticeData(*record, container);
        }
    }
    for (const Record &record : runningRecords())
        SessionData::getFlashCardByProductId(record->productId()).applyMarks(*record);
}

void PracticeDataContainer::applyPracticeData(const PracticeData &run, const QObject *only)
{
    const auto apply = [&](auto &container) {
        // Whatever was loaded anew gets all waiting runs together.
        if (only ? only == &container : !m_reloadedContainers.contains(&container))
            container.applyPracticeData(run);
    };
    TopicTreeContainer &topicTree = SessionData::getTopicTreeByProductId(run.productId());
    switch (run.place()) {
    case PracticeData::Place::LearnPath:
        apply(SessionData::guidedLearnPath());
        apply(topicTree);
        break;
    case PracticeData::Place::Topics:
        apply(topicTree);
        break;
    case PracticeData::Place::Questionnaires:
        apply(SessionData::questionnaire());
        break;
    case PracticeData::Place::Knowledge:
        apply(SessionData::practiceByKnowledge());
        break;
    case PracticeData::Place::Exams:
        if (run.isProfessional())
            apply(SessionData::bGQ_ExamSimulationStatistic());
        else
            apply(SessionData::examSimulationStatistic());
        break;
    case PracticeData::Place::None:
        break;
    }

    FlashCard &flashCards = SessionData::getFlashCardByProductId(run.productId());
    if (!run.counts()) {
        flashCards.applyMarks(run);
        return;
    }
    // The rest adds up, so that each run may count only once.
    if (!only && m_countedRuns.contains(run.timestamp()))
        return;
    m_countedRuns.insert(run.timestamp());
    apply(flashCards);
    if (!run.isProfessional())
        apply(SessionData::student());
}

#include "moc_PracticeDataContainer.cpp"
