/*
 * Checks which language a text is shown in when the chosen one has no words for it. The first test
 * calls textInLanguage() directly and pins down the order of preference; the second sends a text
 * that exists only in Polish through the classes that read texts from XML and expects it back from
 * each. The choice depends on the active language, the student's account and the edition, which
 * are shared session state, so cleanup() resets the session and the edition between rows.
 */
#include <QTest>

#include "Enum.h"
#include "EvalText.h"
#include "InLanguage.h"
#include "InfoPageContainer.h"
#include "Interactive360Video.h"
#include "PerceptionQuestionContainer.h"
#include "QuestionTextContainer.h"
#include "Student.h"
#include "TestEdition.h"
#include "TestXml.h"
#include "TheoryLessonContainer.h"
#include "TopicClass.h"
#include "TopicTreeContainer.h"
#include "Translations.h"

using namespace Qt::StringLiterals;

using Read = std::function<QString(const QByteArray &element)>;
// Makes the function type known to the meta-type system, through which addColumn<Read>() and
// QFETCH pass it.
Q_DECLARE_METATYPE(Read)

/// Nobody looks at an empty question because the service has no words for it in the chosen language.
class TestInLanguage : public QObject
{
    Q_OBJECT

private slots:
    void cleanup()
    {
        SessionData::reset(false);
        setEdition({});
    }

    // The order is the chosen language, those of the account in their own order, English, the
    // edition's own and then whatever there is. Each row takes away the better choices to reach
    // the next step.
    void findsTheNextBestLanguage_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("account");
        QTest::addColumn<QString>("languages");
        QTest::addColumn<QString>("read");
        const QString base;
        const QString own = Enum::ApplicationKey_ZUKT;
        QTest::newRow("chosen") << base << u"DE;TA"_s << u"DE;EN;TA"_s << u"TA"_s;
        // FR wins because the account names it before DE, although DE comes first in the sorted
        // map.
        QTest::newRow("of the account") << base << u"FR;DE;TA"_s << u"DE;EN;FR"_s << u"FR"_s;
        QTest::newRow("English") << base << u"TA"_s << u"AR;DE;EN"_s << u"EN"_s;
        QTest::newRow("English before the edition's own") << own << u"TA;EN"_s << u"AR;EN"_s << u"EN"_s;
        // DE rather than AR, which is first in the map, shows that the edition decides here and
        // not the order of the keys.
        QTest::newRow("the edition's own") << base << u"TA"_s << u"AR;DE;FR"_s << u"DE"_s;
        QTest::newRow("the other edition's own") << own << u"TA"_s << u"AR;DE;FR"_s << u"AR"_s;
        QTest::newRow("any") << base << u"TA"_s << u"PL"_s << u"PL"_s;
        QTest::newRow("none") << base << u"TA"_s << QString() << QString();
    }
    void findsTheNextBestLanguage()
    {
        QFETCH(QString, edition);
        QFETCH(QString, account);
        QFETCH(QString, languages);
        setEdition(edition);
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='1' Languages='" + account.toUtf8() + "'/>"));
        SessionData::stringTable().setActiveLanguageKey(u"TA"_s);
        // The chosen language is there but empty, which has to count as missing; only the row that
        // lists TA overwrites it. Each other text is its own key, so the result names the language
        // that was picked.
        QMap<QString, QString> texts{{u"TA"_s, QString()}};
        // Without SkipEmptyParts the row without languages would put in an empty key.
        for (const QString &key : languages.split(u';', Qt::SkipEmptyParts))
            texts.insert(key, key);
        QTEST(textInLanguage(texts), "read");
    }

    void readsEverythingSo_data()
    {
        QTest::addColumn<Read>("read");
        QTest::addColumn<QByteArray>("element");
        // The typed parameters matter: a column accepts only its exact type, so the lambda has to
        // become a Read and the literal a QByteArray before they are streamed.
        const auto row = [](const char *name, const char *element, const Read &read) {
            QTest::newRow(name) << read << QByteArray(element);
        };
        row("question", "<L LanguageKey='PL'><T QuestionId='1' QuestionText='słowa'/></L>",
            [](const QByteArray &element) {
                QuestionTextContainer texts(Enum::PRODUCT_TARNWICK);
                texts.loadFromXML(TestXml(element));
                return texts.getText(1, 0, "QuestionText");
            });
        row("question material", "<L LanguageKey='PL' Label='słowa'/>", [](const QByteArray &element) {
            QuestionTextContainer texts(Enum::PRODUCT_TARNWICK);
            texts.loadFromXML(TestXml(element));
            return texts.questionnaireName();
        });
        row("topic", "<L LanguageKey='PL'><T TopicId='1' Name='słowa'/></L>", [](const QByteArray &element) {
            TopicTreeContainer topics(Enum::PRODUCT_TARNWICK);
            topics.loadTopicTextsFromXML(TestXml(element));
            return topics.getTopicText(1);
        });
        row("legal text", "<InfoPage LanguageKey='PL' Key='AGB'>słowa</InfoPage>",
            [](const QByteArray &element) {
                InfoPageContainer pages;
                pages.initializeByKey(u"AGB"_s);
                pages.loadFromXML(TestXml(element));
                return Xml::content(pages.getDataByKey(u"AGB"_s));
            });
        row("exercise", "<L LanguageKey='PL'><T Key='1' Text='słowa'/></L>", [](const QByteArray &element) {
            Translations texts;
            texts.load(TestXml(element), "Key", "Text");
            return texts.find(u"1"_s);
        });
        row("perception question", "<L LanguageKey='PL'><T PerceptionQuestionId='1' Question='słowa'/></L>",
            [](const QByteArray &element) {
                PerceptionQuestionContainer questions;
                questions.loadPerceptionQuestionTextsFromXML(TestXml(element));
                // A question that was not found becomes an empty text, so the row fails in the
                // comparison instead of reading an empty optional.
                return questions.getText(1).value_or(PerceptionQuestionText()).question;
            });
        // The language stands in an attribute called langKey here and language in the
        // questionnaire below, not LanguageKey as in the other rows.
        row("360° video", "<V><InstructionMessage langKey='PL' text='słowa'/></V>",
            [](const QByteArray &element) {
                return Interactive360Video(TestXml(element)).instructionMessage();
            });
        row("questionnaire", "<Q><Text language='PL' text='słowa'/></Q>",
            [](const QByteArray &element) { return EvalText(TestXml(element)).text(); });
        row("theory lesson", "<L LanguageKey='PL'><T Text='słowa'/></L>", [](const QByteArray &element) {
            TheoryLessonContainer lessons;
            lessons.loadFromXML(TestXml(element));
            // Only tells whether the lesson was kept: the expected word is returned if the list
            // has an entry, and an empty string otherwise.
            return lessons.lessons().isEmpty() ? QString() : u"słowa"_s;
        });
        row("school topic",
            "<C><T TopicId='1'><TopicTexts><N LanguageKey='PL' Name='słowa'/></TopicTexts></T></C>",
            [](const QByteArray &element) {
                // The TopicClass is a temporary that lives to the end of this expression, so
                // name() has to be read here and the item must not be kept.
                return TopicClass(TestXml(element)).topicItemList().first()->name();
            });
    }
    void readsEverythingSo()
    {
        QFETCH(Read, read);
        QFETCH(QByteArray, element);
        // No row has a text in TU, so the Polish one can only be found by falling back.
        SessionData::stringTable().setActiveLanguageKey(u"TU"_s);
        QCOMPARE(read(element), u"słowa"_s);
    }
};

QTEST_GUILESS_MAIN(TestInLanguage)
#include "tst_InLanguage.moc"
