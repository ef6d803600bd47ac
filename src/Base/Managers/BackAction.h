#pragma once

#include <functional>

/// What a screen has to finish before the student steps back from it: answers go to the service, and no exam
/// is lost by a slip.
class BackAction
{
public:
    BackAction() = delete;

    /// True when the current screen sees to the step itself, once the service or the student has answered.
    static bool finishScreen();
    /// Another screen takes the place of this one: what the student answers here is sent first.
    static void leaveFor(const std::function<void()> &next);
    /// In the middle of a questionnaire, asks first whether to send it. What is discarded is gone.
    static void leaveQuestionnaire(const std::function<void()> &next);
    /// Asks whether to give the exam up without a result, or closes the look at a finished one.
    static void cancelExam();

private:
    static bool finishExam();
    static bool finishExamResult();
    static void leaveExam();
};
