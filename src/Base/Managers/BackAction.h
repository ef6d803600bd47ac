#pragma once

/// What a screen has to finish before the student steps back from it: answers go to the service, and no exam
/// is lost by a slip.
class BackAction
{
public:
    BackAction() = delete;

    /// True when the current screen sees to the step itself, once the service or the student has answered.
    static bool finishScreen();
    /// Asks whether to give the exam up without a result, or closes the look at a finished one.
    static void cancelExam();

private:
    static bool finishPractice();
    static bool finishExam();
    static bool finishExamResult();
    static void leaveExam();
};
