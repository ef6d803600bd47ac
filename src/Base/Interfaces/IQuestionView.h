#pragma once

class IQuestionContainer;

/// A screen that shows the questions of a run.
class IQuestionView
{
public:
    virtual ~IQuestionView() = default;

    virtual IQuestionContainer *questions() const = 0;
};
