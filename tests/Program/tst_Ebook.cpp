#include <QDesktopServices>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTest>

#include "Application.h"
#include "ComponentTest.h"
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

public slots:
    void open(const QUrl &address) { m_opened.append(address); }

private slots:
    void initTestCase()
    {
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        m_program.start();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        m_program.logIn(u"reader"_s, u"reader"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, 30000);
        QTRY_VERIFY(!Application::instance().preloader());
        waitUntilUncovered();
    }
    void cleanupTestCase() { QDesktopServices::unsetUrlHandler(u"http"_s); }

    void keepsLockedChaptersShut()
    {
        QVERIFY(m_program.tap(u"Command.Ebook"_s));
        QCOMPARE(m_program.state(), Enum::STATE_EbookTraining);
        waitUntilUncovered();
        QTRY_COMPARE(std::ranges::count_if(chapters(), &Course::enabled), 2);
        waitUntilUncovered();
        tapChapter(2);
        QTest::qWait(50);
        QVERIFY(m_opened.isEmpty());
        QVERIFY(!LoadingSplashScreen::isVisible());
    }

    void countsWhatWasReadInTheBrowser()
    {
        // The second of two quick taps opens nothing more.
        tapChapter(0);
        tapChapter(0);
        QTRY_COMPARE(m_opened.size(), 1);
        waitUntilUncovered();
        QCOMPARE(m_opened.size(), 1);

        const QNetworkRequest page(m_opened.first());
        QVERIFY(load(m_browser.get(page)).contains(chapters().first().title.toHtmlEscaped().toUtf8()));
        QVERIFY(!load(m_browser.post(page, QByteArray())).isEmpty());
        QUrl foreign = m_opened.first();
        foreign.setQuery(u"auth=guessed"_s);
        QVERIFY(load(m_browser.get(QNetworkRequest(foreign))).isEmpty());

        emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
        QTRY_VERIFY(chapters().first().completed);
        QVERIFY(!chapters().at(1).completed);
        QTRY_VERIFY(shows(u"1/15"_s));
        StatusManager::instance().back();
        QTRY_VERIFY(shows(u"1/15"_s));
    }

    void tellsThatThereIsNoBookInTheLanguage()
    {
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        StatusManager::instance().goToState(Enum::STATE_EbookTraining);
        const QString notice = SessionData::stringTable().getText(u"Ebook.None"_s);
        QTRY_VERIFY(shows(notice));
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        QTRY_VERIFY(!shows(notice));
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

    static void waitUntilUncovered()
    {
        QTRY_VERIFY(!LoadingSplashScreen::isVisible() && !PopUpStack::instance().isPopUpVisible());
    }

    void tapChapter(int index)
    {
        const QString title = chapters().at(index).title;
        QTRY_VERIFY(ComponentTest::find(m_program.window(), title));
        m_program.window().grabWindow();
        QTest::mouseClick(&m_program.window(), Qt::LeftButton, {},
                          ComponentTest::center(ComponentTest::find(m_program.window(), title)));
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
