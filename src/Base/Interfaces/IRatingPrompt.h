#pragma once

#include <QString>

#include <functional>

/// The device's way to ask for a rating in its store, where it has one.
class IRatingPrompt
{
public:
    /// What the student reads.
    struct Texts
    {
        QString title;
        QString message;
        QString rateNow;
        QString decline;
        QString neverAgain;
    };
    /// The outcome that only tells that the prompt has appeared.
    static constexpr QLatin1String PROMPT_DISPLAYED{"PROMPT_DISPLAYED"};

    virtual ~IRatingPrompt() = default;

    virtual bool hasRatedCurrentVersion() const = 0;
    /// The app has been in use for long enough.
    virtual bool ratingConditionsMet() const = 0;
    virtual void show(const Texts &texts, std::function<void(const QString &outcome)> outcome) = 0;
};
