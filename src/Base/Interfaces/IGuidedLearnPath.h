#pragma once

/// The guided learning path as the displays read it: nine steps in three levels.
class IGuidedLearnPath
{
public:
    virtual ~IGuidedLearnPath() = default;

    /// The path and all that it needs are there.
    virtual bool isLoaded() const = 0;
    virtual bool completed() const = 0;
    /// Percent of the whole path.
    virtual int status() const = 0;
    /// 0 to 2; 3 without a current step.
    virtual int niveauIndex() const = 0;
    /// 0 to 8, over all levels; 9 without a current step.
    virtual int stepIndex() const = 0;
    /// Percent of the current step's questions that were answered rightly.
    virtual int stepCorrectPercentage() const = 0;
    virtual bool isNiveauCompleted(int niveau) const = 0;
};
