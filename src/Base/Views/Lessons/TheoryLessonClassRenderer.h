#pragma once

#include "DataGroup.h"
#include "ItemRenderer.h"
#include "TopicClass.h"

/// The theory lessons of a licence class below its name.
class TheoryLessonClassRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit TheoryLessonClassRenderer(QQuickItem *parent = nullptr);

protected:
    /// The class of the topics' rows.
    virtual QString topicRenderer() const { return QStringLiteral("TheoryLessonRenderer"); }

    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<DataGroup> topicGroup{this, "topicGroup", SkinPartBase::Required};

private:
    std::shared_ptr<TopicClass> topicClass() const { return data().value<std::shared_ptr<TopicClass>>(); }
    void showTopics();
};

/// The same with topics that can be ticked.
class TheoryLessonHourSelectionClassRenderer : public TheoryLessonClassRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TheoryLessonClassRenderer::TheoryLessonClassRenderer;

protected:
    QString topicRenderer() const override { return QStringLiteral("TheoryLessonHourSelectionRenderer"); }
};
