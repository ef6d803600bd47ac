/*
 * Tests loading, looking up and searching questions together with their texts in several
 * languages. The tests work on the containers that SessionData holds for one product: init() fills
 * in the texts before each test and data row, a test loads the questions it needs, and cleanup()
 * empties both containers. The small XML lists are built so that each fallback between variants,
 * languages and editions has one record that shows it. The last test loads the demo files through
 * ResponseHandlers instead and checks that questions, texts and topics fit together.
 */
#include <QTest>

#include "Enum.h"
#include "FileUtil.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "ResponseHandlers.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "TestEdition.h"
#include "TestXml.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

class TestQuestionCatalogue : public QObject
{
    Q_OBJECT

private:
    // These are references into the session and not copies, so whatever a test loads stays there
    // for the next one unless cleanup() removes it.
    QuestionCacheContainer &m_catalogue = SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK);
    QuestionTextContainer &m_texts = SessionData::getQuestionTextsByProductId(Enum::PRODUCT_TARNWICK);

private slots:
    void init()
    {
        // findsTexts() switches the edition for some rows, so each row has to start again from the
        // default one.
        setEdition({});
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        // Question 2 has two records, of which the later one counts. Variant 1 of question 1 has
        // nothing but its question text, so its answers, help and video have to come from variant
        // 0.
        m_texts.loadFromXML(TestXml(R"(<QuestionTextList LanguageKey="DE" Label="Fragen">
            <T QuestionId="1" QuestionText="Was gilt an der Ampel?" Answer1="Halten" Answer3="Die Straße räumen"
                Answer4="Hupen" ShortHelp="Rot">
                <Video MediaItemLanguageId="12" Label="Film"/></T>
            <T QuestionId="1" VariantId="1" QuestionText="Und nachts?"/>
            <T QuestionId="2" QuestionText="Old"/>
            <T QuestionId="2" QuestionText="ÜBERHOLEN?" HelpTextInfoPageId="44"/>
            </QuestionTextList>)"));
        // Here the record exists but its texts are empty, which must lead to the same fallback as
        // a missing record.
        m_texts.loadFromXML(TestXml(
            R"(<QuestionTextList LanguageKey="TU"><T QuestionId="1" QuestionText="" Answer1=""/></QuestionTextList>)"));
        // Question 3 has a text in AR alone, while question 2 has one in DE too. The search and
        // the edition rows depend on this difference.
        m_texts.loadFromXML(TestXml(R"(<QuestionTextList LanguageKey="AR">
            <T QuestionId="2" QuestionText="arabic 2"/><T QuestionId="3" QuestionText="arabic 3"/></QuestionTextList>)"));
    }
    void cleanup()
    {
        m_catalogue.cleanup();
        m_texts.cleanup();
    }

    void loadsEachTypeAndSkipsUnknownOnes()
    {
        // A missing Type counts as 0 and Type 7 is dropped. The second record for question 1 does
        // not replace the first in the list, so five entries remain, but a lookup by id finds the
        // later one.
        m_catalogue.loadFromXML(TestXml(R"(<QuestionList><Q QuestionId="1"/><Q QuestionId="2" Type="1"/>
            <Q QuestionId="3" Type="2"/><Q QuestionId="4" Type="3"/><Q QuestionId="5" Type="7"/>
            <Q QuestionId="1" Type="1" OfficialQuestionNr="later"/></QuestionList>)"));
        QList<int> types;
        for (const auto &question : m_catalogue.questionList())
            types.append(question->type());
        QCOMPARE(types, (QList<int>{0, 1, 2, 3, 1}));
        QVERIFY(!m_catalogue.hasQuestion(5));
        QVERIFY(!m_catalogue.getQuestion(5));
        QCOMPARE(m_catalogue.getQuestion(1)->officialQuestionNr(), u"later"_s);
        QCOMPARE(m_catalogue.getQuestionByOfficialQuestionNr(u"later"_s), m_catalogue.getQuestion(1));
        // This lookup compares the number exactly, unlike search(), which finds "1.2-03-M" by
        // "1.2-03-m".
        QVERIFY(!m_catalogue.getQuestionByOfficialQuestionNr(u"Later"_s));
    }

    void aListWithoutAnyQuestionIsRefused()
    {
        // The second list is not empty, but its one question has an unknown type. What counts is
        // whether a question is left after the skipping.
        for (const char *list :
             {"<QuestionList/>", R"(<QuestionList><Q QuestionId="5" Type="7"/></QuestionList>)"})
            QVERIFY_THROWS_EXCEPTION(std::runtime_error, m_catalogue.loadFromXML(TestXml(list)));
    }

    void aReloadLeavesTheQuestionsOfARunAlone()
    {
        m_catalogue.loadFromXML(TestXml(R"(<L><Q QuestionId="1" Type="1" OfficialQuestionNr="old"/></L>)"));
        // The shared pointer stands for a run that still uses the question while the catalogue is
        // loaded anew. It has to keep the old data.
        const auto held = m_catalogue.getQuestion(1);
        // A document that is not shared is copied.
        pugi::xml_document document;
        document.load_string(R"(<L><Q QuestionId="1" OfficialQuestionNr="new"/></L>)");
        m_catalogue.loadFromXML(document.document_element());
        // Destroys the nodes the catalogue was just loaded from. Reading "new" below works only if
        // the question does not depend on this document.
        document.reset();
        QCOMPARE(held->officialQuestionNr(), u"old"_s);
        QCOMPARE(held->currentVariant()->variantId(), 0);
        QCOMPARE(m_catalogue.getQuestion(1)->officialQuestionNr(), u"new"_s);
    }

    void searches_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QList<qint64>>("found");
        QTest::newRow("in a question") << u"ampel"_s << QList<qint64>{1};
        QTest::newRow("in capitals") << u"überholen"_s << QList<qint64>{2};
        QTest::newRow("in a further variant") << u"nachts"_s << QList<qint64>{1};
        QTest::newRow("in an answer") << u"HALTEN"_s << QList<qint64>{1};
        QTest::newRow("not in the fourth answer") << u"hupen"_s << QList<qint64>{};
        // Question 2 has a DE text, so its AR text is not searched while DE is active. Question 3
        // has no DE text, so the search in the next row falls back to its AR text.
        QTest::newRow("in another language only") << u"arabic 2"_s << QList<qint64>{};
        QTest::newRow("in the only language") << u"arabic 3"_s << QList<qint64>{3};
        QTest::newRow("by number") << u"1.2-03-m"_s << QList<qint64>{3};
        QTest::newRow("as the Swiss write") << u"strasse"_s << QList<qint64>{1};
        // A semicolon separates alternatives and the empty one between the two is ignored. "ampel"
        // finds question 1, and "m" finds question 3 through the M in its number.
        QTest::newRow("either") << u"ampel;;m"_s << QList<qint64>{1, 3};
        // A blank is a search term and is not trimmed away: questions 1 and 3 have texts with
        // blanks, "ÜBERHOLEN?" has none. Only empty terms, as in the next row, find nothing.
        QTest::newRow("a blank") << u" "_s << QList<qint64>{1, 3};
        QTest::newRow("nothing") << u";;"_s << QList<qint64>{};
    }
    void searches()
    {
        QFETCH(QString, text);
        m_catalogue.loadFromXML(TestXml(R"(<L><Q QuestionId="1"><V/><V VariantId="1"/></Q><Q QuestionId="2"/>
            <Q QuestionId="3" OfficialQuestionNr="1.2-03-M"/></L>)"));
        QTEST(m_catalogue.search(text), "found");
    }

    void findsTexts_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("language");
        QTest::addColumn<int>("question");
        QTest::addColumn<int>("variant");
        QTest::addColumn<QByteArray>("attribute");
        QTest::addColumn<QString>("text");
        const QString base;
        const QString own = Enum::ApplicationKey_ZUKT;
        const auto row = [](const char *name, const QString &edition, const QString &language, int question,
                            int variant, const char *attribute, const QString &text) {
            QTest::newRow(name) << edition << language << question << variant << QByteArray(attribute)
                                << text;
        };
        row("own text", base, u"DE"_s, 1, 1, "QuestionText", u"Und nachts?"_s);
        // The variant has its own record but no ShortHelp in it, so the fallback works for each
        // attribute and not for the whole record.
        row("lent by variant 0", base, u"DE"_s, 1, 1, "ShortHelp", u"Rot"_s);
        row("no record of the variant", base, u"DE"_s, 1, 2, "Answer1", u"Halten"_s);
        row("later record", base, u"DE"_s, 2, 0, "QuestionText", u"ÜBERHOLEN?"_s);
        row("missing", base, u"DE"_s, 1, 0, "Answer2", u""_s);
        // Nothing is loaded for EN. The default edition then takes the DE text, whereas the same
        // request in the other edition further down gets the AR text.
        row("missing language", base, u"EN"_s, 2, 0, "QuestionText", u"ÜBERHOLEN?"_s);
        row("without words", base, u"TU"_s, 1, 0, "Answer1", u"Halten"_s);
        row("missing language, this edition", own, u"EN"_s, 2, 0, "QuestionText", u"arabic 2"_s);
        row("missing question, this edition", own, u"DE"_s, 3, 0, "QuestionText", u"arabic 3"_s);
        // The AR record exists but has no Answer1, and no other language has one for question 2
        // either, so the result is empty.
        row("missing text, this edition", own, u"AR"_s, 2, 0, "Answer1", u""_s);
    }
    void findsTexts()
    {
        QFETCH(QString, edition);
        QFETCH(QString, language);
        QFETCH(int, question);
        QFETCH(int, variant);
        QFETCH(QByteArray, attribute);
        setEdition(edition);
        const QString text = m_texts.getText(question, variant, attribute, language);
        QTEST(text, "text");
        // QCOMPARE treats a null and an empty string as equal, so that a missing text is empty and
        // not null needs its own check.
        QVERIFY(!text.isNull());
    }

    void findsHelp()
    {
        QCOMPARE(m_texts.getHelpTextInfoPageId(2, 0), 44);
        // A missing page is NaN and not 0, so callers have to test with qIsNaN before they use the
        // number.
        QVERIFY(qIsNaN(m_texts.getHelpTextInfoPageId(1, 0)));
        QCOMPARE(m_texts.questionnaireName(), u"Fragen"_s);
        // Variant 1 has no video of its own and gets the one of variant 0.
        const QList<HelpVideo> videos = m_texts.getVideos(1, 1);
        QCOMPARE(videos.size(), 1);
        QCOMPARE(videos.first().mediaItemLanguageId, 12);
        QCOMPARE(videos.first().label, u"Film"_s);
        QVERIFY(m_texts.getVideos(2, 0).isEmpty());
    }

    void readsTheDemoCatalogue()
    {
        // Goes through the dispatch by element name, so the demo files take the path of a response
        // and not a direct loadFromXML() on a container.
        const auto load = [](const QString &elementName, const QString &file) {
            ResponseHandlers::parseEntry(
                elementName, TestXml(FileUtil::read(QStringLiteral(SOURCE_DIR "/assets/demo/") + file)));
        };
        setEdition(Enum::ApplicationKey_ZUKT);
        load(Enum::RESPONSETYPE_QuestionList, u"catalogue/QuestionList.xml"_s);
        load(Enum::RESPONSETYPE_Topics, u"catalogue/Topics.xml"_s);
        load(Enum::RESPONSETYPE_ExamQuestionList, u"exam/ExamQuestionList.xml"_s);
        const QStringList languages{u"DE"_s, u"EN"_s, u"AR"_s};
        for (const QString &language : languages) {
            load(Enum::RESPONSETYPE_QuestionTextList, u"catalogue/QuestionTextList_%1.xml"_s.arg(language));
            load(Enum::RESPONSETYPE_TopicTexts, u"catalogue/TopicTexts_%1.xml"_s.arg(language));
        }

        QCOMPARE(m_catalogue.questionList().size(), 120);
        QCOMPARE(SessionData::getMRExamQuestions().questionList().size(), 12);
        for (const auto &question : m_catalogue.questionList()) {
            for (IQuestionVariant *variant : question->variantList()) {
                // Each variant answers itself from its stored solution, so a question whose
                // solution is missing or cannot be read fails here and is reported with its
                // number.
                variant->answerCorrect();
                QVERIFY2(variant->correct(), qPrintable(question->officialQuestionNr()));
                for (const QString &language : languages) {
                    QVERIFY(
                        !m_texts
                             .getText(question->questionId(), variant->variantId(), "QuestionText", language)
                             .isEmpty());
                }
            }
        }
        QVERIFY(!m_catalogue.search(u"Ampel"_s).isEmpty());

        const TopicTreeContainer &topics = SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK);
        // A set, because a question may be listed under more than one topic and must count once.
        // Equal sizes then mean that the topics reach as many different questions as the catalogue
        // holds.
        QSet<qint64> listed;
        for (const Topic *topic : topics.topicTree()) {
            QVERIFY(!topic->text().startsWith(u'['));
            for (const QuestionStatus &status : topic->allQuestions())
                listed.insert(status.id());
        }
        QCOMPARE(listed.size(), m_catalogue.questionList().size());
        // cleanup() empties just the questions and texts. The topics and exam questions loaded
        // here have to be removed from the session separately.
        SessionData::reset(false);
        setEdition({});
    }
};

QTEST_GUILESS_MAIN(TestQuestionCatalogue)
#include "tst_QuestionCatalogue.moc"
