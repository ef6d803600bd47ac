#pragma once

class IQuestionContainer;

/// Has the pictures of a practice on the device before its questions are shown.
class IQuestionImages
{
public:
    virtual ~IQuestionImages() = default;

    /// Fetches the missing pictures of all questions, and enters the practice with gotoPractice() as soon as
    /// enough of them are there. The student sees the progress.
    virtual void prepare(IQuestionContainer &questions) = 0;

    /// The student looks through the variants of a question, so their pictures are the next ones needed.
    virtual void setFavorVariants(bool favor) = 0;

    /// The installed service; one that enters each practice at once while none is installed.
    static IQuestionImages &instance();
    static void install(IQuestionImages *images);
};
