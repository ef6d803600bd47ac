#include <QTest>

#include "DataGroup.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "LearningService.h"
#include "MultipleChoiceAnswer.h"
#include "NewsItemRenderer.h"
#include "NewsManager.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The news for professional drivers, with the school's feed.
class tst_News : public QObject
{
    Q_OBJECT

private:
    static NewsItemRenderer *row(UiTest &t, int index)
    {
        auto *list = t.part<DataGroup>("menuGroup");
        return list ? qobject_cast<NewsItemRenderer *>(list->rowAt(index)) : nullptr;
    }
    static void open(UiTest &t)
    {
        t.showScreen(Enum::STATE_ProfessionalDriverNews);
        QTRY_VERIFY((t.frame(), row(t, 0)));
        t.waitUntilUncovered();
    }
    static QStringList categories(UiTest &t)
    {
        QStringList categories;
        while (const NewsItemRenderer *article = row(t, int(categories.size())))
            categories += article->category();
        return categories;
    }
    static QString textOf(UiTest &t, const char *part)
    {
        const auto *label = t.part<QQuickItem>(part);
        return label ? label->property("text").toString() : QString();
    }

private slots:
    void aTapOpensAnArticle_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<int>("index");
        QTest::addColumn<QString>("title");
        QTest::addColumn<QString>("author");
        QTest::addColumn<QString>("magazine");
        QTest::addColumn<bool>("hasPicture");
        QTest::newRow("tablet, picture") << false << 0 << u"New rest areas along the northern motorway"_s
                                         << u"| Hanna Lindt"_s << u"Haulmark"_s << true;
        QTest::newRow("phone, none") << true << 1 << u"Doors that see: fewer accidents at bus stops"_s
                                     << u"| Jonas Reiter"_s << u"Coachline"_s << false;
        QTest::newRow("tablet, no author") << false << 2 << u"Securing loads: what checks find most often"_s
                                           << QString() << u"Roadpost"_s << false;
    }
    void aTapOpensAnArticle()
    {
        QFETCH(bool, phone);
        QFETCH(int, index);
        QFETCH(bool, hasPicture);
        UiTest t(phone);
        open(t);
        NewsItemRenderer *article = row(t, index);
        QVERIFY(article->isNew());
        QVERIFY(!article->contentPlainText().isEmpty() && !article->contentPlainText().contains(u'<'));
        // Without a picture of its own, a card shows that of the program.
        QVERIFY(t.images().queue.contains({u"decoProfessionalDriverNews.jpg"_s, Enum::IMAGE_TYPE_Program}));

        t.tap(article);
        // Its second tap meets the article.
        t.tap(article);
        QTRY_VERIFY((t.frame(), t.part<QQuickItem>("newsDetailTitleLabel")));
        QTEST(textOf(t, "newsDetailTitleLabel"), "title");
        QTEST(textOf(t, "authorNewsLabel"), "author");
        QCOMPARE(t.part<QQuickItem>("dpaNewsLabel") != nullptr, index == 2);
        QVERIFY(!t.part<QQuickItem>("adNewsLabel"));
        QTEST(article->magazine(), "magazine");
        while (!t.images().queue.isEmpty())
            t.images().finishNext();
        t.frame();
        QCOMPARE(t.part<QQuickItem>("newsImage") != nullptr, hasPicture);

        t.popUps().closeTopMostPopUp();
        t.waitUntilUncovered();
        QVERIFY(!row(t, index)->isNew());
    }

    void aMissingPictureHasASubstitute()
    {
        UiTest t;
        open(t);
        while (!t.images().queue.isEmpty())
            t.images().finishNext(false);
        const std::pair substitute(u"decoProfessionalDriverNews.jpg"_s, QString(Enum::IMAGE_TYPE_Program));
        QTRY_VERIFY((t.frame(), t.images().queue.contains(substitute)));
    }

    void theStudentChoosesTheNews()
    {
        UiTest t;
        open(t);
        const QStringList all = categories(t);
        QVERIFY(all.contains(u"BUS"_s) && all.contains(u"LKW"_s));
        const auto openFilter = [&t] {
            IScreenServices::instance().showPopUp(u"NewsFilterBox"_s);
            QTRY_VERIFY((t.frame(), t.part<PushButton>("btnSave")));
        };
        const auto choice = [&t] {
            return std::pair(t.part<MultipleChoiceAnswer>("btnFilterLKW")->selected(),
                             t.part<MultipleChoiceAnswer>("btnFilterBus")->selected());
        };
        openFilter();
        QCOMPARE(choice(), std::pair(true, true));
        t.part<PushButton>("btnFilterLKW")->click();
        QCOMPARE(choice(), std::pair(false, true));
        t.part<PushButton>("btnSave")->click();
        t.waitUntilUncovered();
        QTRY_VERIFY((t.frame(), !categories(t).contains(u"LKW"_s)));
        QVERIFY(categories(t).contains(u"BUS"_s));
        QTRY_VERIFY(SessionData::settings().pendingSettings().text.isNull());

        // One kind always stays; and Back changes nothing.
        openFilter();
        t.part<PushButton>("btnFilterBus")->click();
        QCOMPARE(choice(), std::pair(true, false));
        t.part<PushButton>("btnBack")->click();
        t.waitUntilUncovered();
        QVERIFY(!NewsManager::instance().showLkw());
        QVERIFY(!categories(t).contains(u"LKW"_s));
    }

    void anEmptyListSaysSo()
    {
        UiTest t;
        open(t);
        const QString notice = SessionData::stringTable().getText(u"General.Empty"_s);
        QVERIFY(!t.spoken().contains(notice));
        // The next feed has no articles.
        ElapsedClock::setClock([later = ElapsedClock::now() + std::chrono::hours(1)] { return later; });
        SessionData::settings().set(u"General.NewsRequestURL"_s, t.service().descriptionAddress());
        NewsManager::instance().initialize();
        QTRY_VERIFY((t.frame(), t.spoken().contains(notice)));
        ElapsedClock::setClock({});
    }
};

QTEST_MAIN(tst_News)
#include "tst_News.moc"
