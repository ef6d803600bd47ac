/*
 * Checks how the rows of a tree list show their nodes: selection by tapping, indentation of the
 * icon by level, a label that follows the language, and a row without a node. The fixture chains
 * three nodes of levels -1, 0 and 1 and lets the list pick a renderer by level. A tap goes through
 * the window to a row, from there to its node, and comes back to the list as a bubbling event
 * whose index is recorded.
 */
#include <QTest>

#include "BaseNodeData.h"
#include "DataGroup.h"
#include "NodeDataItemRenderer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "Texts.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// A node whose text follows the language.
class TestNode : public BaseNodeData
{
public:
    using BaseNodeData::BaseNodeData;

    QString text() const override { return Texts::instance().lookUp(BaseNodeData::text()); }
};

class TestNodeDataItemRenderer : public QObject
{
    Q_OBJECT

private:
    /// A tree of a heading, an inner node in it and a video in that, as the video list shows it.
    struct Fixture : UiTest
    {
        Fixture()
        {
            list = show<DataGroup>("DataGroup { width: 400 }");
            // The levels -1, 0 and 1 of the three nodes lead to three different renderers, so row
            // 0 is the heading, row 1 the inner node and row 2 the video.
            list->setItemRendererFunction([](const QVariant &item) {
                const int level = item.value<std::shared_ptr<INodeData>>()->level();
                return level < 0    ? u"RootNodeItemRenderer"_s
                       : level == 0 ? u"NodeItemRenderer"_s
                                    : u"VideoLeafNodeItemRenderer"_s;
            });
            list->setDataProvider(DataGroup::items<INodeData>(QList{root, inner, video}));
            connect(list, &DataGroup::bubbling, list,
                    [this](BubblingEvent *event) { changes += event->data.value<IndexChange>().newIndex; });
            frame();
        }
        NodeDataItemRenderer *row(int index)
        {
            // Gives null when the row is of another type, so callers that use the result at once
            // need an index of a node row.
            return qobject_cast<NodeDataItemRenderer *>(list->rowAt(index));
        }
        QString state(int index)
        {
            frame();
            return row(index)->skin()->currentState();
        }

        // The order matters: each node is handed a raw pointer to the one before it, which must
        // exist by then. As members they go in reverse order, so a parent outlives its child.
        std::shared_ptr<TestNode> root = std::make_shared<TestNode>(u"Command.VideoList"_s, -1, nullptr);
        std::shared_ptr<TestNode> inner = std::make_shared<TestNode>(u"MessageBox.Yes"_s, 0, root.get());
        std::shared_ptr<TestNode> video = std::make_shared<TestNode>(u"MessageBox.No"_s, 1, inner.get());
        DataGroup *list;
        QList<int> changes;
    };

private slots:
    void aTapTurnsTheSelectionRound()
    {
        Fixture t;
        t.root->setSelected(true);
        QCOMPARE(t.state(1), u"normal"_s);
        t.tap(t.row(1));
        QVERIFY(t.inner->selected());
        // The list is 400 wide, so at x = 600 the pointer no longer rests on a row when the state
        // is read.
        QTest::mouseMove(&t.window(), {600, 400});
        QCOMPARE(t.state(1), u"normalAndSelected"_s);
        t.tap(t.row(1));
        QVERIFY(!t.inner->selected());
        // Selecting and deselecting are both told, each time with the index of the row.
        QCOMPARE(t.changes, (QList<int>{1, 1}));
        // What the node says already is no change.
        t.row(1)->setSelected(false);
        // One that is selected below an unselected node says that it is not.
        t.video->setSelected(true);
        t.tap(t.row(2));
        QCOMPARE(t.changes, (QList<int>{1, 1, 2}));
        // Without a look for it, a selected row looks pressed.
        t.inner->setSelected(true);
        t.list->setDataProvider(t.list->dataProvider());
        QTest::mouseMove(&t.window(), {600, 400});
        QCOMPARE(t.state(2), u"down"_s);
    }

    void theIconStandsByTheLevel()
    {
        UiTest t;
        auto *row = t.show<NodeDataItemRenderer>("NodeItemRenderer { accessibleName: 'Node' }");
        const auto iconLeft = [&](int level) {
            row->setData(
                DataGroup::items<INodeData>(QList{std::make_shared<BaseNodeData>(QString(), level, nullptr)})
                    .first());
            return row->iconLeft();
        };
        // A level adds 36 to a base of 8: level 1 gives 44 and level 4 gives 8 + 4 * 36 = 152.
        // Negative levels count as 0.
        QCOMPARE((QList{iconLeft(-2), iconLeft(0), iconLeft(1), iconLeft(4)}),
                 (QList<double>{8, 8, 44, 152}));
    }

    void theTextFollowsTheLanguage()
    {
        Fixture t;
        QCOMPARE(t.row(1)->label(), u"Yes"_s);
        SessionData::stringTable().loadFromXML(u"DE"_s, StringTableSymbols().getStringTable(u"DE"_s));
        SessionData::stringTable().setActiveLanguageKey(u"DE"_s);
        t.frame();
        t.frame();
        QCOMPARE(t.row(1)->label(), u"Ja"_s);
    }

    void aRowWithoutANodeDoesNothing()
    {
        UiTest t;
        // The item is a plain string, so no node can be taken from it and the label stays as it
        // was set.
        auto *row = t.show<NodeDataItemRenderer>("NodeItemRenderer { itemData: 'no node'; label: 'Name' }");
        bool isTold = false;
        connect(row, &SkinnedComponent::bubbling, row, [&] { isTold = true; });
        t.tap(row);
        QCOMPARE(row->label(), u"Name"_s);
        QVERIFY(!row->selected() && !isTold);
    }
};

QTEST_MAIN(TestNodeDataItemRenderer)
#include "tst_NodeDataItemRenderer.moc"
