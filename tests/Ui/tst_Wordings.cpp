/*
 * Shows the program's screens and windows in tablet and phone form and collects the texts that are
 * cut off or broken inside a word in some languages but not in all. Each data row starts its own
 * UiTest with a login, shows its places one after the other and waits for each to be uncovered.
 * The look then switches the shared string table through the languages, renders frames and walks
 * the item tree. Faults gather over the whole row and are checked once at its end, so that one
 * failure message names them all.
 */
#include <QFontMetricsF>
#include <QRegularExpression>
#include <QTest>

#include "DateUtil.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "SkinnablePopUpElement.h"
#include "Skins.h"
#include "StringTableContainer.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// Whether the words of every language have room: none is cut off, and none breaks in the middle.
class TestWordings : public QObject
{
    Q_OBJECT

    static inline const QStringList Languages{"AR", "BN", "DE", "EN", "FR", "GR", "HI", "IT", "KR",
                                              "PL", "PO", "RM", "RU", "SP", "TA", "TU", "UR"};

    static void waitUntilShown(UiTest &t)
    {
        // Images are finished by hand here, in a loop because finishing one may put another into
        // the queue. Whether the screen is covered is asked after that.
        const auto isReady = [&t] {
            t.frame();
            while (!t.images().queue.isEmpty())
                t.images().finishNext(false);
            return !t.isCovered();
        };
        QVERIFY(QTest::qWaitFor(isReady, 20000));
        // The results no longer matter: these rounds serve images and frames that are asked for
        // once the screen is uncovered.
        for (int i = 0; i < 5; ++i)
            isReady();
    }

    // A word counts as broken when it alone is wider than a line has room for. With a width of 100
    // and paddings of 10 on both sides the room is 80: a word of 80.5 passes, one of 82 does not.
    static bool breaksWord(const QQuickItem *text)
    {
        const bool breaksAnywhere = text->property("wrapMode").toInt() >= 3; // Text.WrapAnywhere, Text.Wrap
        const QString words = text->property("text").toString();
        // A single line has no break, and in text with markup the tags would be measured as if
        // they were words.
        if (!breaksAnywhere || text->property("lineCount").toInt() < 2 || words.contains(u'<'))
            return false;
        const double room = text->width() - text->property("leftPadding").toDouble() -
                            text->property("rightPadding").toDouble();
        const QFontMetricsF font(text->property("font").value<QFont>());
        // Breaks at spaces, slashes and hyphens are fine, so these part the words: "Vor-/Nachteil"
        // gives "Vor" and "Nachteil".
        const QStringList parts = words.split(QRegularExpression(u"[\\s/-]+"_s));
        return std::ranges::any_of(
            parts, [&](const QString &word) { return font.horizontalAdvance(word) > room + 1; });
    }

    // An invisible item is skipped with all below it. The set holds a text once, however many
    // items show it.
    static void collectFaults(const QQuickItem *parent, QSet<QString> &faults)
    {
        const auto items = parent->childItems();
        for (const QQuickItem *item : items) {
            if (!item->isVisible())
                continue;
            // The class is asked for by name because Qt declares QQuickText in a private header.
            if (item->inherits("QQuickText") && (item->property("truncated").toBool() || breaksWord(item)))
                faults += item->property("text").toString();
            collectFaults(item, faults);
        }
    }

    /// What has too little room in some languages. What reads the same in all comes from outside.
    static QStringList findFaults(UiTest &t)
    {
        // The key is the text as shown, the value the languages in which it had too little room.
        QHash<QString, QStringList> faults;
        SessionData::stringTable().loadLanguages(Languages);
        for (const QString &language : Languages) {
            SessionData::stringTable().setActiveLanguageKey(language);
            // Bindings and layouts need some frames to follow the new language before anything is
            // measured.
            for (int i = 0; i < 8; ++i)
                t.frame();
            (void)t.picture(); // has everything in its place
            QSet<QString> texts;
            collectFaults(t.window().contentItem(), texts);
            // Each language adds itself at most once per text, which the comparison of the sizes
            // below relies on.
            for (const QString &text : std::as_const(texts))
                faults[text] += language;
        }
        QStringList found;
        for (const auto &[text, languages] : faults.asKeyValueRange()) {
            // A text at fault in two languages is reported as "DE FR: text"; one listed for all 17
            // is dropped.
            if (languages.size() < Languages.size())
                found += languages.join(u' ') + u": "_s + text;
        }
        return found;
    }

private slots:
    // A Wednesday in September has the longest date.
    void initTestCase()
    {
        DateUtil::setClock([] { return QDateTime({2024, 9, 25}, {9, 0}); });
    }
    void cleanupTestCase() { DateUtil::setClock({}); }

    void everyWordHasRoom_data()
    {
        using namespace Enum;
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("login");
        QTest::addColumn<QStringList>("states");
        QTest::addColumn<QStringList>("windows");
        for (const bool phone : {false, true}) {
            // Every login gives two rows, such as "demo tablet" and "demo phone". Without windows
            // the second loop of the test has nothing to do.
            const auto row = [phone](const char *login, const QStringList &states,
                                     const QStringList &windows = {}) {
                QTest::addRow("%s %s", login, phone ? "phone" : "tablet")
                    << phone << QString::fromLatin1(login) << states << windows;
            };
            row("demo", {STATE_StartScreen,        STATE_TheoryTraining,
                         STATE_AdditionalTraining, STATE_FlashCard,
                         STATE_PracticeByTopics,   STATE_PracticeByKnowledge,
                         STATE_PracticalModules,   STATE_PerceptionQuestions,
                         STATE_BreakingDistance,   STATE_RightOfWaySituation,
                         STATE_PracticalPackages,  STATE_QuestionSearch,
                         STATE_MediaItemCache,     STATE_EvalStatus,
                         STATE_AudioBook,          STATE_VideoList,
                         STATE_VariantTrainer,     STATE_Question,
                         STATE_ExamSimulation,     STATE_ExamSimulationResult,
                         STATE_FacebookConnect,    u"Dashboard"_s});
            row("school", {STATE_StartScreen, STATE_TheoryLesson},
                {u"CalendarView"_s, u"DocumentView"_s, u"NewRequestBox"_s});
            row("summit", {STATE_StartScreen, STATE_AdditionalTraining});
            row("driver", {STATE_ProductSelection, STATE_bGQ_StartScreen, STATE_bGQ_AdditionalTraining,
                           STATE_bGQ_ExamSimulation, u"Dashboard"_s});
        }
    }
    void everyWordHasRoom()
    {
        QFETCH(bool, phone);
        QFETCH(QString, login);
        QFETCH(QStringList, states);
        QFETCH(QStringList, windows);
        UiTest t(phone, login);
        QStringList all;
        const auto look = [&](const QString &place) {
            waitUntilShown(t);
            const QStringList found = findFaults(t);
            for (const QString &fault : found)
                all += place + u' ' + fault;
        };
        for (const QString &state : std::as_const(states)) {
            t.showScreen(state);
            look(state);
        }
        for (const QString &name : std::as_const(windows)) {
            auto *window = qobject_cast<SkinnablePopUpElement *>(Skins::createItem(name));
            t.popUps().showPopUp(window);
            look(name);
            // A window left open would have its texts reported again under the name of the next
            // one.
            t.popUps().closeAll();
        }
        QVERIFY2(all.isEmpty(), qPrintable(all.join(u'\n')));
    }
};

QTEST_MAIN(TestWordings)
#include "tst_Wordings.moc"
