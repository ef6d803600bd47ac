#pragma once

#include "DataGroup.h"
#include "ItemRenderer.h"
#include "TopicClass.h"

/// A topic of the theory lessons with a tick once the student was there, and the lessons to come.
class TheoryLessonRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool attended READ attended NOTIFY dataChanged)
    /// How often; empty up to once.
    Q_PROPERTY(QString times READ times NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit TheoryLessonRenderer(QQuickItem *parent = nullptr);

    bool attended() const { return topicItem() && topicItem()->lessonCount() > 0; }
    QString times() const;

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<DataGroup> dateGroup{this, "dateGroup", SkinPartBase::Required};

private:
    std::shared_ptr<TopicItem> topicItem() const { return data().value<std::shared_ptr<TopicItem>>(); }
    void showDates();
};

/// When a theory lesson takes place.
class TheoryLessonDateRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString time READ time NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit TheoryLessonDateRenderer(QQuickItem *parent = nullptr);

    QString time() const;

protected:
    void onDataChange() override;

private:
    std::shared_ptr<CalendarEventData> appointment() const
    {
        return data().value<std::shared_ptr<CalendarEventData>>();
    }
};

/// A topic that the student ticks as attended.
class TheoryLessonHourSelectionRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override;
    void onMouseClick() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::CheckBox; }
    void describe(QObject &accessible) const override;

private:
    std::shared_ptr<TopicItem> topicItem() const { return data().value<std::shared_ptr<TopicItem>>(); }
};
