#include <QTest>

#include "ComponentTest.h"
#include "Skins.h"
#include "TabletLayoutMR.h"
#include "TouchButton.h"
#include "registerQmlTypes.h"

using namespace Qt::StringLiterals;

class TestButtons : public QObject
{
    Q_OBJECT
private slots:
    void initTestCase() { registerQmlTypes(); }
    void selects()
    {
        ComponentTest t;
        TabletLayoutMR layout(t.window());
        layout.initialize();
        auto *button = qobject_cast<TouchButton *>(t.show(
            "TouchButton { label: \"Mark\"; toggle: true; width: 100; height: 40 }", "import App.Buttons"));
        t.tap(button);
        QVERIFY(button->isSelected());
        QCOMPARE(button->skin()->currentState(), u"overSelected"_s);
    }
};

QTEST_MAIN(TestButtons)
#include "tst_Buttons.moc"
