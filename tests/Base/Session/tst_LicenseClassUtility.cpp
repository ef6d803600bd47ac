/*
 * Pins down how LicenseClassUtility::formatClasses() turns a mask of licence classes into text,
 * which differs from edition to edition. Each row names an edition, a mask and two results, one
 * without and one with labels for basic knowledge, moped and moped basics. The edition is written
 * to the shared configuration before the call, and the group names come from the string table that
 * initTestCase() fills once. The last test adds a student, whose own classes also influence the
 * text.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "FSGroupClass.h"
#include "LicenseClassUtility.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace FSGroupClass;

class TestLicenseClassUtility : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase()
    {
        // The text for D is empty, as a translation may be.
        SessionData::stringTable().loadFromXML(
            u"AR"_s, "<StringTable><T Key='FSGroups.A'>bike</T><T Key='FSGroups.B'>car</T>"
                     "<T Key='FSGroups.C'>truck</T><T Key='FSGroups.D'></T></StringTable>");
    }
    void cleanupTestCase() { SessionData::reset(true); }

    void writesOutClasses_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<quint32>("mask");
        QTest::addColumn<QString>("expected");
        QTest::addColumn<QString>("withLabels");

        // The parameters convert each value to the type of its column, which a combination of
        // class constants would not surely have when streamed directly.
        const auto row = [](const char *name, const QString &edition, quint32 mask, const QString &expected,
                            const QString &withLabels) {
            QTest::newRow(name) << edition << mask << expected << withLabels;
        };
        const QString base = u""_s;
        row("base: nothing", base, 0, u""_s, u""_s);
        row("base: classes", base, A | B | C, u"A/A2, B, C"_s, u"A/A2, B, C"_s);
        // G has no name of its own: it is left out without a label and becomes "basic" with one.
        row("base: basic knowledge", base, A | T | G | MOFA, u"A/A2, T, MOFA"_s, u"A/A2, T, basic, MOFA"_s);
        row("base: Mofa alone", base, MOFA, u"MOFA"_s, u"moped"_s);
        row("base: Mofa and the kind of training", base, MOFA | ERSTERWERB, u"MOFA"_s, u"moped"_s);
        row("base: knowledge for Mofa", base, MOFAG, u""_s, u"moped basics"_s);
        row("base: what no edition names", base, B | ERWEITERUNG | BE | C1E, u"B"_s, u"B"_s);

        const QString client = u"GPYK"_s;
        // This edition keeps MOFA even when a moped label is given, but MOFAG still needs its
        // label to appear.
        row("client: Mofa", client, MOFA, u"MOFA"_s, u"MOFA"_s);
        row("client: knowledge for Mofa", client, B | MOFAG, u"B"_s, u"B, moped basics"_s);

        const QString partner = u"BDLW"_s;
        // A takes in A1, while A1 alone is written as A/A2. Likewise C1 alone gives "C1, D1", but
        // together with D1 only D1 is left.
        row("partner: A holds A1", partner, A | A1, u"A"_s, u"A"_s);
        row("partner: A1 alone", partner, A1, u"A/A2"_s, u"A/A2"_s);
        row("partner: C1 alone", partner, C1, u"C1, D1"_s, u"C1, D1"_s);
        row("partner: C1 and D1", partner, C1 | D1, u"D1"_s, u"D1"_s);
        row("partner: F before G", partner, B | G | F, u"B, F, G"_s, u"B, F, G"_s);
        // F moves ahead of G only if another class stands before them: B, G and F give "B, F, G",
        // but G and F alone stay as they are.
        row("partner: G at the start stays", partner, G | F, u"G, F"_s, u"G, F"_s);
        row("partner: transport", partner, Personentransport | Guetertransport | MOFA, u"M, CZV D, CZV C"_s,
            u"moped, CZV D, CZV C"_s);

        const QString meridan = u"ZUKT"_s;
        row("this edition: groups", meridan, A | B, u"bike, car"_s, u"bike, car"_s);
        // A group's text stands for a single class of it. C and CE share a group, so both are
        // named and "truck" is not used, while B alone still becomes "car".
        row("this edition: several of a group", meridan, B | C | CE, u"car, C, CE"_s, u"car, C, CE"_s);
        row("this edition: class without a group", meridan, L, u"L"_s, u"L"_s);
        // L is written only when nothing else is: with B beside it just "car" remains.
        row("this edition: it gives way", meridan, L | B, u"car"_s, u"car"_s);
        // An empty translation falls back to the letter of the class instead of leaving a gap.
        row("this edition: empty text", meridan, D, u"D"_s, u"D"_s);
        row("this edition: unknown classes", meridan, B | DE | F, u"car"_s, u"car"_s);
    }
    void writesOutClasses()
    {
        QFETCH(QString, edition);
        QFETCH(quint32, mask);
        SessionData::config().set(u"applicationKey"_s, edition);
        QTEST(LicenseClassUtility::formatClasses(mask, u", "_s), "expected");
        // The labels stand for G, MOFA and MOFAG, in this order.
        QTEST(LicenseClassUtility::formatClasses(mask, u", "_s, u"basic"_s, u"moped"_s, u"moped basics"_s),
              "withLabels");
    }

    /// The results of an exam stand below one another, one for each class.
    void tellsTheClassesOfAStudentApart()
    {
        SessionData::config().set(u"applicationKey"_s, u"ZUKT"_s);
        // The account holds two classes of the truck group. That is why a mask with C alone has to
        // give "C" below: named after the group, both results would read "truck".
        SessionData::student().loadFromXML(
            TestXml("<S AccountId='7' LicenseClasses='" + QByteArray::number(B | C | CE) + "'/>"));
        QStringList names;
        for (const quint32 bit : {C, CE})
            names += LicenseClassUtility::formatClasses(bit, u", "_s);
        QCOMPARE(names, (QStringList{u"C"_s, u"CE"_s}));
        // Takes the student away again, since the account would influence later calls of
        // formatClasses().
        SessionData::reset(false);
    }
};

QTEST_GUILESS_MAIN(TestLicenseClassUtility)
#include "tst_LicenseClassUtility.moc"
