#include "FlashCardFilterPopUpElement.h"

#include "Accessors.h"
#include "FlashCard.h"
#include "GetText.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"
#include "TopicTreeContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

FlashCardFilterPopUpElement::FlashCardFilterPopUpElement(QQuickItem *parent)
    : SkinnablePopUpElement(parent), m_productId(status().currentProductId())
{
    if (const auto topic = SessionData::getTopicTreeByProductId(m_productId).getSelectedLeafNode())
        m_previousTopicId = topic->topicId();
}

QString FlashCardFilterPopUpElement::title() const
{
    return getText(u"FlashCard.TopicFilter"_s);
}

void FlashCardFilterPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    onClick(part, btnAccept, &FlashCardFilterPopUpElement::onAccept);
    onClick(part, btnAbort, &FlashCardFilterPopUpElement::onAbort);
}

void FlashCardFilterPopUpElement::enterScreen()
{
    SkinnablePopUpElement::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &FlashCardFilterPopUpElement::updateTitle);
    updateTitle();
}

void FlashCardFilterPopUpElement::updateTitle()
{
    writeLabel(titleDisplay, title());
}

void FlashCardFilterPopUpElement::onAccept()
{
    Log4Flex::debug(u"Accept clicked!"_s);
    closePopUp();
}

void FlashCardFilterPopUpElement::onAbort()
{
    Log4Flex::debug(u"Cancel clicked!"_s);
    TopicTreeContainer &topics = SessionData::getTopicTreeByProductId(m_productId);
    if (const auto chosen = topics.getSelectedLeafNode())
        chosen->setSelected(false);
    // A tree that was loaded meanwhile has new topics, and may lack this one.
    const std::shared_ptr<Topic> previous = topics.getTopic(m_previousTopicId);
    if (previous)
        previous->setSelected(true);
    topics.setSelectedTopicId(previous ? previous->topicId() : qQNaN());
    SessionData::getFlashCardByProductId(m_productId).setTopicFilter(previous);
    closePopUp();
}

#include "moc_FlashCardFilterPopUpElement.cpp"
