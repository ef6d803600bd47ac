#include <QSignalSpy>
#include <QTest>

#include "CheckBox.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestFormControls : public QObject
{
    Q_OBJECT

private slots:
    void aCheckBoxIsTickedByMouseAndKeyboard()
    {
        UiTest t;
        auto *box = t.show<CheckBox>("CheckBox { label: 'Stay logged in' }");
        const QSignalSpy changes(box, &CheckBox::selectedChanged);
        t.tap(t.find(u"Stay logged in"_s));
        QVERIFY(box->selected());
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QVERIFY(!box->selected());
        box->setSelected(true);
        box->setEnabled(false);
        t.tap(box);
        QCOMPARE(changes.size(), 3);
        QCOMPARE(box->skin()->currentState(), u"disabledAndSelected"_s);
        QCOMPARE(box->skin()->opacity(), 0.5);
    }
};

QTEST_MAIN(TestFormControls)
#include "tst_FormControls.moc"
