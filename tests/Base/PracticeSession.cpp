/*
 * Sets up the shared singletons for a practising student and puts them back at the end. The
 * constructor replaces the clocks, connects a test data provider, and then loads a student and a
 * small catalogue. From then on, a run that asks for its current answer to be saved gets the next
 * entry of typed, which answer() turns into the form the question's variant takes. Time moves when
 * a test calls wait().
 */
#include "PracticeSession.h"

#include "ConfigContainer.h"
#include "DateUtil.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "MCQuestionVariant.h"
#include "NumericQuestionVariant.h"
#include "OpenQuestionVariant.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestEdition.h"

using namespace Qt::StringLiterals;

PracticeSession::PracticeSession(const QString &edition) : m_now(QDate(2024, 5, 13), QTime(12, 0))
{
    FrameClock::instance().setManual(true);
    DateUtil::setClock([this] { return m_now; });
    ElapsedClock::setClock([this] { return m_elapsed; });
    TestDataCache::install();
    // The static makes the registration happen once per process, however many sessions the tests
    // create; a second one would add the listener again.
    static const bool isFollowing = (SessionData::registerEventListener(), true);
    Q_UNUSED(isFollowing)

    service = new TestDataProvider;
    RequestManager::instance().initialize(&StatusManager::instance());
    RequestManager::instance().setDataProvider(service);

    setEdition(edition);
    SessionData::config().setAnswerShuffle(false);
    StatusManager::instance().goToState(Enum::STATE_StartScreen);
    SessionData::student().loadFromXML(TestXml(R"(<StudentData AccountId="815" Languages="DE"/>)"));

    // The right answers are bit masks: 4 is the third answer, 3 the first and second, 1 the first.
    // The list stays open here, because the loop adds the questions 10 to 59 before the closing
    // tag follows.
    QByteArray questions =
        R"(<QuestionList>
            <Q QuestionId="1" Type="0" WrongValue="5" AnswerCount="3" SingleChoiceAnswers="4"/>
            <Q QuestionId="2" Type="1" WrongValue="4">
                <V VariantId="0" AnswerCount="3" MultipleChoiceAnswers="3"/>
                <V VariantId="1" AnswerCount="3" MultipleChoiceAnswers="3"/>
                <V VariantId="2" AnswerCount="3" MultipleChoiceAnswers="3"/>
            </Q>
            <Q QuestionId="3" Type="2" WrongValue="2" AnswerCount="2" NumericAnswer1="3" NumericAnswer2="1,5"/>
            <Q QuestionId="4" Type="3" WrongValue="10"/>)";
    for (int id = FirstSimple; id <= LastSimple; ++id)
        questions += R"(<Q QuestionId=")" + QByteArray::number(id) +
                     R"(" Type="1" WrongValue="3" AnswerCount="3" MultipleChoiceAnswers="1"/>)";
    SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK)
        .loadFromXML(TestXml(questions + "</QuestionList>"));
    FrameClock::instance().advance(3);

    // Both runs draw from the same typed list. With m_screen as the context, the connections end
    // with this session, although the runs belong to SessionData.
    for (const PracticeQuestionContainer *run :
         {&SessionData::practiceQuestions(),
          static_cast<PracticeQuestionContainer *>(&SessionData::examSimulation())})
        QObject::connect(run, &IQuestionContainer::saveCurrentAnswerRequested, &m_screen,
                         [this, run] { storeTyped(*run); });
}

PracticeSession::~PracticeSession()
{
    RequestManager::instance().reset();
    StatusManager::instance().setOfflineMode(false);
    StatusManager::instance().clearStates();
    SessionData::reset(false);
    setEdition({});
    FrameClock::instance().advance(3);
    // The clock functions hold this session's address, so they must be gone before its members
    // are. Until here the steps above still see the session's time.
    ElapsedClock::setClock({});
    DateUtil::setClock({});
}

void PracticeSession::storeTyped(const PracticeQuestionContainer &run)
{
    // An empty entry is used up without storing anything. With "13" and then "" in the list, the
    // first request ticks the answers 1 and 3 and the second leaves the question as it is.
    const QString answerText = typed.isEmpty() ? QString() : typed.takeFirst();
    if (!answerText.isEmpty())
        answer(run.currentQuestion()->currentVariant(), answerText);
}

void PracticeSession::wait(std::chrono::milliseconds time)
{
    // Both clocks move by the same amount: after wait(1500ms) on a new session it is 12:00:01.500,
    // and m_elapsed is 2500 ms.
    m_now = m_now.addMSecs(time.count());
    m_elapsed += time;
}

std::shared_ptr<IQuestion> PracticeSession::question(qint64 id)
{
    return SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK).getQuestion(id);
}

void PracticeSession::answer(IQuestionVariant *variant, const QString &given)
{
    if (auto *choice = qobject_cast<MCQuestionVariant *>(variant)) {
        const auto ticked = [&given](char16_t answer) { return given.contains(answer); };
        choice->saveAnswer(ticked(u'1'), ticked(u'2'), ticked(u'3'), ticked(u'4'), ticked(u'5'));
    } else if (auto *numeric = qobject_cast<NumericQuestionVariant *>(variant)) {
        const auto number = [numbers = given.split(u';')](int place) {
            return numbers.value(place).isEmpty() ? qQNaN() : numbers.at(place).toDouble();
        };
        numeric->saveAnswer(number(0), number(1));
    } else {
        // What is neither of the two kinds above must be an open question; the variant must not be
        // null.
        qobject_cast<OpenQuestionVariant *>(variant)->saveAnswer(given);
    }
}

QByteArray PracticeSession::toBytes(const PracticeData &record, bool forService)
{
    pugi::xml_document document;
    return Xml::toBytes(record.toXML(document, forService));
}
