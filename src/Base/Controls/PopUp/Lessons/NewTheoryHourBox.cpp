#include "NewTheoryHourBox.h"

#include "GetText.h"
#include "LessonStatusContainer.h"
#include "SessionData.h"

QString NewTheoryHourBox::title() const
{
    return getText(QStringLiteral("TheoryLesson.Label"));
}

void NewTheoryHourBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnClose, [this] {
        applySelection(false);
        closePopUp();
    });
    onClick(part, btnSent, [this] {
        applySelection(true);
        emit confirmed();
        closePopUp();
    });
    if (part == topicClassGroup) {
        topicClassGroup->setItemRenderer(QStringLiteral("TheoryLessonHourSelectionClassRenderer"));
        showClasses();
    }
}

void NewTheoryHourBox::enterScreen()
{
    ScaledSkinnablePopUpElement::enterScreen();
    // The answer to something saved earlier brings new records, with the marks of these.
    subscribe(&SessionData::lessonStatus(), &LessonStatusContainer::change, this,
              &NewTheoryHourBox::showClasses);
}

void NewTheoryHourBox::showClasses()
{
    if (topicClassGroup)
        topicClassGroup->setDataProvider(
            DataGroup::items<TopicClass>(SessionData::lessonStatus().topicClassList()));
}

void NewTheoryHourBox::applySelection(bool apply)
{
    SessionData::lessonStatus().forEachTopic([apply](TopicItem &item) { item.applySelection(apply); });
}

#include "moc_NewTheoryHourBox.cpp"
