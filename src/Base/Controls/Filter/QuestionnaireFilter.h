#pragma once

#include "TopicFilter.h"

/// The tree of question sheets. To choose one starts its practice.
class QuestionnaireFilter : public TopicFilter
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TopicFilter::TopicFilter;

protected:
    TopicTreeContainer &topicContainer() const override;
    int practiceType() const override;
};
