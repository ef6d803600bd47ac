#include <QDesktopServices>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTest>

#include "Application.h"
#include "ApplicationFeatureContainer.h"
#include "Base/TestXml.h"
#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "EbookLearningContainer.h"
#include "Enum.h"
#include "LoadingSplashScreen.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

/// The e-book on the first day: the chapters in the app, their pages in the browser.
class tst_Ebook : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

public slots:
    void open(const QUrl &address) { m_opened.append(address); }

private slots:
    void initTestCase()
    {
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        m_program.start();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        m_program.logIn(u"reader"_s, u"reader"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        QTRY_VERIFY_WITH_TIMEOUT(!Application::instance().preloader(), Long);
        waitUntilUncovered();
    }
    void cleanup()
    {
        SessionData::config().set(u"applicationKey"_s, Enum::ApplicationKey_ZUKT);
        waitUntilUncovered();
    }
    void cleanupTestCase() { QDesktopServices::unsetUrlHandler(u"http"_s); }

    void keepsLockedChaptersShut()
    {
        QVERIFY(m_program.tap(u"Command.Ebook"_s));
        QCOMPARE(m_program.state(), Enum::STATE_EbookTraining);
        waitUntilUncovered();
        QTRY_COMPARE_WITH_TIMEOUT(std::ranges::count_if(chapters(), &Course::enabled), 2, Long);
        waitUntilUncovered();
        QVERIFY(m_program.tapNamed(chapters().at(2).title));
        QTest::qWait(50);
        QVERIFY(m_opened.isEmpty());
        QVERIFY(!LoadingSplashScreen::isVisible());
    }

    void countsWhatWasReadInTheBrowser()
    {
        // The second of two quick taps opens nothing more.
        const QPoint chapter =
            ComponentTest::center(ComponentTest::find(m_program.window(), chapters().first().title));
        QVERIFY(m_program.tapNamed(chapters().first().title));
        QTest::mouseClick(&m_program.window(), Qt::LeftButton, {}, chapter);
        QTRY_COMPARE_WITH_TIMEOUT(m_opened.size(), 1, Long);
        waitUntilUncovered();
        QCOMPARE(m_opened.size(), 1);

        const QNetworkRequest page(m_opened.first());
        QVERIFY(load(m_browser.get(page)).contains(chapters().first().title.toHtmlEscaped().toUtf8()));
        QVERIFY(!load(m_browser.post(page, QByteArray())).isEmpty());
        QUrl foreign = m_opened.first();
        foreign.setQuery(u"auth=guessed"_s);
        QVERIFY(load(m_browser.get(QNetworkRequest(foreign))).isEmpty());

        emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
        QTRY_VERIFY_WITH_TIMEOUT(chapters().first().completed, Long);
        QVERIFY(!chapters().at(1).completed);
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"1/15"_s), Long);
        StatusManager::instance().back();
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"1/15"_s), Long);

        // The browser has gone on to the next chapter meanwhile.
        QUrl next = m_opened.first();
        next.setPath(next.path().replace(chapters().first().key, chapters().at(1).key));
        QVERIFY(!load(m_browser.post(QNetworkRequest(next), QByteArray())).isEmpty());
        emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
        QVERIFY(!LoadingSplashScreen::isVisible());
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"2/15"_s), Long);
    }

    void startsTheCoursesOfDrivers_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("key");
        QTest::addColumn<QString>("name");
        QTest::newRow("base edition") << QString() << u"secure-loads"_s << u"Secure loads"_s;
        QTest::newRow("this edition")
            << QString(Enum::ApplicationKey_ZUKT) << u"driving-times"_s << u"Driving and rest times"_s;
    }
    void startsTheCoursesOfDrivers()
    {
        QFETCH(QString, edition);
        QFETCH(QString, key);
        QFETCH(QString, name);
        SessionData::config().set(u"applicationKey"_s, edition);
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='BlendedLearning' Value='" + key.toUtf8() + "'/></L>"));
        StatusManager::instance().goToState(Enum::STATE_FurtherTraining);
        m_opened.clear();
        QVERIFY(m_program.tapNamed(name));
        QTRY_COMPARE_WITH_TIMEOUT(m_opened.size(), 1, Long);
        QVERIFY(load(m_browser.get(QNetworkRequest(m_opened.first()))).contains(name.toUtf8()));
        const QString other = name == "Secure loads"_L1 ? u"Driving and rest times"_s : u"Secure loads"_s;
        QVERIFY(!ComponentTest::find(m_program.window(), other));

        // Whoever has finished it gets a certificate.
        QVERIFY(!load(m_browser.post(QNetworkRequest(m_opened.takeFirst()), QByteArray())).isEmpty());
        emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
        const auto isFinished = [&key] {
            const auto course = SessionData::blendedLearning().getCourse(key, true);
            return course && course->completed;
        };
        QTRY_VERIFY_WITH_TIMEOUT(isFinished(), Long);
        waitUntilUncovered();
        QVERIFY(m_program.tapNamed(name));
        QVERIFY(m_program.tap(u"Course.Certificate"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_opened.size(), 1, Long);
        QVERIFY(load(m_browser.get(QNetworkRequest(m_opened.first()))).contains("Nora Hill has finished"));
        waitUntilUncovered();
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='BlendedLearning' Value='secure-loads;driving-times'/></L>"));
        StatusManager::instance().returnToState(Enum::STATE_StartScreen);
        StatusManager::instance().goToState(Enum::STATE_FurtherTraining);
        QVERIFY(m_program.tap(u"Course.AdditionalQualification"_s));
        QTRY_VERIFY_WITH_TIMEOUT(shows(u"Driving and rest times"_s), Long);
        QVERIFY(!shows(u"Secure loads"_s));

        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='BlendedLearning' Value='none'/></L>"));
        StatusManager::instance().returnToState(Enum::STATE_StartScreen);
        StatusManager::instance().goToState(Enum::STATE_FurtherTraining);
        QTRY_VERIFY_WITH_TIMEOUT(shows(SessionData::stringTable().getText(u"Course.None"_s)), Long);
        StatusManager::instance().returnToState(Enum::STATE_StartScreen);
    }

    void tellsThatThereIsNoBookInTheLanguage()
    {
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        StatusManager::instance().returnToState(Enum::STATE_EbookTraining);
        const QString notice = SessionData::stringTable().getText(u"Ebook.None"_s);
        QTRY_VERIFY_WITH_TIMEOUT(shows(notice), Long);
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        QTRY_VERIFY_WITH_TIMEOUT(!shows(notice), Long);
    }

private:
    static QList<Course> chapters() { return SessionData::eBookLearning().EbookCourse().value(u"EN"_s); }

    static bool hasText(const QQuickItem *item, const QString &text)
    {
        const auto children = item->childItems();
        return item->isVisible() &&
               (item->property("text").toString() == text ||
                std::ranges::any_of(children, [&](const QQuickItem *child) { return hasText(child, text); }));
    }
    bool shows(const QString &text) { return hasText(m_program.window().contentItem(), text); }

    void waitUntilUncovered()
    {
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered() && !PopUpStack::instance().isPopUpVisible(), Long);
    }

    static QByteArray load(QNetworkReply *reply)
    {
        const bool isFinished = QTest::qWaitFor([reply] { return reply->isFinished(); });
        const QByteArray page = isFinished && !reply->error() ? reply->readAll() : QByteArray();
        reply->deleteLater();
        return page;
    }

    RunningProgram m_program;
    QNetworkAccessManager m_browser;
    QList<QUrl> m_opened;
};

QTEST_MAIN(tst_Ebook)
#include "tst_Ebook.moc"
