#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Base/RecordingScreen.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "DrivingSchoolLogoTile.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "IViewer.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TileBase.h"
#include "TileCommands.h"
#include "UiTest.h"

using namespace Enum;
using namespace Qt::StringLiterals;

class TestTileBase : public QObject
{
    Q_OBJECT

private:
    static constexpr const char *Parts = "property TileBase hostComponent; skinStates: 'normal hovered down';"
                                         "property alias infoButton: info; property alias decoImage: picture;"
                                         "FailsafeImage { id: picture }"
                                         "PushButton { id: info; x: 200; width: 50; height: 50 }";

    static TileBase *showTile(UiTest &t, const QString &command)
    {
        auto *tile = t.show<TileBase>("TileBase { width: 300; height: 200; skinClass: '" +
                                      t.skin(Parts).toUtf8() + "' }");
        tile->setData(command);
        return tile;
    }

    static StatusManager &status() { return StatusManager::instance(); }

    /// Settings, features and forced exams of the session, as "Key=value;..."; "exam" is the last forced
    /// exam.
    static void prepare(const QString &session)
    {
        const QStringList entries = session.split(u';', Qt::SkipEmptyParts);
        for (const QString &entry : entries) {
            const QString key = entry.section(u'=', 0, 0);
            const QString value = entry.section(u'=', 1);
            if (key == "exam"_L1) {
                SessionData::examSimulationStatistic().loadForcedExamFromXML(
                    TestXml("<L><E ExamSimulationId='1' Date='01.05.2024 10:00'><C WrongCount='1' Result='" +
                            value.toUtf8() + "' WrongValueSum='0' TotalWrongValueSum='30'/></E></L>"));
            } else if (!SessionData::settings().set(key, value)) {
                QVERIFY(SessionData::applicationFeatures().set(key, value));
            }
        }
    }

private slots:
    void cleanup()
    {
        status().setOfflineMode(false);
        status().clearStates();
        SessionData::reset(false);
    }

    void textsFollowTheCommandAndTheSession_data()
    {
        QTest::addColumn<QString>("command");
        QTest::addColumn<QString>("session");
        QTest::addColumn<QString>("title");
        QTest::addColumn<QString>("info");
        QTest::addColumn<QString>("info2");
        const auto row = [](const QString &command, const char *session, const char *title, const char *info,
                            const char *info2) {
            QTest::addRow("%s %s", qPrintable(command), session)
                << command << QString::fromLatin1(session) << QString::fromLatin1(title)
                << QString::fromLatin1(info) << QString::fromLatin1(info2);
        };
        row(COMMAND_TheoryTraining, "", "Command.StartBasic", "StartScreen.TheoryTraining.Info",
            "Command.TheoryTraining.Info2");
        row(COMMAND_TheoryTraining, "Student.BasicStarted=true", "Command.ContinueBasic",
            "StartScreen.TheoryTraining.Info", "Command.TheoryTraining.Info2");
        row(COMMAND_TheoryTraining, "exam=1;Student.BasicStarted=true", "Command.FinishedBasic",
            "Common.TheoreticalExam", "Command.TheoryTraining.Info2");
        row(COMMAND_TheoryTraining, "exam=0", "Command.ContinueBasic", "Common.TheoreticalExam",
            "Command.TheoryTraining.Info2");
        row(COMMAND_EbookTraining, "", "Command.Ebook", "State.Ebook.Info", "Command.EbookTraining.Info2");
        row(COMMAND_AdditionalTraining, "", "State.AdditionalTraining", "State.AdditionalTraining.Info",
            "State.AdditionalTraining.Info2");
        row(COMMAND_PraxisTraining, "Student.PraxisStarted=true", "StartScreen.ContinuePraxis",
            "StartScreen.PraxisTraining.Info", "Command.PraxisTraining.Info2");
        row(COMMAND_MockExam, "General.MockExamCount=1", "Command.MockExam", "Command.MockExam.Info.One",
            "Command.MockExam.Info2");
        row(COMMAND_MockExam, "General.MockExamCount=0", "Command.MockExam", "Command.MockExam.Info.No",
            "Command.MockExam.Info2");
        row(COMMAND_BrindleCheck, "BKFApplicationType=x", "ProductSelection.BKF",
            "Command.BrindleCheck.InfoBKF", "Command.StartTraining");
        row(COMMAND_Tarnwick, "Student.BasicStarted=true", "Command.Tarnwick", "Command.Tarnwick.Info",
            "Command.ContinueTraining");
        row(COMMAND_FlashCard, "", "BasicMenu.FlashCard", "BasicMenu.FlashCard.Info",
            "BasicMenu.FlashCard.Info2");
    }
    void textsFollowTheCommandAndTheSession()
    {
        QFETCH(QString, command);
        QFETCH(QString, session);
        QFETCH(QString, title);
        QFETCH(QString, info);
        QFETCH(QString, info2);
        UiTest t;
        prepare(session);
        const TileBase *tile = showTile(t, command);
        QCOMPARE(tile->titleKey(), title);
        QCOMPARE(tile->infoKey(), info);
        QCOMPARE(tile->info2Key(), info2);
    }

    void onlyWhoSeesALightReadsOfIt()
    {
        UiTest t;
        const QString plain = u"StartScreen.TheoryTraining.PlainInfo"_s;
        QCOMPARE(showTile(t, COMMAND_GuidedTraining)->infoKey(), plain);
        setEdition({});
        QCOMPARE(showTile(t, COMMAND_TheoryTraining)->infoKey(), plain);
    }

    void thePictureFollowsTheSession()
    {
        UiTest t;
        TileBase *tile = showTile(t, COMMAND_TheoryTraining);
        t.frame();
        using Queue = QList<std::pair<QString, QString>>;
        QCOMPARE(t.images().queue, Queue({{u"decoRedLight.jpg"_s, IMAGE_TYPE_Theme}}));
        // It is asked for again only when it changes, or after the tile was away.
        tile->refresh();
        t.frame();
        QCOMPARE(t.images().queue.size(), 1);
        // The answers of a practice are counted while the tile is shown.
        SessionData::getFlashCardByProductId(PRODUCT_SANDREEF)
            .loadFromXML(TestXml("<L><Q QuestionId='1' Box='1' Flags='192'/></L>"));
        for (int frame = 0; frame < 3; ++frame)
            t.frame();
        QCOMPARE(t.images().queue.last().first, u"decoYellowLight.jpg"_s);
        tile->setData(QString(COMMAND_PraxisTraining));
        t.frame();
        QCOMPARE(t.images().queue.last().first, u"decoPraxis000.jpg"_s);
        QQuickItem *parent = tile->parentItem();
        tile->setParentItem(nullptr);
        tile->setParentItem(parent);
        t.frame();
        QCOMPARE(t.images().queue.size(), 4);
    }

    /// The start screen can come in the same moment as the learning state.
    void noLightShowsBeforeTheAnswersAreCounted()
    {
        UiTest t;
        SessionData::getFlashCardByProductId(PRODUCT_SANDREEF)
            .loadFromXML(TestXml("<L><Q QuestionId='1' Box='1' Flags='192'/></L>"));
        showTile(t, COMMAND_TheoryTraining);
        for (int frame = 0; frame < 3; ++frame)
            t.frame();
        QCOMPARE(t.images().queue.size(), 1);
        QCOMPARE(t.images().queue[0].first, u"decoYellowLight.jpg"_s);
    }

    void aDragIsNoTap_data()
    {
        QTest::addColumn<QPoint>("way");
        QTest::addColumn<bool>("isTap");
        QTest::newRow("almost too far") << QPoint(19, -19) << true;
        QTest::newRow("sideways") << QPoint(20, 0) << false;
        QTest::newRow("up") << QPoint(0, -20) << false;
    }
    void aDragIsNoTap()
    {
        QFETCH(QPoint, way);
        QFETCH(bool, isTap);
        UiTest t;
        showTile(t, COMMAND_FlashCard);
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, {100, 100});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, QPoint(100, 100) + way);
        QCOMPARE(status().stateList().contains(STATE_FlashCard), isTap);
    }

    void theInfoButtonIsNotTheTile()
    {
        UiTest t;
        RecordingScreen screen;
        const TileBase *tile = showTile(t, COMMAND_EbookTraining);
        const auto stateAt = [&](QPoint place) {
            QTest::mouseMove(&t.window(), place);
            t.frame();
            return tile->skin()->currentState();
        };
        QCOMPARE(stateAt({100, 100}), u"hovered"_s);
        QCOMPARE(stateAt({225, 25}), u"normal"_s);
        t.tap(t.part<PushButton>("infoButton"));
        QCOMPARE(screen.messages.size(), 1);
        QVERIFY(
            screen.messages[0].message.startsWith(SessionData::stringTable().getText(u"Info.State.Ebook"_s)));
        QVERIFY(status().stateList().isEmpty());
    }

    void whatATileHasToTell_data()
    {
        QTest::addColumn<QString>("command");
        QTest::addColumn<QString>("told");
        QTest::newRow("more than the tile says")
            << QString(COMMAND_MediaCache) << u"Info.Command.MediaCache Command.MediaCache.Info2"_s;
        QTest::newRow("only a second line") << QString(COMMAND_Calendar) << u"Command.Calendar.Info2"_s;
        QTest::newRow("nothing") << QString(COMMAND_RoadSignTraining) << QString();
    }
    void whatATileHasToTell()
    {
        QFETCH(QString, command);
        QFETCH(QString, told);
        UiTest t;
        RecordingScreen screen;
        showTile(t, command);
        QQuickItem *info = t.part<PushButton>("infoButton");
        QCOMPARE(info != nullptr, !told.isEmpty());
        if (!info)
            return;
        t.tap(info);
        QStringList texts;
        for (const QString &key : told.split(u' '))
            texts += SessionData::stringTable().getText(key);
        QCOMPARE(screen.messages.at(0).message, texts.join(u"\n\n"_s));
    }

    void tapsLeadOn_data()
    {
        QTest::addColumn<QString>("command");
        QTest::addColumn<QString>("session");
        QTest::addColumn<QStringList>("states");
        const auto row = [](const QString &command, const char *session, const QStringList &states) {
            QTest::addRow("%s %s", qPrintable(command), session)
                << command << QString::fromLatin1(session) << states;
        };
        row(COMMAND_TheoryTraining, "", {STATE_StartScreen, STATE_TheoryTraining});
        row(COMMAND_BKF_ShowQuestion, "", {STATE_StartScreen, STATE_QuestionSearch});
        row(COMMAND_Ebook, "", {STATE_StartScreen, STATE_EbookSelection});
        row(COMMAND_ProfessionalDriverNews, "", {STATE_ProfessionalDriverNews});
        row(COMMAND_Tarnwick, "", {STATE_StartScreen});
        row(COMMAND_PraxisTraining, "", {STATE_StartScreen});
        row(COMMAND_PraxisTraining, "Interactive.BreakingDistance=true",
            {STATE_StartScreen, STATE_BreakingDistance});
    }
    void tapsLeadOn()
    {
        QFETCH(QString, command);
        QFETCH(QString, session);
        QFETCH(QStringList, states);
        UiTest t;
        prepare(session);
        status().goToState(STATE_StartScreen);
        t.tap(showTile(t, command));
        QCOMPARE(status().stateList(), states);
        QCOMPARE(SessionData::settings().studentBasicStarted(), command == COMMAND_TheoryTraining);
    }

    void everyWayEndsOnAScreen()
    {
        UiTest t;
        t.show("Viewer {}");
        for (const QString command : {COMMAND_TheoryTraining,
                                      COMMAND_AdditionalTraining,
                                      COMMAND_PracticeByKnowledge,
                                      COMMAND_PracticeByTopics,
                                      COMMAND_PracticeByQuestionnaire,
                                      COMMAND_FlashCard,
                                      COMMAND_VariationTraining,
                                      COMMAND_AnimationTraining,
                                      COMMAND_NumericTraining,
                                      COMMAND_RoadSignTraining,
                                      COMMAND_PictureTraining,
                                      COMMAND_ChangedQuestions,
                                      COMMAND_AudioBook,
                                      COMMAND_VideoList,
                                      COMMAND_ShowQuestion,
                                      COMMAND_Eval,
                                      COMMAND_MediaCache,
                                      COMMAND_Tarnwick,
                                      COMMAND_TarnwickCalendar,
                                      COMMAND_FurtherTraining,
                                      COMMAND_ProfessionalDriverNews,
                                      COMMAND_bGQ_PracticeByTopics,
                                      COMMAND_bGQ_AdditionalTraining,
                                      COMMAND_bGQ_SingleChoiceTrainer,
                                      COMMAND_bGQ_OpenQuestionsTrainer,
                                      COMMAND_bGQ_ChangedQuestionsTrainer,
                                      COMMAND_BKF_PracticeByTopics,
                                      COMMAND_BKF_AdditionalTraining,
                                      COMMAND_BKF_SingleChoiceTrainer,
                                      COMMAND_BKF_OpenQuestionsTrainer,
                                      COMMAND_EbookTraining}) {
            status().clearStates();
            TileCommands::start(command, this);
            QVERIFY2(IViewer::instance()->hasScreen(status().currentState()), qPrintable(command));
        }
    }

    void theLogoOpensTheSchoolsPage()
    {
        UiTest t;
        RecordingScreen screen;
        SessionData::config().set(u"linkTarnwick"_s, u"http://product.example"_s);
        t.tap(showTile(t, COMMAND_DrivingSchoolLogo));
        SessionData::student().loadFromXML(
            TestXml("<S AccountId='7' DrivingSchoolUrl='www.school.example'/>"));
        t.tap(showTile(t, COMMAND_DrivingSchoolLogo));
        QCOMPARE(screen.addresses,
                 QList<QUrl>({QUrl(u"http://product.example"_s), QUrl(u"http://www.school.example"_s)}));
    }

    void whatStandsForAMissingLogoFillsTheTile()
    {
        UiTest t;
        t.images().stored = {u"Program/tw3_web_tile.jpg"_s};
        SessionData::settings().set(u"Customizing.GroupLogo"_s, u"http://school.example/logo.png"_s);
        const auto *tile = t.show<DrivingSchoolLogoTile>("DrivingSchoolLogoTile { width: 500; height: 136 }");
        QVERIFY(tile->hasSchoolLogo());
        t.images().finishNext(false);
        QVERIFY(!tile->hasSchoolLogo());
        SessionData::reset(false);
    }

    void offlineSomeTilesOfferToGoOnline_data()
    {
        QTest::addColumn<QString>("command");
        QTest::addColumn<double>("questions");
        QTest::addColumn<bool>("isRefused");
        QTest::newRow("needs the service") << QString(COMMAND_DrivingSchoolLogo) << 100.0 << true;
        QTest::newRow("works offline") << QString(COMMAND_FlashCard) << 100.0 << false;
        QTest::newRow("nothing left") << QString(COMMAND_FlashCard) << 0.0 << true;
    }
    void offlineSomeTilesOfferToGoOnline()
    {
        QFETCH(QString, command);
        QFETCH(double, questions);
        QFETCH(bool, isRefused);
        UiTest t;
        RecordingScreen screen;
        setEdition({});
        SessionData::config().set(u"mobile"_s, u"true"_s);
        SessionData::settings().set(u"General.OfflineModeEnabled"_s, u"true"_s);
        SessionData::settings().set(u"General.OfflineQuestionCount"_s, QString::number(questions));
        status().goToState(STATE_StartScreen);
        status().setOfflineMode(true);
        QVERIFY(status().offlineMode());
        screen.messages.clear();
        t.tap(showTile(t, command));
        QCOMPARE(screen.messages.size(), isRefused ? 1 : 0);
        QCOMPARE(status().currentState(), isRefused                      ? QString(STATE_StartScreen)
                                          : command == COMMAND_FlashCard ? QString(STATE_FlashCard)
                                                                         : QString());
    }

    void aPassedTestCoversTheTile()
    {
        UiTest t;
        prepare(u"ApplicationType=Ascent;Student.TheoreticalTestPassed=true"_s);
        TileBase *tile = showTile(t, COMMAND_TheoryTraining);
        tile->refresh();
        const auto overlays = [](const QQuickItem *of) {
            return std::ranges::count_if(
                of->childItems(), [](const QQuickItem *item) { return item->inherits("TilePassedOverlay"); });
        };
        QCOMPARE(overlays(tile), 1);
        t.tap(tile);
        QVERIFY(status().stateList().isEmpty());
        QCOMPARE(overlays(showTile(t, COMMAND_AdditionalTraining)), 0);
    }
};

QTEST_MAIN(TestTileBase)
#include "tst_TileBase.moc"
