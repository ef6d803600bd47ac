#include <QSignalSpy>
#include <QTest>

#include "TextField.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestTextInputs : public QObject
{
    Q_OBJECT

private slots:
    void bothForms_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }

    void aFieldTakesWhatIsTyped_data() { bothForms_data(); }
    void aFieldTakesWhatIsTyped()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        auto *field = t.show<TextField>("TextField { prompt: 'Name' }");
        auto *prompt = field->skin()->property("promptDisplay").value<QQuickItem *>();
        QVERIFY(prompt->isVisible());
        t.tap(t.find(u"Name"_s));
        for (const QChar &c : u"Lena"_s)
            QTest::sendKeyEvent(QTest::Click, &t.window(), Qt::Key_unknown, QString(c), Qt::NoModifier);
        t.frame();
        QCOMPARE(field->text(), u"Lena"_s);
        QVERIFY(!prompt->isVisible());
        QSignalSpy enter(field, &TextField::enter);
        QTest::keyClick(&t.window(), Qt::Key_Return);
        QCOMPARE(enter.size(), 1);
    }
};

QTEST_MAIN(TestTextInputs)
#include "tst_TextInputs.moc"
