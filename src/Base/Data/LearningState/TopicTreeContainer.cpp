/*
 * Builds the topic tree from XML, names its topics and hands finished practice runs to them. One
 * QObject root owns all topics through Qt's parent chain, while the list of top topics and the map
 * by id hold plain pointers into it. Both therefore have to be emptied whenever the root is
 * replaced or released. Names live apart from the tree, so either can be loaded or dropped without
 * the other. The chosen topic id also stands apart, and is applied to topics as they are created.
 */
#include "TopicTreeContainer.h"

#include <algorithm>
#include <stdexcept>

#include "EbookChapters.h"
#include "Edition.h"
#include "Enum.h"
#include "FlashCard.h"
#include "InLanguage.h"
#include "Log4Flex.h"
#include "PracticeData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

TopicTreeContainer::TopicTreeContainer(int productId, QObject *parent)
    : DelayedActionCollector(parent), m_productId(productId)
{
}

bool TopicTreeContainer::isLoaded() const
{
    return m_tree && SessionData::isLoaded();
}

void TopicTreeContainer::loadTopicTreeFromXML(const pugi::xml_node &element)
{
    m_topicTree.clear();
    m_topicMap.clear();
    // Releasing the old root deletes its topics, unless a pointer from getTopic() or
    // getSelectedLeafNode() still shares it.
    m_tree = std::make_shared<QObject>();
    m_topicType = QString::fromUtf8(element.attribute("TopicType").value());
    createTopics(element, nullptr);
    emit loaded();
    enqueueDelayedChangeEvent();
    Log4Flex::info(u"TopicTree '%1' loaded from xml!"_s.arg(m_topicType));
}

void TopicTreeContainer::createTopics(const pugi::xml_node &element, Topic *parent)
{
    for (const pugi::xml_node &child : Xml::Elements(element)) {
        const std::string_view name = child.name();
        // A question directly below the root element has no topic to join and is passed over.
        if (name == "Question" && parent) {
            parent->addQuestion(QuestionStatus(m_productId, child));
        } else if (name == "Topic" || name == "Questionnaire") {
            auto *topic = new Topic(Xml::id(child, "TopicId"), parent, this);
            if (!parent) {
                // Subtopics get their parent as QObject parent in the constructor; a top topic has
                // none and must be hung on the root to be owned.
                topic->setParent(m_tree.get());
                // Connecting the top topics is enough, because resetValues() goes down to the
                // subtopics itself.
                connect(&SessionData::getFlashCardByProductId(m_productId), &FlashCard::change, topic,
                        &Topic::resetValues);
                m_topicTree.append(topic);
            }
            m_topicMap.insert(topic->topicId(), topic);
            // This has to come before the children are created: a selected child selects its
            // parents, and setting the parent afterwards would undo that. A NaN id equals no topic
            // id, so nothing is selected then.
            topic->setSelected(topic->topicId() == m_selectedTopicId);
            createTopics(child, topic);
        }
    }
}

void TopicTreeContainer::loadTopicTextsFromXML(const pugi::xml_node &element)
{
    const QString languageKey = Xml::text(element, "LanguageKey");
    // The entry is created when the language is new, so isTextLoaded() turns true even if no names
    // follow.
    QHash<qint64, QString> &texts = m_topicTexts[languageKey];
    texts.clear();
    for (const pugi::xml_node &child : Xml::Elements(element))
        texts.insert(Xml::id(child, "TopicId"), Xml::text(child, "Name"));
    enqueueDelayedChangeEvent();
    Log4Flex::info(u"Language '%1' with %2 text(s) loaded from xml!"_s.arg(languageKey).arg(texts.size()));
}

void TopicTreeContainer::cleanup()
{
    m_topicTree.clear();
    m_topicMap.clear();
    m_tree.reset();
    m_topicType = QString();
    // Unlike a reload, a cleanup also forgets which topic was chosen.
    m_selectedTopicId = qQNaN();
}

void TopicTreeContainer::cleanupTexts()
{
    m_topicTexts.clear();
}

std::shared_ptr<Topic> TopicTreeContainer::getTopic(double topicId) const
{
    Topic *topic = m_topicMap.value(topicId);
    // The returned pointer shares ownership of the root but points at the topic, so the topic is
    // never deleted on its own.
    return topic ? std::shared_ptr<Topic>(m_tree, topic) : nullptr;
}

namespace {

Topic *findSelectedLeaf(const QList<Topic *> &topics)
{
    for (Topic *topic : topics) {
        // A selected topic with subtopics is not returned itself; the search goes on below it and
        // then to its neighbours.
        if (!topic->subTopics().isEmpty()) {
            if (Topic *leaf = findSelectedLeaf(topic->subTopics()))
                return leaf;
        } else if (topic->selected()) {
            return topic;
        }
    }
    return nullptr;
}

} // namespace

std::shared_ptr<Topic> TopicTreeContainer::getSelectedLeafNode() const
{
    Topic *leaf = findSelectedLeaf(m_topicTree);
    return leaf ? std::shared_ptr<Topic>(m_tree, leaf) : nullptr;
}

QString TopicTreeContainer::getTopicText(qint64 topicId) const
{
    if (m_topicType == Enum::TOPICTYPE_CorvelPractice && SessionData::edition().ownTopics) {
        if (const EbookChapterPageItem *chapter = EbookChapters::instance().getTopicNameById(topicId))
            return chapter->name;
    }
    // A language counts only if it has a non-empty name for this id. When none does, the id itself
    // is shown, as in "[TopicId: 42]".
    const auto *texts =
        inLanguage(m_topicTexts, [topicId](const auto &names) { return !names.value(topicId).isEmpty(); });
    return texts ? texts->value(topicId) : u"[TopicId: %1]"_s.arg(topicId);
}

void TopicTreeContainer::clearSelection()
{
    m_selectedTopicId = qQNaN();
    // Deselecting does not spread, so each topic is visited; findChildren() searches all depths by
    // default.
    for (Topic *topic : m_tree ? m_tree->findChildren<Topic *>() : QList<Topic *>())
        topic->setSelected(false);
}

void TopicTreeContainer::applyPracticeData(const PracticeData &data)
{
    switch (data.practiceType()) {
    case Enum::PRACTICE_Topic:
    case Enum::PRACTICE_BKF_Topic:
    case Enum::PRACTICE_Questionnaire:
        if (Topic *topic = m_topicMap.value(data.practiceId()))
            topic->applyPracticeData(data);
        break;
    case Enum::PRACTICE_GuidedLearnPath:
        // This practice type is not looked up by topic id: the run goes through the whole tree,
        // and each list picks out the questions it holds.
        for (Topic *topic : std::as_const(m_topicTree))
            topic->applyPracticeData(data);
        break;
    default:
        throw std::logic_error("Not implemented!");
    }
    // Topics above a changed one hold sums that include it, so counting restarts from the top.
    for (Topic *topic : std::as_const(m_topicTree))
        topic->resetValues();
    enqueueDelayedChangeEvent();
}

int TopicTreeContainer::sum(int (Topic::*count)() const) const
{
    int total = 0;
    for (const Topic *topic : m_topicTree)
        total += (topic->*count)();
    return total;
}

#include "moc_TopicTreeContainer.cpp"
