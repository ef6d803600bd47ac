/*
 * Sets up a long list in a small Flickable and reports which rows are visible and where. The
 * constructor registers the row types and gives them skins, showList() must come before the other
 * calls that use the list, and scroll() runs a frame so that the rows follow.
 */
#include "ListTest.h"

#include "Skins.h"

using namespace Qt::StringLiterals;

ListTest::ListTest()
{
    // The sum has no meaning; it puts both registrations into one static variable, so that they
    // run once per process.
    [[maybe_unused]] static const int types = qmlRegisterType<TextRow>("Varn.Components", 1, 0, "TextRow") +
                                              qmlRegisterType<HighRow>("Varn.Components", 1, 0, "HighRow");
    const auto rowSkin = [this](const QByteArray &height) {
        return skin("property ItemRenderer hostComponent; property alias labelDisplay: text;"
                    "skinStates: 'normal hovered down selected'; implicitWidth: 50; implicitHeight: " +
                    height + "; Text { id: text }");
    };
    Skins::updateSkinClass(u"TextRow"_s, rowSkin("20"));
    Skins::updateSkinClass(u"HighRow"_s, rowSkin("40"));
}

// The viewport text is pasted in front of the list, so it must end with its own semicolon.
DataGroup *ListTest::showList(const QByteArray &type, const QByteArray &viewport)
{
    m_viewport =
        show("Flickable { width: 200; height: 100; contentWidth: list.width; contentHeight: list.height;" +
             viewport + type + " { id: list; itemRenderer: 'TextRow'; width: 200 } }");
    m_list = m_viewport->findChild<DataGroup *>();
    m_list->setDataProvider(numbers(0, 2500));
    frame();
    return m_list;
}

// The end is not included: numbers(0, 3) gives "0", "1" and "2".
QVariantList ListTest::numbers(int from, int to)
{
    QVariantList result;
    for (int i = from; i < to; ++i)
        result += QString::number(i);
    return result;
}

void ListTest::scroll(double position)
{
    m_viewport->setProperty("contentY", position);
    frame();
}

QStringList ListTest::inSight() const
{
    QStringList result;
    // The place is relative to the viewport. With the list scrolled to 30, row 1 at 20 gives "1
    // -10" and row 2 at 40 gives "2 10".
    const auto rows = m_list->childItems();
    for (const QQuickItem *item : rows) {
        const auto *row = qobject_cast<const ItemRenderer *>(item);
        if (row && row->isVisible())
            result += u"%1 %2"_s.arg(row->label()).arg(row->y() - position());
    }
    return result;
}

#include "moc_ListTest.cpp"
