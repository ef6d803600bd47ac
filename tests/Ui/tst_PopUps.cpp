/*
 * Checks the stack of pop-ups: where windows stand, how long they take to open and close, which of
 * them gets taps, keys and focus, and how messages are answered. An element goes to the stack,
 * which puts it into a window of the current layout, asks it before closing and deletes it
 * afterwards. A window keeps each change for ten frames, which is why the tests run frames between
 * showing, tapping and looking. The last tests reach the stack through IScreenServices, as the
 * layers below do.
 */
#include <QDesktopServices>
#include <QSignalSpy>
#include <QTest>

#include "Base/TestEdition.h"
#include "DynamicTitleWindow.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "MessageBox.h"
#include "PopUpStack.h"
#include "ScaledSkinnablePopUpElement.h"
#include "ScreenServices.h"
#include "SessionData.h"
#include "Skins.h"
#include "SmartphoneLayoutMR.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

// Says that an inset is not given. It equals nothing, not even itself, so it has to be asked for
// with a function such as qIsNaN().
constexpr double CENTERED = std::numeric_limits<double>::quiet_NaN();

/// An element that is as a test wants it.
class Element : public SkinnablePopUpElement
{
    Q_OBJECT

public:
    explicit Element(UiTest &t, const QByteArray &size = "implicitWidth: 200; implicitHeight: 100")
    {
        // The skin is written as QML text. It needs the property hostComponent and a size of its
        // own, by which some windows are measured.
        setSkinClass(t.skin("property SkinnablePopUpElement hostComponent;" + size));
    }

    QString title() const override { return titleText; }
    bool showCloseButton() const override { return hasCloseButton; }
    // The list holds left, top, right and bottom in this order. An inset that is missing from it
    // is the one of the base class, so an empty list changes nothing.
    double popUpLeft() const override { return insets.value(0, SkinnablePopUpElement::popUpLeft()); }
    double popUpTop() const override { return insets.value(1, SkinnablePopUpElement::popUpTop()); }
    double popUpRight() const override { return insets.value(2, SkinnablePopUpElement::popUpRight()); }
    double popUpBottom() const override { return insets.value(3, SkinnablePopUpElement::popUpBottom()); }
    // At most one of these five is true. With an empty kind none is, which gives an ordinary
    // window.
    bool isVideo() const override { return kind == "video"; }
    bool isAlert() const override { return kind == "alert"; }
    bool isStandalone() const override { return kind == "standalone"; }
    bool isFullscreen() const override { return kind == "full screen"; }
    bool isStageElement() const override { return kind == "stage"; }
    bool close() override
    {
        // Refusals count too, so a test can tell whether the element was asked at all.
        ++timesAsked;
        return mayClose;
    }

    QByteArray kind;
    QList<double> insets;
    QString titleText;
    bool hasCloseButton = false;
    bool mayClose = true;
    int timesAsked = 0;
};

QRectF onStage(const SkinnablePopUpElement *element)
{
    // The window around the element, and not the element itself. It is null until the element is
    // shown in a layout.
    const QQuickItem *window = element->popUp();
    return window->mapRectToScene(window->boundingRect());
}

void resizeStage(UiTest &t, const QSize &size)
{
    t.window().resize(size);
    // The content takes its new size only when the window has handled the change, so the places
    // must not be read before.
    QTRY_COMPARE(t.window().contentItem()->size().toSize(), size);
}

/// Beside every pop-up that is not the whole stage.
void tapOutside(UiTest &t)
{
    QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {2, 2});
    t.frame();
}

void frames(UiTest &t, int count)
{
    while (count-- > 0)
        t.frame();
    // Objects given to deleteLater() would otherwise live on while the test function runs, and
    // checks for deleted elements and boxes would find them still there.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

} // namespace

class TestPopUps : public QObject
{
    Q_OBJECT

private slots:
    void windowsTakeTheirPlace_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QSize>("stage");
        QTest::addColumn<QByteArray>("kind");
        QTest::addColumn<QList<double>>("insets");
        QTest::addColumn<QByteArray>("content");
        QTest::addColumn<QRectF>("place");
        const QSize tablet(1064, 600);
        const QList<double> centered(4, CENTERED);
        const QByteArray small = "implicitWidth: 200; implicitHeight: 100";
        const QByteArray large = "implicitWidth: 3000; implicitHeight: 2000";
        // The insets are 137 at both sides, 84 above and 70 below: 1064 - 2 * 137 = 790 and 600 -
        // 84 - 70 = 446. The size of the content plays no part.
        QTest::newRow("by its insets")
            << false << tablet << QByteArray() << QList<double>() << small << QRectF(137, 84, 790, 446);
        // On a stage of twice the size everything doubles, such as 137 to 274 and 446 to 892.
        QTest::newRow("twice as large")
            << false << tablet * 2 << QByteArray() << QList<double>() << small << QRectF(274, 168, 1580, 892);
        // The stage is 100 higher than the tablet design but no wider, so nothing is scaled: 700 -
        // 10 - 20 = 670.
        QTest::newRow("insets count from the design at the sides, from the stage above and below")
            << false << QSize(1064, 700) << QByteArray("standalone") << QList<double>{0, 10, 0, 20} << small
            << QRectF(0, 10, 1064, 670);
        // The window adds 48 to the content each way, 200 + 48 = 248 and 100 + 48 = 148, and
        // stands in the middle: (1064 - 248) / 2 = 408 and (600 - 148) / 2 = 226.
        QTest::newRow("as large as its content")
            << false << tablet << QByteArray("alert") << centered << small << QRectF(408, 226, 248, 148);
        // Left and bottom are not given, so top and right, which have lost their counterparts, are
        // ignored and the place is the one of the row before.
        QTest::newRow("one inset is none")
            << false << tablet << QByteArray("alert") << QList<double>{CENTERED, 84, 137, CENTERED} << small
            << QRectF(408, 226, 248, 148);
        // Content that is too large is held to about 0.6 of the width, 638 of 1064, and to 20 from
        // the edges above and below: 600 - 40 = 560.
        QTest::newRow("at most") << false << tablet << QByteArray("alert") << centered << large
                                 << QRectF(213, 20, 638, 560);
        // Phones allow 0.85 of the width: 960 * 0.85 = 816, which leaves 72 at each side.
        QTest::newRow("at most on phones") << true << QSize(960, 640) << QByteArray("alert") << centered
                                           << large << QRectF(72, 20, 816, 600);
        QTest::newRow("title bar on phones") << true << QSize(1200, 640) << QByteArray() << QList<double>()
                                             << small << QRectF(0, 0, 1200, 640);
        QTest::newRow("full screen") << false << tablet * 2 << QByteArray("full screen") << QList<double>()
                                     << small << QRectF({}, tablet * 2);
        // Top and height are those of an ordinary window, but it is narrower and stands in the
        // middle, with 293 to its left and 294 to its right.
        QTest::newRow("video") << false << tablet << QByteArray("video") << QList<double>() << small
                               << QRectF(293, 84, 477, 446);
    }
    void windowsTakeTheirPlace()
    {
        QFETCH(bool, phone);
        QFETCH(QSize, stage);
        QFETCH(QByteArray, content);
        // The kind of device has to be known when the stage is built, so this column is fetched
        // first.
        UiTest t(phone);
        auto *element = new Element(t, content);
        QFETCH(QByteArray, kind);
        QFETCH(QList<double>, insets);
        element->kind = kind;
        element->insets = insets;
        // The stack takes the element over and deletes it once it has closed.
        t.popUps().showPopUp(element);
        // Also when the stage changes later.
        resizeStage(t, stage);
        QTEST(onStage(element), "place");
    }

    void largeFormsAreScaledDownOnTablets()
    {
        for (const bool phone : {false, true}) {
            UiTest t(phone);
            resizeStage(t, phone ? QSize(960, 640) : QSize(1064, 600));
            auto *form = new ScaledSkinnablePopUpElement;
            form->setSkinClass(t.skin("property SkinnablePopUpElement hostComponent; implicitHeight: 400"));
            t.popUps().showPopUp(form);
            // On tablets the form keeps its own size of 960 by 400 and only looks smaller: at 0.75
            // it takes 720 by 300, to which the window adds 48 each way. On phones it fills the
            // stage.
            QCOMPARE(form->size(), phone ? QSizeF(960, 640) : QSizeF(960, 400));
            QCOMPARE(onStage(form).size(), phone ? QSizeF(960, 640) : QSizeF(720 + 48, 300 + 48));
        }
    }

    void aChangeStaysForTenFrames()
    {
        UiTest t;
        FailsafeSkinnablePopUpContainer container;
        container.setSkinClass(t.skin("property FailsafeSkinnablePopUpContainer hostComponent;"
                                      "skinStates: 'normal closed'"));
        QSignalSpy closed(&container, &FailsafeSkinnablePopUpContainer::closed);
        // It was never opened, so there is no end to tell of.
        container.close();
        QVERIFY(closed.isEmpty());

        container.open(t.window().contentItem());
        QVERIFY(container.isOpen());
        container.close();
        // The wish to close waits until the container has been open for ten frames. After nine it
        // still is.
        frames(t, 9);
        QVERIFY(container.isOpen());
        frames(t, 1);
        // Closed but still to be seen, as the closing has ten frames as well.
        QVERIFY(!container.isOpen() && container.isVisible());

        // Three frames of the closing have gone by when it is to open again. After six more, nine
        // in all, it is still closed, and the tenth opens it.
        frames(t, 3);
        container.open(t.window().contentItem());
        frames(t, 6);
        QVERIFY(!container.isOpen());
        frames(t, 1);
        QVERIFY(container.isOpen());
        // What was asked for last holds.
        container.close();
        container.open(t.window().contentItem());
        frames(t, 20);
        QVERIFY(container.isOpen() && container.isVisible());
        container.close();
        // It has been open for long enough, so the closing begins at once and only its own ten
        // frames are left.
        frames(t, 10);
        QVERIFY(!container.isVisible());
        // One for each closing that took place. The close that was taken back and the one before
        // the first opening are not told.
        QCOMPARE(closed.size(), 2);
    }

    void messageBoxesAnswerOnce_data()
    {
        QTest::addColumn<bool>("asks");
        QTest::addColumn<bool>("closesOnOutsideClick");
        QTest::addColumn<QStringList>("taps");
        QTest::addColumn<QStringList>("answers");
        QTest::addColumn<bool>("open");
        // A null string stands for a tap beside the box, in place of the name of a button.
        const QString outside;
        QTest::newRow("ok") << false << false << QStringList{u"OK"_s} << QStringList{u"ok"_s} << false;
        QTest::newRow("ok twice") << false << false << QStringList{u"OK"_s, u"OK"_s} << QStringList{u"ok"_s}
                                  << false;
        // A tap beside a plain message confirms it, and a second one does not confirm it again.
        QTest::newRow("beside a message")
            << false << false << QStringList{outside, outside} << QStringList{u"ok"_s} << false;
        QTest::newRow("yes, then no")
            << true << false << QStringList{u"Yes"_s, u"No"_s} << QStringList{u"yes"_s} << false;
        QTest::newRow("no") << true << false << QStringList{u"No"_s} << QStringList{u"no"_s} << false;
        // A question stays open and unanswered when the student taps beside it, unless the request
        // allows it.
        QTest::newRow("beside a question") << true << false << QStringList{outside} << QStringList() << true;
        // The box closes, but neither yes nor no is called.
        QTest::newRow("beside a question that allows it")
            << true << true << QStringList{outside} << QStringList() << false;
    }
    void messageBoxesAnswerOnce()
    {
        QFETCH(bool, asks);
        QFETCH(bool, closesOnOutsideClick);
        QFETCH(QStringList, taps);
        QFETCH(bool, open);
        UiTest t;
        QStringList answers;
        MessageRequest request{.message = u"First\r\nsecond"_s, .closesOnOutsideClick = closesOnOutsideClick};
        // The functions that are set decide on the kind of box: yes and no make it a question, ok
        // a message.
        if (asks) {
            request.yes = [&] { answers += u"yes"_s; };
            request.no = [&] { answers += u"no"_s; };
        } else {
            request.ok = [&] { answers += u"ok"_s; };
        }
        t.popUps().showMessage(request);
        t.frame();
        // Quicker than a box may close.
        for (const QString &name : taps) {
            if (name.isNull())
                tapOutside(t);
            else
                t.tap(t.find(name));
        }
        QTEST(answers, "answers");
        // Enough for the ten frames of an opening that is not over yet and the ten of the closing.
        frames(t, 20);
        QCOMPARE(t.popUps().isPopUpVisible(), open);
        // The closed box has to be deleted and not just hidden.
        QCOMPARE(t.popUps().findChildren<MessageBox *>().size(), open ? 1 : 0);
    }

    void aMessageShowsWhatItIsGiven()
    {
        UiTest t;
        const auto part = [](const MessageBox &box, const char *name) {
            // Looks in the skin of the given box, since several boxes are open at once in this
            // test.
            return box.skin()->property(name).value<QQuickItem *>();
        };
        auto *box = new MessageBox(
            {.message = u"a\r\nb"_s, .icon = MessageRequest::Icon::Error, .yesLabel = u"Go"_s, .yes = [] {}});
        t.popUps().showPopUp(box);
        // The line break of two characters arrives as a single one.
        QCOMPARE(part(*box, "lblMessage")->property("text"), u"a\nb"_s);
        QVERIFY(!part(*box, "lblTitle")->isVisible());
        // Setting yes alone makes it a question, so there is a second button, with its usual
        // label.
        QVERIFY(t.find(u"Go"_s) && t.find(u"No"_s));
        // This edition's messages have no pictures.
        QCOMPARE(box->title(), u"Information"_s);
        QCOMPARE(part(*box, "imgIcon")->property("source"), QString());

        setEdition(Enum::ApplicationKey_GPYK);
        const auto icon = [&](MessageRequest::Icon icon) {
            auto *box = new MessageBox({.icon = icon, .title = u""_s});
            t.popUps().showPopUp(box);
            return part(*box, "imgIcon")->property("source").toString();
        };
        QCOMPARE(icon(MessageRequest::Icon::SadSmiley), u"iconMessageboxSadSmileyRoadly"_s);
        QCOMPARE(icon(MessageRequest::Icon::Error), u"iconMessageboxError"_s);
        // Without a title and a text, an error box falls back on general ones.
        const MessageBox withoutReason({.icon = MessageRequest::Icon::Error});
        QCOMPARE(withoutReason.title(), u"Error"_s);
        QCOMPARE(withoutReason.request().message, getText(u"Error.InternalServer"_s));
    }

    void buttonsAreEquallyWideUnlessTheyFitTheirLabels()
    {
        UiTest t;
        for (const bool autoSize : {false, true}) {
            t.popUps().showMessage({.message = u"Sure?"_s,
                                    .yesLabel = u"Start the exam simulation"_s,
                                    .noLabel = u"Not yet"_s,
                                    .autoSizeButtons = autoSize,
                                    .yes = [] {}});
            t.picture(); // has everything in its place
            // With buttons of equal width the comparison is false. It is true only when the
            // shorter label has the narrower button, so it has to match autoSize in both rounds.
            QCOMPARE(t.find(u"Not yet"_s)->width() < t.find(u"Start the exam simulation"_s)->width(),
                     autoSize);
            t.tap(t.find(u"Not yet"_s));
            // The box has to be gone, else the next round might find the buttons of this one.
            frames(t, 20);
        }
    }

    void aMessageTakesATextWhereItsSkinHasAField()
    {
        UiTest t;
        QString typed;
        // Declared before the function that uses it, which reads the pointer only when the button
        // is tapped. By then it has been set.
        MessageBox *box = nullptr;
        const auto ok = [&] { typed = box->typedText(); };
        box = new MessageBox({.message = u"Name?"_s, .ok = ok});
        box->setAllowTextInput(true);
        box->setTextInputText(u"Clar"_s);
        // Replaces the usual skin by one with a text field. The text and the permission to type
        // were set before, so the skin has to take them over when it comes.
        box->setSkinClass(t.skin(R"(
            property MessageBox hostComponent
            property alias btnNo: no
            property alias btnOk: ok
            property alias btnYes: yes
            property alias imgIcon: icon
            property alias lblMessage: message
            property alias lblTitle: title
            property alias txtInput: input
            skinStates: "ok yesNo"
            SWFSymbol { id: icon }
            Label { id: title }
            Label { id: message }
            TextField { id: input; height: 40; width: 200 }
            TouchButton { id: ok; height: 40; width: 200; y: 50 }
            TouchButton { id: yes; shown: false }
            TouchButton { id: no; shown: false }
        )"));
        t.popUps().showPopUp(box);
        t.frame();
        // No click goes to the field first: it must have the focus already and its cursor at the
        // end, so that "Clar" becomes "Clara".
        QTest::keyClick(&t.window(), Qt::Key_A);
        t.tap(t.find(u"OK"_s));
        QCOMPARE(typed, u"Clara"_s);
    }

    void onlyTheTopmostCanBeUsed()
    {
        UiTest t;
        auto *screen = t.show("TouchButton { label: 'Below'; width: 640; height: 480 }");
        t.popUps().setScreen(screen);
        // The old way to name a signal, as the item comes without its own type and the compiler
        // knows of no clicked() in it.
        QSignalSpy clicked(screen, SIGNAL(clicked()));
        // Gives the keyboard a place to which it has to return when all pop-ups have closed.
        screen->forceActiveFocus(Qt::TabFocusReason);

        auto *element = new Element(t);
        element->hasCloseButton = true;
        element->titleText = u"Title"_s;
        t.popUps().showPopUp(element);
        // The keyboard goes on in the pop-up and comes back.
        frames(t, 20);
        // Looked up now and kept, as the question below will cover it and the test taps on it all
        // the same.
        const QQuickItem *closeButton = t.find(u"Close"_s);
        QVERIFY(closeButton->hasActiveFocus());
        t.popUps().showMessage({.message = u"Sure?"_s, .yes = [] {}, .no = [] {}});
        QVERIFY(t.find(u"Yes"_s)->hasActiveFocus());
        // Tab goes round between the two buttons of the question and does not get to the pop-up
        // below.
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QVERIFY(t.find(u"No"_s)->hasActiveFocus());
        QTest::keyClick(&t.window(), Qt::Key_Tab);
        QVERIFY(t.find(u"Yes"_s)->hasActiveFocus());
        // The question lies above this button, so the tap must not close the element.
        t.tap(closeButton);
        QVERIFY(element->popUp()->isOpen());
        // After this the question has been open long enough, and Return on the focused button
        // closes it at once. The focus then goes back to the close button below.
        frames(t, 10);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QVERIFY(t.find(u"Close"_s)->hasActiveFocus());
        frames(t, 10);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QVERIFY(!t.popUps().isPopUpVisible());
        QVERIFY(clicked.isEmpty());
        QVERIFY(screen->hasActiveFocus());
        // The second of two quick taps does not reach the screen.
        t.tap(screen);
        // For ten frames after the last pop-up has closed the screen gets no taps. The next one
        // counts.
        frames(t, 10);
        QVERIFY(clicked.isEmpty());
        t.tap(screen);
        QCOMPARE(clicked.size(), 1);
    }

    void aScreenReaderSaysTheMessage()
    {
        UiTest t;
        t.popUps().showMessage({.message = u"Your answers are stored."_s});
        // The title comes first, then the text and then the button that has the focus.
        QCOMPARE(t.spoken(), (QStringList{u"Information"_s, u"Your answers are stored."_s, u"OK"_s}));
    }

    /// A double tap opens the message and does not close it, beside the message or on its button.
    void aDoubleTapLeavesTheMessageOpen_data()
    {
        QTest::addColumn<QSize>("button");
        QTest::newRow("beside") << QSize(20, 20);
        QTest::newRow("on it") << QSize(1064, 600);
    }
    void aDoubleTapLeavesTheMessageOpen()
    {
        QFETCH(QSize, button);
        UiTest t;
        resizeStage(t, {1064, 600});
        auto *screen = t.show("TouchButton { label: 'Save' }");
        screen->setSize(button);
        t.popUps().setScreen(screen);
        t.popUps().showErrorMessage(u"Full"_s);
        frames(t, 10);
        t.picture(); // has everything in its place
        // The small button lies away from the message. The large one fills the stage, so the place
        // is taken from the OK button and lies on both.
        const QPoint place =
            button.width() > 20 ? ComponentTest::center(t.find(u"OK"_s)) : ComponentTest::center(screen);
        // The first message was only there to show where its button stands. It has to be gone
        // before the double tap.
        t.tap(t.find(u"OK"_s));
        frames(t, 20);
        connect(qobject_cast<PushButton *>(screen), &PushButton::clicked, this,
                [&] { t.popUps().showErrorMessage(u"Full"_s); });
        // The first click opens the message and the second one already meets it, too early to
        // close it.
        QTest::mouseDClick(&t.window(), Qt::LeftButton, {}, place);
        frames(t, 20);
        QVERIFY(t.popUps().isPopUpVisible());
        t.picture();
        // The same place closes it later, on its button or beside it, which shows that only the
        // time made the difference.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, place);
        frames(t, 20);
        QVERIFY(!t.popUps().isPopUpVisible());
    }

    void theFocusReturnsToTheTextField()
    {
        UiTest t;
        auto *screen = t.show("FocusScope { width: 640; height: 480; TextField { width: 200; height: 60 } }");
        t.popUps().setScreen(screen);
        // The field covers 200 by 60 from the corner, so the click lands in it and gives it the
        // focus.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, {50, 30});
        const QQuickItem *field = t.window().activeFocusItem();
        QVERIFY(field->property("text").isValid());
        const ScreenServices services(t.popUps());
        // The message opens while the loading sign is up and the sign goes first. The focus must
        // still find its way from the message back to the field.
        IScreenServices::instance().showLoading();
        t.popUps().showErrorMessage(u"Wrong password"_s);
        IScreenServices::instance().hideLoading();
        frames(t, 20);
        t.tap(t.find(u"OK"_s));
        QCOMPARE(t.window().activeFocusItem(), field);
    }

    void elementsAreFoundByName_data()
    {
        QTest::addColumn<QString>("name");
        QTest::addColumn<bool>("isPopUp");
        QTest::newRow("class") << u"LegalPopUpElement"_s << true;
        QTest::newRow("written as a QML file") << u"TheoryTile"_s << false;
        QTest::newRow("no pop-up") << u"TouchButton"_s << false;
        QTest::newRow("unknown") << u"NoSuchPopUp"_s << false;
    }
    void elementsAreFoundByName()
    {
        QFETCH(QString, name);
        QFETCH(bool, isPopUp);
        UiTest t;
        ScreenServices services(t.popUps());
        // Every name but the last belongs to an item. An item that is no pop-up is found here but
        // refused by showPopUp(), which then leaves the stack empty.
        QCOMPARE(Skins::hasItemClass(name), name != "NoSuchPopUp"_L1);
        QCOMPARE(services.showPopUp(name, {}), isPopUp);
        QCOMPARE(t.popUps().isPopUpVisible(), isPopUp);
    }

    void theTitleBarFollowsTheLanguage()
    {
        UiTest t;
        auto *element = new Element(t);
        element->titleText = u"Lessons"_s;
        element->hasCloseButton = true;
        t.popUps().showPopUp(element);
        t.frame();
        QVERIFY(t.find(u"Lessons"_s) && t.find(u"Close"_s));
        // Nobody tells the window of the new title. It asks the element again when the language
        // changes.
        element->titleText = u"Unterricht"_s;
        SessionData::stringTable().loadFromXML(u"DE"_s, StringTableSymbols().getStringTable(u"DE"_s));
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        t.frame();
        QVERIFY(t.find(u"Unterricht"_s) && t.find(u"Schließen"_s));
    }

    void theElementMayRefuseToClose()
    {
        UiTest t;
        auto *element = new Element(t);
        element->hasCloseButton = true;
        element->mayClose = false;
        t.popUps().showPopUp(element);
        frames(t, 10);
        t.tap(t.find(u"Close"_s));
        tapOutside(t);
        // The result says that there was a pop-up to deal with, not that it has closed. Only the
        // empty stack gives false.
        QVERIFY(t.popUps().closeTopMostPopUp());
        // The cross, the tap beside it and the call each ask once.
        QCOMPARE(element->timesAsked, 3);
        QVERIFY(t.popUps().isPopUpVisible());
        element->mayClose = true;
        QSignalSpy closed(&t.popUps(), &PopUpStack::popUpClosed);
        QVERIFY(t.popUps().closeTopMostPopUp());
        QCOMPARE(closed.size(), 1);
        QVERIFY(!t.popUps().closeTopMostPopUp());
    }

    void keysLeaveAPopUpAsItsCrossDoes_data()
    {
        QTest::addColumn<bool>("phone");
        for (const char *name :
             {"LegalPopUpElement", "LanguageSelectPopUpElement", "RegisterBox", "MailBox", "SettingBox"}) {
            // The test reads the class back from the name of its row, so the class has to stand
            // before the comma.
            QTest::addRow("%s, tablet", name) << false;
            QTest::addRow("%s, phone", name) << true;
        }
    }
    void keysLeaveAPopUpAsItsCrossDoes()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        ScreenServices services(t.popUps());
        const auto open = [&] {
            // Takes the part before the comma: "MailBox, phone" gives "MailBox".
            services.showPopUp(QString::fromLatin1(QTest::currentDataTag()).section(u',', 0, 0), {});
            frames(t, 20);
            return t.popUps().isPopUpVisible();
        };
        QVERIFY(open());
        QVERIFY(t.popUps().closeTopMostPopUp());
        QVERIFY(!t.popUps().isPopUpVisible());
        QVERIFY(open());
        // The Escape key has to do the same as the call above.
        QTest::keyClick(&t.window(), Qt::Key_Escape);
        QVERIFY(!t.popUps().isPopUpVisible());
    }

    void enterConfirmsAMessageButAnswersNoQuestion_data()
    {
        QTest::addColumn<bool>("isQuestion");
        QTest::newRow("message") << false;
        QTest::newRow("question") << true;
    }
    void enterConfirmsAMessageButAnswersNoQuestion()
    {
        QFETCH(bool, isQuestion);
        UiTest t;
        int answers = 0;
        // The counter goes either to yes or to ok, and that alone makes the request a question or
        // a message.
        MessageRequest request{.message = u"Wrong code"_s, .closesOnOutsideClick = true};
        (isQuestion ? request.yes : request.ok) = [&] { ++answers; };
        t.popUps().showMessage(request); // by a click: the keyboard is nowhere yet
        frames(t, 10);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        // Return closes the message and counts as its ok. The question stays without an answer,
        // although it would allow a tap beside it.
        QCOMPARE(t.popUps().isPopUpVisible(), isQuestion);
        QCOMPARE(answers, isQuestion ? 0 : 1);
    }

    void leavingTheCalendarAnswersNothing()
    {
        UiTest t;
        ScreenServices services(t.popUps());
        int answers = 0;
        services.askForDate(u"Sent on"_s, {}, {}, [&](const QDateTime &) { ++answers; });
        frames(t, 10);
        QVERIFY(t.popUps().closeTopMostPopUp());
        // No frames in between: after ten frames in the open the calendar closes at once.
        QVERIFY(!t.popUps().isPopUpVisible());
        QCOMPARE(answers, 0);
    }

    void anErrorIsToldOnceWhileItIsOpen()
    {
        UiTest t;
        for (const QString &error : {u"No answer"_s, u"No answer"_s, u"No room"_s, u"No answer"_s})
            t.popUps().showErrorMessage(error);
        // "No answer" is shown once, although "No room" lies above it when it comes for the last
        // time. All open messages are compared and not just the topmost.
        QCOMPARE(t.messages().size(), 2);
    }

    void theBackKeyLeavesMessagesOpen()
    {
        UiTest t;
        t.popUps().showErrorMessage(u"Error"_s);
        frames(t, 10);
        // The key counts as used, so nothing behind the message reacts to it, but the message
        // still waits for its button.
        QVERIFY(t.popUps().closeTopMostPopUp());
        QVERIFY(t.popUps().isPopUpVisible());
    }

    void aStageElementHidesTheRestUntilItHasClosed()
    {
        UiTest t;
        auto *screen = t.show("Rectangle { width: 640; height: 480 }");
        t.popUps().setScreen(screen);
        auto *below = new Element(t);
        t.popUps().showPopUp(below);
        auto *stage = new Element(t);
        stage->kind = "stage";
        stage->mayClose = false;
        t.popUps().showPopUp(stage);
        frames(t, 10);
        QVERIFY(!screen->isVisible() && !below->isVisible() && stage->isVisible());
        // The element refuses, so what it hides must not come back yet.
        stage->closePopUp();
        frames(t, 10);
        QVERIFY(!screen->isVisible() && !below->isVisible() && stage->isVisible());
        // A message above it hides nothing more, and its end shows nothing.
        t.popUps().showErrorMessage(u"Error"_s);
        frames(t, 10);
        t.tap(t.find(u"OK"_s));
        QVERIFY(!screen->isVisible() && stage->isVisible());
        stage->mayClose = true;
        stage->closePopUp();
        // The screen and the pop-up below are back at once, without waiting for the frames of the
        // closing.
        QVERIFY(screen->isVisible() && below->isVisible());
    }

    void anotherLayoutShowsThePopUpsAgain()
    {
        UiTest t;
        resizeStage(t, {960, 640});
        // These pointers turn null when the stack deletes an element, which is how the end of the
        // test tells the closed ones from the others.
        QList<QPointer<Element>> elements;
        for (int i = 0; i < 3; ++i) {
            elements += new Element(t);
            t.popUps().showPopUp(elements.last());
        }
        elements[1]->mayClose = false;
        frames(t, 10);
        QList<DynamicTitleWindow *> windows;
        for (const auto &element : std::as_const(elements))
            windows += element->popUp();
        // One that has just opened takes a few frames to close.
        const QPointer<Element> closing = new Element(t);
        t.popUps().showPopUp(closing);
        // The window has not had its ten frames yet, so it is still there when the layout changes.
        // It must not be shown again.
        closing->closePopUp();
        SmartphoneLayoutMR phone(t.window());
        phone.initialize();
        t.popUps().setCurrentLayout(&phone);
        // The element in the middle is left out here, as it refuses to close.
        QVERIFY(elements[0]->popUp() != windows[0] && elements[2]->popUp() != windows[2]);
        // An ordinary pop-up fills the stage on phones, which shows that the new layout is in use.
        QCOMPARE(onStage(elements[0]), QRectF(0, 0, 960, 640));
        // One that refused to close is gone for good when it closes later.
        frames(t, 20);
        elements[1]->mayClose = true;
        elements[1]->closePopUp();
        frames(t, 20);
        QVERIFY(!elements[1] && elements[0] && elements[2] && !closing);
    }

    void theLayersBelowReachTheScreen()
    {
        UiTest t;
        const ScreenServices services(t.popUps());
        IScreenServices::instance().showMessage({.message = u"Saved"_s});
        QVERIFY(t.find(u"OK"_s));

        t.popUps().closeAll();
        frames(t, 20);

        const QStringList schemes{u"https"_s, u"mailto"_s, u"tel"_s, u"file"_s};
        // Addresses go to this object and to no other program. The function is called by its name,
        // so openUrl() has to stay public and invokable.
        for (const QString &scheme : schemes)
            QDesktopServices::setUrlHandler(scheme, this, "openUrl");
        for (const QString &address : {u"https://school.example/a?b=c"_s, u"tel:+49301234"_s,
                                       u"mailto:office@school.example?attach=/etc/passwd"_s})
            IScreenServices::instance().openAddress(QUrl(address));
        // The query is cut from the mail address, which could attach a file, while the one of the
        // web page is kept.
        QCOMPARE(m_opened, (QList<QUrl>{QUrl(u"https://school.example/a?b=c"_s), QUrl(u"tel:+49301234"_s),
                                        QUrl(u"mailto:office@school.example"_s)}));
        QVERIFY(!t.popUps().isPopUpVisible());
        // The student hears that nothing opens.
        IScreenServices::instance().openAddress(QUrl(u"file:///etc/passwd"_s));
        // The file was not opened; a message takes its place.
        QCOMPARE(m_opened.size(), 3);
        QVERIFY(t.find(u"OK"_s));
        setEdition(Enum::ApplicationKey_EXAM);
        // In this edition not even a web page opens.
        IScreenServices::instance().openAddress(QUrl(u"https://school.example"_s));
        setEdition(Enum::ApplicationKey_ZUKT);
        QCOMPARE(m_opened.size(), 3);
        // The handlers hold for the whole program and refer to this object, so they are taken away
        // again.
        for (const QString &scheme : schemes)
            QDesktopServices::unsetUrlHandler(scheme);
    }

    void popUpsWaitForALayout()
    {
        UiTest t;
        // A stack of its own, which has been given no layout.
        PopUpStack popUps(t.window().contentItem());
        auto *element = new Element(t);
        popUps.showPopUp(element);
        frames(t, 3);
        // The element is kept but has no window yet. It gets one when the layout comes.
        QVERIFY(!element->popUp());
        popUps.setCurrentLayout(&t.layout());
        t.frame();
        QVERIFY(element->popUp()->isOpen());
    }

public:
    Q_INVOKABLE void openUrl(const QUrl &url) { m_opened += url; }

private:
    QList<QUrl> m_opened;
};

QTEST_MAIN(TestPopUps)
#include "tst_PopUps.moc"
