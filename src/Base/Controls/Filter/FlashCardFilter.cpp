/*
 * Flattens a tree of topics into the rows in sight and acts on taps on them. The state lives in
 * the topics: selected means open for a branch and chosen for a leaf. A tap comes in as a bubbling
 * change event, onTopicClick() puts the leaves in order and passes the choice to selectTopic(),
 * and updateDataProvider() builds the list again. Subclasses can put in another tree, other rows
 * or another meaning of a choice without touching this path.
 */
#include "FlashCardFilter.h"

#include "Accessors.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

std::shared_ptr<Topic> topicOf(const QVariant &item)
{
    return std::dynamic_pointer_cast<Topic>(item.value<std::shared_ptr<INodeData>>());
}

/// The topics in sight: the two upper levels always, others while their branch is open.
QList<std::shared_ptr<Topic>> openTopics(const TopicTreeContainer &container, const QList<Topic *> &topics)
{
    QList<std::shared_ptr<Topic>> open;
    for (const Topic *topic : topics) {
        // The tree hands out plain pointers; the lookup by id gets the shared one that the list's
        // items hold. Each topic goes in ahead of those below it, which gives the order of the
        // rows.
        open += container.getTopic(topic->topicId());
        if (topic->level() < 0 || topic->selected())
            open += openTopics(container, topic->subTopics());
    }
    return open;
}

// Walks the whole tree, closed branches too, so that no hidden leaf stays chosen. Branches keep
// their flag, as it says whether they are open.
void deselectLeaves(const QList<Topic *> &topics, const Topic *except = nullptr)
{
    for (Topic *topic : topics) {
        if (topic->subTopics().isEmpty() && topic != except)
            topic->setSelected(false);
        deselectLeaves(topic->subTopics(), except);
    }
}

} // namespace

FlashCard &FlashCardFilter::flashCard()
{
    return SessionData::getFlashCardByProductId(status().currentProductId());
}

TopicTreeContainer &FlashCardFilter::topictree()
{
    return SessionData::getTopicTreeByProductId(status().currentProductId());
}

void FlashCardFilter::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, chkAllTopics, &FlashCardFilter::onAllTopicsClick);
    if (part == scroller) {
        // What the student does meanwhile counts more.
        connect(scroller, SIGNAL(movementStarted()), &m_scrolling, SLOT(stop()));
    } else if (part == topicGroup) {
        // The row's class is picked for each topic by itself; an item that is no topic gets an
        // empty name.
        topicGroup->setItemRendererFunction([this](const QVariant &item) {
            const std::shared_ptr<Topic> topic = topicOf(item);
            return topic ? getItemRendererFactory(*topic) : QString();
        });
        connect(topicGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
            if (event->type != "change"_L1)
                return;
            event->consumed = true;
            // An index outside the list gives an invalid variant and so a null topic, which
            // onTopicClick() ignores.
            onTopicClick(
                topicOf(topicGroup->dataProvider().value(event->data.value<IndexChange>().newIndex)));
        });
    }
    // Parts come one by one, so the list is tried again after each; until topicGroup is there, the
    // call does nothing.
    updateDataProvider();
}

void FlashCardFilter::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&status(), &StatusManager::productChanged, this, &FlashCardFilter::followTopics);
    followTopics();
    // Scrolling needs the rows, so it is put off until followTopics() has filled the list.
    FrameClock::instance().callLater(this, [this] { showSelectedTopic(); });
}

/// The filter may be kept from one product to the next, and from student to student.
void FlashCardFilter::followTopics()
{
    // Both containers are looked up by the current product, so the subscriptions have to be made
    // again when the product changes.
    subscribe(&topicContainer(), &TopicTreeContainer::change, this, &FlashCardFilter::updateDataProvider);
    // Other screens take the chosen topic back.
    subscribe(&flashCard(), &FlashCard::change, this, &FlashCardFilter::updateDataProvider);
    updateDataProvider();
}

void FlashCardFilter::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    // Makes up for the updates that updateDataProvider() skipped while the filter was hidden.
    if (change == ItemVisibleHasChanged && value.boolValue && window())
        updateDataProvider();
}

QString FlashCardFilter::getItemRendererFactory(const Topic &topic) const
{
    // Having no topics below it counts first: a topic without a parent is still a leaf row if
    // nothing stands under it.
    if (topic.subTopics().isEmpty())
        return showFlashCardStatistic() ? u"FlashCardLeafNodeItemRenderer"_s : u"LeafNodeItemRenderer"_s;
    if (!topic.parent())
        return u"RootNodeItemRenderer"_s;
    return showFlashCardStatistic() ? u"FlashCardNodeItemRenderer"_s : u"NodeItemRenderer"_s;
}

void FlashCardFilter::updateDataProvider()
{
    // Each answer changes the topics, and the list may be kept out of sight.
    if (!topicGroup || !isVisible())
        return;
    const TopicTreeContainer &container = topicContainer();
    // The box for all topics is ticked exactly while no leaf is chosen.
    if (chkAllTopics)
        chkAllTopics->setSelected(!container.getSelectedLeafNode());
    topicGroup->setDataProvider(DataGroup::items<INodeData>(openTopics(container, container.topicTree())));
}

// A row based on NodeDataItemRenderer has already turned the topic's selection round when it
// reports the tap. With leaf A chosen, a tap on B leaves both selected for a moment, and A is
// cleared here. A second tap on B arrives with B turned off, so no leaf is left and the choice is
// taken back.
void FlashCardFilter::onTopicClick(const std::shared_ptr<Topic> &topic)
{
    // A tree that has just been loaded shows itself with the next frame.
    if (!topic || topicContainer().getTopic(topic->topicId()) != topic)
        return;
    const bool isLeaf = topic->subTopics().isEmpty();
    if (isLeaf) {
        deselectLeaves(topicContainer().topicTree(), topic.get());
        // Where a choice cannot be taken back, this undoes the turn that a second tap has made.
        if (!canDeselect())
            topic->setSelected(true);
        selectTopic(topicContainer().getSelectedLeafNode());
    }
    updateDataProvider();
    // Comes after the update, since the rows that have just opened must be in the list before it
    // can scroll to them.
    if (!isLeaf && topic->selected())
        showBranch(topic.get());
}

void FlashCardFilter::selectTopic(const std::shared_ptr<Topic> &topic)
{
    TopicTreeContainer &container = topicContainer();
    // NaN stands for no topic.
    container.setSelectedTopicId(topic ? topic->topicId() : qQNaN());
    // Compares addresses, not contents: the flash cards are narrowed down only if the tree shown
    // is the product's own topic tree.
    if (&container == &topictree())
        flashCard().setTopicFilter(topic);
}

void FlashCardFilter::onAllTopicsClick()
{
    deselectLeaves(topicContainer().topicTree());
    selectTopic(nullptr);
    updateDataProvider();
}

int FlashCardFilter::indexOf(const Topic *topic) const
{
    const QVariantList &items = topicGroup->dataProvider();
    const auto found =
        std::ranges::find_if(items, [topic](const QVariant &item) { return topicOf(item).get() == topic; });
    return found == items.end() ? -1 : int(found - items.begin());
}

void FlashCardFilter::scrollToTop(int index)
{
    // Coming from below, a row stops at the upper edge.
    topicGroup->scrollTo(int(topicGroup->dataProvider().size()) - 1);
    // Coming from above, the row could stop at the lower edge, with its branch still out of sight.
    topicGroup->scrollTo(index);
}

void FlashCardFilter::showSelectedTopic()
{
    const std::shared_ptr<Topic> leaf = topicContainer().getSelectedLeafNode();
    if (!topicGroup || !leaf)
        return;
    const int index = indexOf(leaf.get());
    // The parent goes to the top first, so that the branch is seen from its beginning. The second
    // scroll then brings in the leaf if the branch is too long for that.
    scrollToTop(leaf->parent() ? indexOf(leaf->parent()) : index);
    topicGroup->scrollTo(index);
}

void FlashCardFilter::showBranch(const Topic *topic)
{
    // Where the list will come to rest is known only after scrolling there. So it jumps to the
    // topic, reads the position, goes back to the start and glides the same way. If both positions
    // are equal, there is nothing to glide.
    const QVariant from = scroller->property("contentY");
    scrollToTop(indexOf(topic));
    const QVariant to = scroller->property("contentY");
    if (from == to)
        return;
    scroller->setProperty("contentY", from);
    m_scrolling.start(scroller, "contentY", from, to);
}

#include "moc_FlashCardFilter.cpp"
