/*
 * Turns the TopicClass held in a row's data into text and a percentage for QML; its properties
 * notify through dataChanged, so bindings read them again when the data is replaced.
 */
#pragma once

#include "ItemRenderer.h"
#include "TopicClass.h"

/// How many of its theory lessons a licence class has behind it.
class TheoryLessonClassFeedbackRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString lessonCount READ lessonCount NOTIFY dataChanged)
    Q_PROPERTY(QString minimum READ minimum NOTIFY dataChanged)
    Q_PROPERTY(int percentage READ percentage NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit TheoryLessonClassFeedbackRenderer(QQuickItem *parent = nullptr);

    QString lessonCount() const;
    QString minimum() const;
    int percentage() const;

protected:
    void onDataChange() override;

private:
    // Null while the data holds no TopicClass.
    std::shared_ptr<TopicClass> topicClass() const { return data().value<std::shared_ptr<TopicClass>>(); }
};
