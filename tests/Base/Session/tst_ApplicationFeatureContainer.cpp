/*
 * Checks which features the program offers for the key and value pairs a service sends. Each test
 * builds such a list as XML, loads it into the container that SessionData shares, and asks the
 * container's methods. Some answers also depend on the current state, the edition, the student's
 * licence classes or the school's settings, so these tests set them up as well. Loading adds to
 * what is already there, which makes the cleanup between rows necessary.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "SettingContainer.h"
#include "Student.h"
#include "TestEdition.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

namespace {

using Features = QList<std::pair<QString, QString>>;

ApplicationFeatureContainer &features()
{
    return SessionData::applicationFeatures();
}

/// A "SettingList" and an "ApplicationFeatureList" look the same inside.
pugi::xml_document list(const Features &values)
{
    pugi::xml_document document;
    pugi::xml_node root = document.append_child("List");
    // Keeps the order and repeated keys, which the "courses" row relies on.
    for (const auto &[key, value] : values) {
        pugi::xml_node entry = root.append_child("Entry");
        Xml::setAttribute(entry, "Key", key);
        Xml::setAttribute(entry, "Value", value);
    }
    return document;
}

void load(const Features &values)
{
    // The temporary document lasts until the end of this statement, so the node must not be used
    // after loadFromXML has returned.
    features().loadFromXML(list(values).document_element());
}

} // namespace

using Read = std::function<QVariant()>;
// Lets a column hold a function. The macro must stand outside the anonymous namespace.
Q_DECLARE_METATYPE(Read)

class TestApplicationFeatureContainer : public QObject
{
    Q_OBJECT

private slots:
    // States, session data and edition outlive a test. Without this, the row "none" would still
    // find the interactive feature of the row before.
    void cleanup()
    {
        StatusManager::instance().clearStates();
        SessionData::reset(false);
        setEdition({});
    }

    void offersWhatTheServiceNames_data()
    {
        QTest::addColumn<Features>("sent");
        QTest::addColumn<Read>("read");
        QTest::addColumn<QVariant>("expected");
        const auto row = [](const char *name, const Features &sent, const Read &read,
                            const QVariant &expected) { QTest::newRow(name) << sent << read << expected; };
        // The rows store functions instead of results, because the features are loaded later, in
        // the test itself.
        const Read flashCards = [] { return QVariant(features().flashCards()); };
        row("main menu", {{u"MainMenu.FlashCards"_s, u"True"_s}}, flashCards, true);
        row("basic version", {{u"BasicVersion.FlashCards"_s, u"True"_s}}, flashCards, true);
        row("neither", {{u"MainMenu.FlashCards"_s, u"False"_s}}, flashCards, false);
        const Read interactive = [] { return QVariant(features().hasInteractiveFeature()); };
        // The name alone switches this feature on: the value is "0" here and empty in the next
        // row. Underscore or point and the case of the letters make no difference.
        row("underscore", {{u"Interactive_PracticalPackages"_s, u"0"_s}}, interactive, true);
        row("lower case", {{u"interactive.practicalpackages"_s, u""_s}}, interactive, true);
        row("none", {}, interactive, false);
        row(
            "number by default", {}, [] { return QVariant(features().changedQuestions()); }, 999.0);
        row(
            "themes", {{u"Theme.V3.AvailableThemes"_s, u"a;b"_s}},
            [] { return QVariant(features().availableThemesV3()); }, QStringList{u"a"_s, u"b"_s});
        // Expects a list without elements, not one with a single empty name, as splitting an empty
        // string would give.
        row(
            "no themes", {}, [] { return QVariant(features().availableThemesV3()); }, QStringList());
        // The key comes twice in one list, and the empty value after "x;y" leaves no courses.
        row(
            "courses", {{u"BlendedLearning"_s, u"x;y"_s}, {u"BlendedLearning"_s, u""_s}},
            [] { return QVariant(features().blendedlearningLicenseKeys()); }, QStringList());
    }
    void offersWhatTheServiceNames()
    {
        QFETCH(Features, sent);
        QFETCH(Read, read);
        load(sent);
        QVERIFY(features().isLoaded());
        QTEST(read(), "expected");
    }

    void keepsWhatALaterListLeavesOut()
    {
        load({{u"Calendar"_s, u"true"_s}, {u"BlendedLearning"_s, u"x;y"_s}});
        // Unlike a repeated key within one list, an empty value in a later list does not erase the
        // courses. Calendar is missing here and stays on, too. It takes cleanup() to forget both.
        load({{u"BlendedLearning"_s, u""_s}});
        QVERIFY(features().calendar());
        QCOMPARE(features().blendedlearningLicenseKeys(), (QStringList{u"x"_s, u"y"_s}));
        features().cleanup();
        QVERIFY(!features().isLoaded());
        QVERIFY(!features().calendar());
        QVERIFY(features().blendedlearningLicenseKeys().isEmpty());
    }

    void followsTheCurrentProduct()
    {
        // A prefix makes a value count for certain products. In the bGQ state the bGQ entry turns
        // the learning aid off; the BKF state has no entry of its own for it and falls back to the
        // plain one, true. Both of these states read 2 from the NV entry, while the ordinary start
        // screen reads 1.
        load({{u"Question.LearningAid.Level2"_s, u"true"_s},
              {u"bGQQuestion.LearningAid.Level2"_s, u"false"_s},
              {u"ChangedQuestions"_s, u"1"_s},
              {u"NVChangedQuestions"_s, u"2"_s}});
        StatusManager &status = StatusManager::instance();
        for (const auto &[state, hasAid, changed] : {std::tuple(Enum::STATE_StartScreen, true, 1.0),
                                                     std::tuple(Enum::STATE_bGQ_StartScreen, false, 2.0),
                                                     std::tuple(Enum::STATE_BKF_StartScreen, true, 2.0)}) {
            // The list is not loaded again, so the container has to look at the state whenever it
            // is asked.
            status.goToState(state);
            QCOMPARE(features().questionLearningAidLevel2(), hasAid);
            QCOMPARE(features().changedQuestions(), changed);
        }
    }

    void offersEbooksByEditionClassAndSchool_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<Features>("sent");
        QTest::addColumn<QByteArray>("classes");
        QTest::addColumn<bool>("expected");
        const Features ebook{{u"Ebook"_s, u"true"_s}};
        QTest::newRow("feature") << QString() << ebook << QByteArray() << true;
        // The feature itself is not sent. The school's setting takes its place, because the
        // application type matches the name within the setting's key; "Ascent" in the next row
        // does not.
        QTest::newRow("school's setting")
            << QString() << Features{{u"ApplicationType"_s, u"Summit"_s}} << QByteArray() << true;
        QTest::newRow("school's setting for others")
            << QString() << Features{{u"ApplicationType"_s, u"Ascent"_s}} << QByteArray() << false;
        // In this edition the feature alone is not enough: the classes must include B, in either
        // case. "C;b" passes and "C;CE" does not. The first row shows that without the edition no
        // class is needed.
        QTest::newRow("client edition, cars") << u"GPYK"_s << ebook << QByteArray("C;b") << true;
        QTest::newRow("client edition, lorries") << u"GPYK"_s << ebook << QByteArray("C;CE") << false;
    }
    void offersEbooksByEditionClassAndSchool()
    {
        QFETCH(QString, edition);
        QFETCH(Features, sent);
        QFETCH(QByteArray, classes);
        setEdition(edition);
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='1' LicenseClassesKeys='" + classes + "'/>"));
        // Loaded for each row, so the rows differ in what the service sends and not in the
        // school's setting.
        SessionData::settings().loadFromXML(
            list({{u"Customizing.SummitEbook"_s, u"true"_s}}).document_element());
        load(sent);
        QTEST(features().isEbookEnabled(), "expected");
    }
};

QTEST_GUILESS_MAIN(TestApplicationFeatureContainer)
#include "tst_ApplicationFeatureContainer.moc"
