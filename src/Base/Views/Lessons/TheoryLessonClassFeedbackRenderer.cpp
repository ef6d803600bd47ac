#include "TheoryLessonClassFeedbackRenderer.h"

#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

TheoryLessonClassFeedbackRenderer::TheoryLessonClassFeedbackRenderer(QQuickItem *parent)
    : ItemRenderer(parent)
{
    setInteractive(false);
}

QString TheoryLessonClassFeedbackRenderer::lessonCount() const
{
    return topicClass() ? StringUtil::fromNumber(topicClass()->lessonCount()) : QString();
}

QString TheoryLessonClassFeedbackRenderer::minimum() const
{
    return topicClass()
               ? SessionData::stringTable().getMinimumLessonText(topicClass()->mandatoryLessonCount())
               : QString();
}

int TheoryLessonClassFeedbackRenderer::percentage() const
{
    return topicClass() ? topicClass()->percentage() : 0;
}

void TheoryLessonClassFeedbackRenderer::onDataChange()
{
    if (topicClass())
        setLabel(SessionData::stringTable().getLicenseClassText(topicClass()->licenseClass()));
}

#include "moc_TheoryLessonClassFeedbackRenderer.cpp"
