#pragma once

/// The result of any exam simulation.
class IExamSimulationResult
{
public:
    virtual ~IExamSimulationResult() = default;

    /// One of the EXAMRESULT_ values.
    virtual int result() const = 0;
};
