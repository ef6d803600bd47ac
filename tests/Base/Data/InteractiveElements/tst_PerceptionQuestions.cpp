/*
 * Checks the perception questions from the service's list to the answers sent back. Every test
 * loads the same three questions into the container that SessionData shares; init signs in account
 * 7 before each test and cleanup empties the container after it. Given answers wait per account in
 * UnsentChanges until a request with them is confirmed, and meanwhile outrank what the service
 * reports.
 */
#include <QTest>

#include "Enum.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "SessionData.h"
#include "StatusData.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestStorage.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

class TestPerceptionQuestions : public QObject
{
    Q_OBJECT

private:
    static PerceptionQuestionContainer &questions() { return SessionData::perceptionQuestions(); }
    static std::shared_ptr<PerceptionQuestion> question(qint64 id) { return questions().getQuestionById(id); }

    static void load()
    {
        // The third id is 2^33 + 1. Cut to 32 bits it would become 1 and collide with the first
        // question, so ids have to stay 64 bits wide throughout.
        questions().loadPerceptionQuestionsFromXML(
            TestXml("<L><Q PerceptionQuestionId='1' SubQuestionId='2' MultipleChoiceAnswers='1' "
                    "MediaItemFileName='31010.jpg'/>"
                    "<Q PerceptionQuestionId='2' QuestionType='1' MultipleChoiceAnswers='3'/>"
                    "<Q PerceptionQuestionId='8589934593' SubQuestionId='77'/></L>"));
    }

private slots:
    void init() { SessionData::student().loadFromXML(TestXml("<S AccountId='7'/>")); }
    void cleanup() { questions().cleanup(); }

    void readsTheList()
    {
        const TestStorage storage;
        load();
        QCOMPARE(questions().mainQuestions(), (QList{question(1), question(8589934593)}));
        QCOMPARE(question(1)->subQuestion(), question(2));
        QCOMPARE(question(1)->pictureId(), 31010.0);
        // Without a picture the id is NaN, which equals nothing, not even itself; hence the check
        // by function.
        QVERIFY(qIsNaN(question(2)->pictureId()));
        // The service has named a second question that it did not send.
        QVERIFY(!question(8589934593)->hasSubQuestion());
        QVERIFY(!question(1)->answered());

        // A screen may hold the questions of the last list.
        const auto shown = question(1);
        load();
        // Compares the pointers: loading again has to keep the objects, or a screen would go on
        // with questions that the container no longer knows.
        QCOMPARE(question(1), shown);
    }

    void readsTheAnswersOfTheService()
    {
        const TestStorage storage;
        load();
        // Question 5 is not in the list and is passed over. Question 2 needs 3 and got 1, so it is
        // answered but wrong. Answers from the service are not queued to be sent back.
        questions().loadPerceptionQuestionAnswerListFromXML(
            TestXml("<L><A PerceptionQuestionId='5' GivenMultipleChoiceAnswer='1'/>"
                    "<A PerceptionQuestionId='1' GivenMultipleChoiceAnswer='1'/>"
                    "<A PerceptionQuestionId='2' GivenMultipleChoiceAnswer='1'/></L>"));
        QVERIFY(question(1)->answered() && question(1)->correct());
        QVERIFY(question(2)->answered() && !question(2)->correct());
        QVERIFY(questions().results().waiting().isEmpty());
    }

    void keepsAnswersUntilTheServiceHasThem()
    {
        const TestStorage storage;
        load();
        // The first flag stands for 1, the second for 2. Question 1 is thus answered with 2, then
        // with 1, and only the last answer waits. For question 2 no flag is set, and that 0 is
        // still an answer.
        question(1)->saveAnswer(false, true);
        question(1)->saveAnswer(true, false);
        question(2)->saveAnswer(false, false);
        const auto sent = questions().results().waiting();
        QCOMPARE(PerceptionQuestionContainer::toText(sent),
                 u"<Questions><Question QuestionId=\"1\" MultipleChoiceAnswer=\"1\"/>"
                 "<Question QuestionId=\"2\" MultipleChoiceAnswer=\"0\"/></Questions>"_s);

        // The student has left, or the app was closed; the service still has an older answer.
        questions().cleanup();
        load();
        questions().loadPerceptionQuestionAnswerListFromXML(
            TestXml("<L><A PerceptionQuestionId='1' GivenMultipleChoiceAnswer='2'/></L>"));
        QVERIFY(question(1)->correct());
        QVERIFY(question(2)->answered() && !question(2)->correct());

        // Answered anew while the request is under way.
        question(2)->saveAnswer(true, true);
        // The request carried 1 for question 1 and 0 for question 2. The first is settled; the
        // second has become 3 since then and must go on waiting, or the newer answer would be
        // lost.
        UnsentChanges::instance().confirm(SessionData::account().accountKey(), UnsentChanges::PERCEPTION,
                                          sent);
        QCOMPARE(PerceptionQuestionContainer::toText(questions().results().waiting()),
                 u"<Questions><Question QuestionId=\"2\" MultipleChoiceAnswer=\"3\"/></Questions>"_s);

        SessionData::student().loadFromXML(TestXml("<S AccountId='8'/>"));
        QVERIFY(questions().results().waiting().isEmpty());
    }

    void findsTheTextOfALanguage()
    {
        const TestStorage storage;
        load();
        const auto text = [](qint64 id) {
            return questions().getText(id).value_or(PerceptionQuestionText()).question;
        };
        const QString fallback = StringTableContainer::FALLBACK_LANGUAGE_KEY();
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        questions().loadPerceptionQuestionTextsFromXML(
            TestXml("<L LanguageKey='EN'><T PerceptionQuestionId='1' Question='ball'/></L>"));
        questions().loadPerceptionQuestionTextsFromXML(TestXml(
            "<L LanguageKey='" + fallback.toUtf8() +
            "'><T PerceptionQuestionId='1' Question='x'/><T PerceptionQuestionId='2' Question='y'/></L>"));
        // The fallback list came last and also has a text for question 1, yet the active language
        // wins. It only fills the gap at question 2.
        QCOMPARE(text(1), u"ball"_s);
        QCOMPARE(text(2), u"y"_s);
        QVERIFY(!questions().getText(8589934593));
    }
};

QTEST_GUILESS_MAIN(TestPerceptionQuestions)
#include "tst_PerceptionQuestions.moc"
