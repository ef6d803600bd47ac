/*
 * Checks the tablet and the phone layout: when the tablet design fits a stage, how far the designs
 * are scaled, and which skins and tiles belong to them. The later tests search the registered
 * types and the built-in QML files and show what they find, so a new control or skin needs no row
 * of its own. Layouts write their bindings into Skins and depend on edition, state and device,
 * which are shared by the whole process; a test has to set these before it asks a layout.
 */
#include <QAccessible>
#include <QDirIterator>
#include <QRegularExpression>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "Enum.h"
#include "Guide.h"
#include "SessionData.h"
#include "SkinnedComponent.h"
#include "Skins.h"
#include "SmartphoneLayoutMR.h"
#include "StatusManager.h"
#include "TabletLayoutMR.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestLayouts : public QObject
{
    Q_OBJECT

    /// The file of the type that a skin is built on. Of several with this name, the skin imports one.
    static QString fileOf(const QString &type, const QString &skin)
    {
        // The folder of a found file decides: for :/App/Foo/Bar.qml the skin has to import
        // App.Foo. The newline in the search keeps App.Foo from matching an import of App.FooBar.
        // If no import fits, the last file found is returned, and an empty string if there is
        // none.
        QDirIterator files(u":/App"_s, {type + u".qml"_s}, QDir::Files, QDirIterator::Subdirectories);
        QString file;
        while (files.hasNext()) {
            file = files.next();
            if (skin.contains(u"import App."_s + file.section(u'/', -2, -2) + u'\n'))
                break;
        }
        return file;
    }

private slots:
    void theTabletDesignMustFit_data()
    {
        QTest::addColumn<QSize>("stage");
        QTest::addColumn<double>("density");
        QTest::addColumn<bool>("possible");
        QTest::newRow("10 inch, 16:10") << QSize(1280, 800) << 160.0 << true;
        // At 213 dots per inch, 1280 x 800 is as large as about 793 x 496 at 132, just above the
        // smallest size below.
        QTest::newRow("7 inch, 16:10") << QSize(1280, 800) << 213.0 << true;
        QTest::newRow("large phone") << QSize(1920, 1080) << 480.0 << false;
        // 1920 / 1080 is 1.778, slightly wider than the design's 1064 / 600, about 1.773, which
        // still passes.
        QTest::newRow("large, but 16:9") << QSize(1920, 1080) << 160.0 << false;
        QTest::newRow("very wide") << QSize(2560, 1080) << 200.0 << false;
        QTest::newRow("exactly the design") << QSize(1064, 600) << 132.0 << true;
        QTest::newRow("exactly the smallest") << QSize(780, 458) << 132.0 << true;
        QTest::newRow("a little lower") << QSize(780, 457) << 132.0 << false;
        QTest::newRow("4:3, twice as dense") << QSize(2048, 1536) << 264.0 << true;
    }
    void theTabletDesignMustFit()
    {
        QFETCH(QSize, stage);
        QFETCH(double, density);
        QFETCH(bool, possible);
        // The density of a real window depends on the screen, so the override puts in the one of
        // the row. The stage comes from the size of the window, which need not be shown for that.
        struct Layout : TabletLayout
        {
            Layout(const QWindow &stage, double density) : TabletLayout(stage), density(density) {}
            double screenDensity() const override { return density; }
            double density;
        };
        QWindow window;
        window.resize(stage);
        QCOMPARE(Layout(window, density).isPossible(), possible);
    }

    void theScaleFollowsTheStage()
    {
        QWindow window;
        // The layouts are made before the window gets its sizes and must give a new scale after
        // each resize, so the factor cannot be kept from the constructor.
        const TabletLayoutMR tablet(window);
        const SmartphoneLayoutMR phone(window);
        // The scale is the smaller of the ratios of width and height to those of the design.
        // Tablet, 1064 x 600: 2128 / 1064 is 2 and 1280 / 600 is 2.13. Phone, 960 x 640: 2128 /
        // 960 is 2.22 and 1280 / 640 is 2.
        window.resize(2128, 1280);
        QCOMPARE(tablet.scaleFactor(), 2);
        QCOMPARE(phone.scaleFactor(), 2);
        window.resize(1064, 720);
        QCOMPARE(tablet.scaleFactor(), 1);
        QCOMPARE(phone.scaleFactor(), 1064. / 960);
        // Upright or very wide, all of it can be seen.
        window.resize(640, 1100);
        QCOMPARE(phone.scaleFactor(), 640. / 960);
        window.resize(2560, 1080);
        QCOMPARE(tablet.scaleFactor(), 1.8);
        // A notch takes 66 pixels, which are 22 of the window's units here.
        window.resize(812, 342);
        DeviceCapabilities::device = {
            .operatingSystem = u"iOS 16"_s, .pixelRatio = 3, .stage = window.size()};
        // The 22 come off the height: (342 - 22) / 640 is 0.5, while the width would allow 812 /
        // 960, about 0.85.
        QCOMPARE(phone.scaleFactor(), 0.5);
        DeviceCapabilities::device = {};
    }

    void theMostSpecificLayoutBindsLast_data()
    {
        QTest::addColumn<QString>("component");
        QTest::addColumn<QString>("tablet");
        QTest::addColumn<QString>("phone");
        const auto row = [](const char *component, const char *tablet, const char *phone) {
            QTest::newRow(component) << QString::fromLatin1(component) << QString::fromLatin1(tablet)
                                     << QString::fromLatin1(phone);
        };
        row("PushButton", "ButtonSkin", "ButtonSkin");
        row("Viewer", "ViewerTabletSkin", "ViewerSmartphoneSkin");
        row("QuestionView", "QuestionTabletScreen", "QuestionViewSmartphoneSkinMR");
        row("PasswordLostView", "PasswordLostViewSkin", "PasswordLostViewSkin");
        row("EbookLearningView", "EbookLearningViewSkinMR", "EbookLearningViewSkinMR");
        row("CustomTextInput", "CustomTextInputSmartphoneSkin", "CustomTextInputSmartphoneSkin");
        row("CustomIconButton", "CustomIconButtonRUZSkin", "CustomIconButtonRUZSkin");
        row("IndexBar", "IndexBarSkin", "IndexBarSmartphoneSkin");
        row("LanguageButton", "LanguageButtonSkinMR", "LanguageButtonSkinMR");
        row("RadioButton", "RadioButtonSkin", "RadioButtonSkin");
        row("TextField", "TWStageTextInputSkin", "TWStageTextInputSkin");
        row("HeaderBar", "HeaderBarSkin", "HeaderBarSkin");
    }
    void theMostSpecificLayoutBindsLast()
    {
        QFETCH(QString, component);
        QFETCH(QString, tablet);
        QFETCH(QString, phone);
        UiTest t;
        // The bindings stay in Skins after this temporary is gone. The tablet layout then has to
        // replace those of the phone, as both write to the same names.
        SmartphoneLayoutMR(t.window()).initialize();
        QCOMPARE(Skins::skinClasses().value(component), phone);
        TabletLayoutMR layout(t.window());
        layout.initialize();
        QCOMPARE(Skins::skinClasses().value(component), tablet);
        // It binds once.
        Skins::updateSkinClass(component, u"Other"_s);
        layout.initialize();
        QCOMPARE(Skins::skinClasses().value(component), u"Other"_s);
    }

    /// A misspelt name would leave the component in the skin of its base, or without one.
    void everyBindingHasItsComponentAndSkin_data() { bothForms_data(); }
    void everyBindingHasItsComponentAndSkin()
    {
        QFETCH(bool, phone);
        const UiTest t(phone);
        const auto &skins = Skins::skinClasses();
        // Names are collected instead of compared one at a time, so that a failure lists all that
        // are missing.
        QStringList missing;
        for (auto binding = skins.cbegin(); binding != skins.cend(); ++binding) {
            QString component = binding.key();
            component[0] = component[0].toUpper(); // as QML wants it
            if (!Skins::hasItemClass(component))
                missing += component;
            if (Skins::address(*binding).isEmpty())
                missing += *binding;
        }
        QCOMPARE(missing.join(u' '), QString());
    }

    void thePartnerEditionHasItsOwnExamScreens()
    {
        QWindow window;
        SessionData::config().loadFromApplicationParameters({{u"applicationKey"_s, u"BDLW"_s}});
        TabletLayout(window).initialize();
        // The edition is changed again before the comparisons, since a failed QCOMPARE leaves the
        // function at once. The bindings that initialize() has made stay as they are.
        SessionData::config().loadFromApplicationParameters({{u"applicationKey"_s, u"ZUKT"_s}});
        const auto &skins = Skins::skinClasses();
        QCOMPARE(skins.value(u"IndexBar"_s), u"IndexBarRUZSkin"_s);
        QCOMPARE(skins.value(u"StateButton"_s), u"QuestionOverviewButtonSkin"_s);
        QCOMPARE(skins.value(u"ExamSimulationViewRUZ"_s), u"ExamSimulationViewRUZSkin"_s);
    }

    void menusHaveTheirTiles_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("applicationType");
        QTest::addColumn<QString>("command");
        QTest::addColumn<QString>("tablet");
        QTest::addColumn<QString>("phone");
        using namespace Enum;
        const auto row = [](const QString &state, const QString &type, const QString &command,
                            const QString &tablet, const QString &phone) {
            QTest::addRow("%s %s %s", qPrintable(state), qPrintable(type), qPrintable(command))
                << state << type << command << tablet << phone;
        };
        const QString basic = APPLICATIONTYPE_Ascent;
        const QString tidepass = APPLICATIONTYPE_Tidepass;
        row(STATE_FinalStep, basic, COMMAND_FlashCard, u"GuidedFlashCardTile"_s, u"GuidedFlashCardTile"_s);
        // Two empty names stand for a command that has no tile in this state, for which the
        // layouts throw. The test looks for this in the tablet's column alone, so both have to be
        // empty or neither.
        row(STATE_FinalStep, basic, COMMAND_ShowQuestion, {}, {});
        row(STATE_TheoryTraining, tidepass, COMMAND_ExamSimulation, u"TrainingTile"_s, u"TrainingTile"_s);
        row(STATE_TheoryTraining, tidepass, COMMAND_PracticeByTopics, u"LargeTile"_s,
            u"LargeSmartphoneTile"_s);
        row(STATE_TheoryTraining, tidepass, COMMAND_FlashCard, {}, {});
        row(STATE_TheoryTraining, basic, COMMAND_FlashCard, u"LargeTile"_s, u"LargeSmartphoneTile"_s);
        row(STATE_TheoryTraining, basic, COMMAND_ShowQuestion, u"MediumTile"_s, u"LargeSmartphoneTile"_s);
        row(STATE_TheoryTraining, basic, COMMAND_DifficultQuestions, u"MediumTile"_s,
            u"LargeSmartphoneTile"_s);
        row(STATE_AdditionalTraining, basic, COMMAND_ShowQuestion, u"TinyTile"_s, u"TinySmartphoneTile"_s);
        row(STATE_AdditionalTraining, basic, COMMAND_FlashCard, u"SmallTile"_s, u"SmallSmartphoneTile"_s);
        row(STATE_BKF_AdditionalTraining, basic, COMMAND_BKF_ShowQuestion, u"BGQ_LargeTile"_s,
            u"LargeSmartphoneTile"_s);
        row(STATE_StartScreen, basic, COMMAND_FlashCard, u"SmallTile"_s, u"SmallTile"_s);
    }
    void menusHaveTheirTiles()
    {
        QFETCH(QString, state);
        QFETCH(QString, applicationType);
        QFETCH(QString, command);
        QFETCH(QString, tablet);
        QFETCH(QString, phone);
        TestApplication application;
        SessionData::config().loadFromApplicationParameters({{u"applicationKey"_s, u"ZUKT"_s}});
        // getTileRenderer() is given the command alone; application type and state come from
        // shared objects, so they are set before it is asked. The layouts are not initialized, as
        // no skin has to be bound for this.
        SessionData::applicationFeatures().set(u"ApplicationType"_s, applicationType);
        StatusManager::instance().switchToState(state);
        QWindow window;
        const TabletLayoutMR tabletLayout(window);
        const SmartphoneLayoutMR phoneLayout(window);
        if (tablet.isEmpty()) {
            QVERIFY_THROWS_EXCEPTION(std::logic_error, tabletLayout.getTileRenderer(command));
            QVERIFY_THROWS_EXCEPTION(std::logic_error, phoneLayout.getTileRenderer(command));
        } else {
            QCOMPARE(tabletLayout.getTileRenderer(command), tablet);
            QCOMPARE(phoneLayout.getTileRenderer(command), phone);
        }
    }

private:
    // Shared by the tests that run once as a tablet and once as a phone. Qt Test finds the data by
    // the name of the slot, so each of them still has a _data slot that forwards to this.
    static void bothForms_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }

private slots:
    /// A screen reader knows every control that can be tapped.
    void everyControlHasARoleAndAName_data() { bothForms_data(); }
    void everyControlHasARoleAndAName()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        int count = 0;
        // Types registered at run time get consecutive numbers after QMetaType::User, so the first
        // unused one ends the search.
        for (int id = QMetaType::User + 1; QMetaType::isRegistered(id); ++id) {
            const QMetaObject *type = QMetaType(id).metaObject();
            // indexOfClassInfo() finds inherited entries as well; one at or past classInfoOffset()
            // is the class's own. So a type that is itself marked is passed over, but not one that
            // merely has such a base.
            if (!type || type->indexOfSignal("clicked()") < 0 || Skins::skinClass(type).isEmpty() ||
                type->indexOfClassInfo("QML.Creatable") >= type->classInfoOffset())
                continue;
            // QML wants a capital, and classes that have none are named there.
            QByteArray name = type->className();
            name[0] = char(std::toupper(name[0]));
            if (!Skins::hasItemClass(QString::fromLatin1(name)))
                continue; // only one file knows it
            ++count;
            auto *control = t.show(name + " { accessibleName: 'name' }");
            if (control->property("interactive") == false)
                continue; // a row that only shows something
            QVERIFY2(t.find(u"name"_s) == control, name);
            QVERIFY2(QAccessible::queryAccessibleInterface(control)->role() != QAccessible::NoRole, name);
        }
        // Without this the test would pass even if the search found no control at all.
        QVERIFY(count > 5);
    }

    /// Every skin that there is, bound by a layout or not, fits its component without a warning.
    void everySkinFits_data() { bothForms_data(); }
    void everySkinFits()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        QCOMPARE(Guide::instance().isPhone(), phone);
        // Some screens are only there for the ways to practise.
        StatusManager::instance().switchToState(Enum::STATE_FlashCard);
        static const QRegularExpression host(uR"(property (\w+) hostComponent)"_s);
        // This finds the root element, a name at the start of a line with its brace; in a skin it
        // is the type that the skin is built on.
        static const QRegularExpression base(uR"(\n(\w+) \{)"_s);
        int count = 0;
        QDirIterator files(u":/App"_s, {u"*Skin*.qml"_s}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QFileInfo skinFile(files.next());
            // Most skins are named after their component; others say it themselves, or build on one that
            // does.
            QByteArray component = skinFile.baseName().section(u"Skin"_s, 0, 0).toLatin1();
            // The first hit may be the skin itself; a second one means that two folders have a
            // file of this name, and then the name does not tell the component.
            QDirIterator namesakes(u":/App"_s, {skinFile.fileName()}, QDir::Files,
                                   QDirIterator::Subdirectories);
            namesakes.next();
            if (namesakes.hasNext() || !Skins::hasItemClass(QString::fromLatin1(component)))
                component.clear();
            // Climbs from the skin to its base until a file declares a hostComponent, whose type
            // is the one wanted. If there is no further base file, the name is empty and opening
            // it fails, which ends the test with the path of the skin.
            for (QString name = skinFile.filePath(); component.isEmpty();) {
                QFile file(name);
                QVERIFY2(file.open(QIODevice::ReadOnly), qPrintable(skinFile.filePath()));
                const QString text = QString::fromUtf8(file.readAll());
                component = host.match(text).captured(1).toLatin1();
                name = fileOf(base.match(text).captured(1), text);
            }
            // The path begins with a colon, so qrc in front turns it into a URL that points at
            // this very file, whichever skin a layout has bound.
            const QByteArray skin = "qrc" + skinFile.filePath().toLatin1();
            auto *item = t.show<SkinnedComponent>(component + " { skinClass: '" + skin + "' }");
            QVERIFY2(item && item->skin(), skin);
            // Rows and columns measure themselves before the next frame.
            QTRY_VERIFY2((t.window().update(), item->implicitWidth() > 0 && item->implicitHeight() > 0),
                         skin);
            ++count;
        }
        QVERIFY(count > 3);
        // Takes back the switch to STATE_FlashCard, since the StatusManager outlives this test.
        StatusManager::instance().clearStates();
    }
};

QTEST_MAIN(TestLayouts)
#include "tst_Layouts.moc"
