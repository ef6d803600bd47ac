/*
 * Measures two costs of a long practice: moving from question to question, and turning stored runs
 * into a request. LongPractice sets up storage, cache, catalogue and cards in state that the whole
 * process shares, and its destructor clears the run and resets the storage path and the keys. Only
 * one may therefore exist at a time, and it has to outlive the measuring.
 */
#include <QTemporaryDir>
#include <QThread>

#include "AirDataCache.h"
#include "Benchmark.h"
#include "ConfigContainer.h"
#include "FlashCard.h"
#include "IQuestionVariant.h"
#include "PracticeDataSubmission.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "StoredCatalogue.h"
#include "Student.h"
#include "TestApplication.h"

using namespace Qt::StringLiterals;

namespace {

/// A practice over the whole catalogue in which the first questions are answered, in the edition that keeps
/// it in one record.
class LongPractice
{
public:
    explicit LongPractice(int answers)
    {
        // Comes before anything is stored, so that the records land in the temporary folder, which
        // is removed with m_folder.
        FileUtil::setApplicationStorageDirectory(m_folder.path());
        IDataCache::setFactory([] { return std::make_unique<AirDataCache>(); });
        SessionData::config().set(u"applicationKey"_s, Enum::ApplicationKey_ZUKT);
        m_catalogue.load();
        QList<qint64> ids;
        pugi::xml_document cards;
        for (const auto &question :
             SessionData::getQuestionsByProductId(Enum::PRODUCT_SANDREEF).questionList()) {
            ids.append(question->questionId());
            Xml::setNumber(cards.append_child("Q"), "QuestionId", question->questionId());
        }
        SessionData::getFlashCardByProductId(Enum::PRODUCT_SANDREEF).loadFromXML(cards);
        // The order matters: the kind of practice is set first, then its questions, and only then
        // can answers be given.
        run().initialize(Enum::PRACTICE_FlashCard);
        run().startPractice(ids);
        run().autoAnswer(true, answers);
    }
    // Runs before the members are destroyed, so the application and the folder still exist during
    // the cleanup.
    ~LongPractice()
    {
        run().cleanup();
        SessionData::practiceData().cleanup();
        SessionData::config().resetKeys();
        FileUtil::setApplicationStorageDirectory({});
    }

    QString path() const { return m_folder.path(); }
    static PracticeQuestionContainer &run() { return SessionData::practiceQuestions(); }

private:
    TestApplication m_application;
    QTemporaryDir m_folder;
    StoredCatalogue m_catalogue;
};

/// Answering a question and going on to the next, storing included, against the frame that it has for it.
const Benchmark next("practice.next", 1, [] {
    const LongPractice practice(1000);
    PracticeQuestionContainer &run = LongPractice::run();
    return measure(
        [&run] {
            run.currentQuestion()->currentVariant()->answerWrong();
            // Wraps from the last question to the first, so the step can be repeated as often as
            // the measuring asks.
            run.setCurrentIndex((run.currentIndex() + 1) % run.count());
        },
        [] { QThread::msleep(16); });
});

/// Reading 100 stored runs of 20 answers, folding them in and writing the request that carries them, against
/// reading, parsing and printing the same files.
const Benchmark upload("practice.upload", 4, [] {
    const LongPractice practice(0);
    for (int i = 0; i < 100; ++i) {
        // The flag is false for 34 of the runs and true for 66, with 100 * 20 = 2000 answers in
        // all.
        LongPractice::run().autoAnswer(i % 3 != 0, 20);
        LongPractice::run().updateStatusContainer();
    }
    // Has to match the place where the cache puts its runs, or the plain side would have no files
    // to read.
    const QString folder = practice.path() + u"/practice/0/"_s;
    return measure(
        [] {
            // Each call starts from an empty container; otherwise the runs of the call before
            // would be folded in again.
            SessionData::practiceData().cleanup();
            QList<PracticeDataContainer::Record> runs;
            IDataCache::instance().loadPracticeData([&runs](const pugi::xml_node &element) {
                runs.append(PracticeData::fromXML(element));
                return SessionData::practiceData().addPendingPracticeData(runs.last());
            });
            PracticeDataSubmission(runs, {}, false).submit(false);
            RequestManager::instance().reset();
        },
        [&folder] {
            pugi::xml_document request;
            for (const QString &name : FileUtil::list(folder, u".dat"_s)) {
                pugi::xml_document run;
                Xml::parse(run, FileUtil::read(folder + name));
                // A deep copy is needed, as the parsed document ends with each pass of the loop.
                request.append_copy(run.document_element());
            }
            Xml::toString(request);
        });
});

} // namespace
