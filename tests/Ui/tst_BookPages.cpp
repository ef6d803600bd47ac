/*
 * Checks the pop-ups that show textbook pages: from the previews to a single page, on to its
 * neighbours by swiping, and back. UiTest stands in for the image service, so a test reads the
 * requests from a queue, decides which images are stored and lets a request fail. Swipes are sent
 * as signals straight from the skin's image item.
 */
#include <QTest>

#include "BookPageImagePopUpElement.h"
#include "BookPageSelectionPopUpElement.h"
#include "ConfigContainer.h"
#include "DynamicTitleWindow.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The pages of the textbook that explain a question.
class TestBookPages : public QObject
{
    Q_OBJECT

private slots:
    void leadsFromThePreviewsToThePages()
    {
        UiTest t;
        auto *selection = new BookPageSelectionPopUpElement({u"B 7"_s, u"BF 12"_s, u"C 3"_s});
        t.popUps().showPopUp(selection);
        t.frame();
        QVERIFY(t.find(u"Page 7"_s) && t.find(u"Page 12"_s));
        // The previews are asked for in the order of the list, as thumbnails and not as full
        // pages.
        QCOMPARE(t.images().queue.first(), std::pair(u"B 7"_s, QString(Enum::IMAGE_TYPE_BookPageThumbnail)));
        t.picture(); // has everything in its place
        t.tap(t.find(u"C 3"_s));

        const auto *element = t.popUps().findChild<BookPageImagePopUpElement *>();
        QVERIFY(element);
        // It is not in sight before its picture comes.
        auto *page = element->skin()->property("imgBookPage").value<MultitouchImage *>();
        // Gives the page asked for last. A last request of another type gives an empty name, so a
        // thumbnail of the same page cannot pass for it.
        const auto shown = [&t] {
            const auto [name, type] = t.images().queue.last();
            return type == Enum::IMAGE_TYPE_BookPage ? name : QString();
        };
        QCOMPARE(shown(), u"C 3"_s);
        // The pages form a ring. From "C 3", the last, a swipe to the left leads to "B 7"; two
        // swipes to the right go back over "C 3" to "BF 12".
        emit page->swipeLeft();
        QCOMPARE(shown(), u"B 7"_s);
        emit page->swipeRight();
        emit page->swipeRight();
        QCOMPARE(shown(), u"BF 12"_s);

        QVERIFY(t.popUps().closeTopMostPopUp());
        // The selection has stayed beneath the page and is in sight again once the page has gone.
        QTRY_VERIFY((t.frame(), t.find(u"Page 7"_s)));
    }

    /// Else the picture stays as the finger left it, below the name of a page that is not there.
    void passesOverPagesThatAreMissingOffline()
    {
        UiTest t;
        // "B 8" is left out here, which makes it the page that is missing offline.
        t.images().stored = {u"BookPage/B 7"_s, u"BookPage/C 3"_s};
        auto *element = new BookPageImagePopUpElement({u"B 7"_s, u"B 8"_s, u"C 3"_s});
        t.popUps().showPopUp(element);
        t.frame();
        StatusManager::instance().setOfflineMode(true);
        // A failed comparison leaves the function at once, so the guard is what brings the mode
        // back online in that case.
        const auto online = qScopeGuard([] { StatusManager::instance().setOfflineMode(false); });
        auto *page = element->skin()->property("imgBookPage").value<MultitouchImage *>();
        // From "B 7" the first swipe passes over "B 8" to "C 3", the second goes round to "B 7".
        // Title and picture are both checked, as they must name the same page.
        for (const QString &expected : {u"C 3"_s, u"B 7"_s}) {
            emit page->swipeLeft();
            QCOMPARE(element->title(), expected);
            QVERIFY(page->source().toString().endsWith(expected));
        }
    }

    void saysThatAPageCouldNotBeLoaded()
    {
        UiTest t;
        auto *element = new BookPageImagePopUpElement({u"B 7"_s, u"B 8"_s});
        t.popUps().showPopUp(element);
        t.frame();
        const QString notice = u"This page could not be loaded. Check your connection and open it again."_s;
        QVERIFY(!t.spoken().contains(notice));
        // Lets the request for the first page fail.
        t.images().finishNext(false);
        QTRY_VERIFY((t.frame(), t.spoken().contains(notice)));
        emit element->skin()->property("imgBookPage").value<MultitouchImage *>()->swipeLeft();
        // No frame is run in between: the notice belongs to the page that failed and must be gone
        // as soon as the next one is chosen.
        QVERIFY(!t.spoken().contains(notice));
    }

    /// A host that shows a page also takes it away; one that shows several leaves the student to it.
    void aPresentedPageCannotBeClosed()
    {
        UiTest t;
        // The same single page as below, but without the setting, so the setting is what takes the
        // close button away. With two pages the button stays in spite of it.
        QVERIFY(BookPageImagePopUpElement({u"B 7"_s}).showCloseButton());
        SessionData::config().set(u"showBookPage"_s, u"B 7"_s);
        const BookPageImagePopUpElement single({u"B 7"_s});
        QVERIFY(single.isStageElement() && !single.showCloseButton());
        QVERIFY(BookPageImagePopUpElement({u"B 7"_s, u"B 8"_s}).showCloseButton());
    }
};

QTEST_MAIN(TestBookPages)
#include "tst_BookPages.moc"
