#pragma once

#include "FixedDataGroup.h"
#include "Guide.h"
#include "ScrollGlide.h"
#include "SkinnedComponent.h"
#include "TouchButton.h"

class FlashCard;
class Topic;
class TopicTreeContainer;

/// A tree of topics whose branches open and close. One topic at its ends can be chosen: here the one that the
/// flash cards are narrowed down to.
class FlashCardFilter : public SkinnedComponent
{
    Q_OBJECT
    /// The rows show how well their topics are learned.
    OBSERVABLE(bool, showFlashCardStatistic, ShowFlashCardStatistic, true, updateDataProvider())
    /// Of the caption above the tree.
    OBSERVABLE(int, fontSize, FontSize, Guide::instance().headingText())
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    static FlashCard &flashCard();
    static TopicTreeContainer &topictree();
    /// The tree that is shown.
    virtual TopicTreeContainer &topicContainer() const { return topictree(); }
    /// The class of a topic's row.
    virtual QString getItemRendererFactory(const Topic &topic) const;
    /// A second tap on the chosen topic takes it back.
    virtual bool canDeselect() const { return true; }
    /// The student has chosen this topic; null for none.
    virtual void selectTopic(const std::shared_ptr<Topic> &topic);

    SkinPart<TouchButton> chkAllTopics{this, "chkAllTopics"};
    /// The Scroller around the list.
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};
    SkinPart<FixedDataGroup> topicGroup{this, "topicGroup", SkinPartBase::Required};

private:
    void followTopics();
    /// Shows the topics as they are now.
    void updateDataProvider();
    void onTopicClick(const std::shared_ptr<Topic> &topic);
    void onAllTopicsClick();
    /// The topic's place in the list; -1 while it is in a closed branch.
    int indexOf(const Topic *topic) const;
    void scrollToTop(int index);
    /// Comes back to the chosen topic and the branch that it stands in.
    void showSelectedTopic();
    /// Glides to the topic, so that what has opened below it is in sight.
    void showBranch(const Topic *topic);

    ScrollGlide m_scrolling;
};
