#include <QSignalSpy>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "Enum.h"
#include "PracticeQuestionContainer.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "ScreenReader.h"
#include "ScrollableRichText.h"
#include "TermTranslationContainer.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class Run : public PracticeQuestionContainer
{
public:
    bool isExamSimulationMode() const override { return isExam; }
    bool isExam = false;
};

/// The professional drivers' questions: two open ones, and one with answers to choose from.
class TestScrollableRichText : public QObject
{
    Q_OBJECT

private slots:
    void underlinesTheTermsWhereTheyHelp_data()
    {
        QTest::addColumn<bool>("isExam");
        QTest::addColumn<bool>("isReview");
        QTest::addColumn<bool>("hasAid");
        QTest::addColumn<QString>("state");
        QTest::addColumn<bool>("underlines");
        const QString drivers = Enum::STATE_bGQ_StartScreen;
        QTest::newRow("practice") << false << false << true << drivers << true;
        QTest::newRow("exam") << true << false << true << drivers << false;
        QTest::newRow("exam under review") << true << true << true << drivers << true;
        QTest::newRow("without the learning aid") << false << false << false << drivers << false;
        QTest::newRow("another product")
            << false << false << true << QString(Enum::STATE_StartScreen) << false;
    }
    void underlinesTheTermsWhereTheyHelp()
    {
        QFETCH(bool, isExam);
        QFETCH(bool, isReview);
        QFETCH(bool, hasAid);
        QFETCH(QString, state);
        QFETCH(bool, underlines);
        UiTest t;
        setEdition({});
        SessionData::applicationFeatures().set(u"bGQQuestion.LearningAid.Level1"_s,
                                               hasAid ? u"true"_s : u"false"_s);
        SessionData::nvTermTranslation().loadFromXML(
            TestXml(R"(<L><T TermTranslationId="1" German="Achse" QuestionIds="1;2"/></L>)"));
        // The professional drivers' products are German only.
        QByteArray texts =
            R"(<L LanguageKey="EN"><T QuestionId="1" VariantId="0" QuestionText="Was?" Answer1="Achse &lt; 2"/>
            <T QuestionId="2" VariantId="0" QuestionText="Was?" Answer1="Rad"/></L>)";
        SessionData::getQuestionTextsByProductId(Enum::PRODUCT_BGQ).loadFromXML(TestXml(texts));
        SessionData::getQuestionTextsByProductId(Enum::PRODUCT_BGQ)
            .loadFromXML(TestXml(texts.replace("EN", "DE")));
        QuestionCacheContainer &questions = SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ);
        questions.loadFromXML(TestXml(R"(<L><Q QuestionId="1" Type="3"/><Q QuestionId="2" Type="3"/>
            <Q QuestionId="3" Type="1" AnswerCount="3" MultipleChoiceAnswers="1"/></L>)"));
        StatusManager::instance().goToState(state);
        Run run;
        run.isExam = isExam;
        run.setReviewMode(isReview ? Enum::REVIEW_All : qQNaN());
        const auto ask = [&](int id) {
            questions.getQuestion(id)->preparePractice(&run);
            run.setCurrentQuestion(questions.getQuestion(id));
            t.frame();
        };
        ask(1);

        const std::unique_ptr<QQuickItem> item(t.create("ScrollableRichText { width: 300; height: 200 }"));
        auto *box = qobject_cast<ScrollableRichText *>(item.get());
        box->setQuestions(&run);
        box->setParentItem(t.window().contentItem());

        const auto *text = box->skin()->property("richText").value<RichText *>();
        QCOMPARE(text->styledText(), underlines ? u"<u>Achse</u> &lt; 2"_s : u"Achse &lt; 2"_s);

        t.frame();
        t.frame();
        QSignalSpy said(&ScreenReader::instance(), &ScreenReader::said);
        ask(2);
        QCOMPARE(text->styledText(), u"Rad"_s);
        t.frame();
        QCOMPARE(said.value(0).value(0).toString(), u"Rad"_s);
        // A question that is not open has no solution to show.
        ask(3);
        QCOMPARE(text->styledText(), u"Rad"_s);
        box->setParentItem(nullptr);
        ask(1);
        QCOMPARE(text->styledText(), u"Rad"_s);
        SessionData::reset(false);
        StatusManager::instance().clearStates();
    }
};

QTEST_MAIN(TestScrollableRichText)
#include "tst_ScrollableRichText.moc"
