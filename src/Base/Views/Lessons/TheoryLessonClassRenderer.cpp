/*
 * Shows the name of a licence class and passes its topics on to a nested group, whose rows are of
 * the class that topicRenderer() names.
 */
#include "TheoryLessonClassRenderer.h"

#include "SessionData.h"
#include "StringTableContainer.h"

TheoryLessonClassRenderer::TheoryLessonClassRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

void TheoryLessonClassRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == topicGroup) {
        topicGroup->setItemRenderer(topicRenderer());
        showTopics();
    }
}

void TheoryLessonClassRenderer::onDataChange()
{
    if (const auto shown = topicClass())
        setLabel(SessionData::stringTable().getLicenseClassText(shown->licenseClass()));
    showTopics();
}

void TheoryLessonClassRenderer::showTopics()
{
    // The group and the data may arrive in either order; the call that finds both fills the rows.
    if (topicGroup && topicClass())
        topicGroup->setDataProvider(DataGroup::items<TopicItem>(topicClass()->topicItemList()));
}

#include "moc_TheoryLessonClassRenderer.cpp"
