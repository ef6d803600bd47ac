#pragma once

#include <array>
#include <optional>

#include "Account.h"
#include "PracticeTimeSummary.h"

/// The student whose account is logged in, and how ready the student is for the examination.
class Student : public Account
{
    Q_OBJECT

public:
    using Account::Account;

    /// Reads "StudentData", which comes with the log-in and after each upload of answers.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    /// Follows everything that the readiness is made of.
    void registerEventListener();

    /// Adds the time of a finished run.
    void applyPracticeData(const PracticeData &run);
    const PracticeTimeSummary &practiceTime() const { return m_practiceTime; }

    /// The settings and the learning state of each of the account's products are there, too.
    bool isLoaded() const;

    // Percent of the practical trainers' tasks that were solved; no finite number where there are none
    double practicalModuleCorrectPercentage() const { return correctPercentage("SearchPictureStatus"); }
    double perceptionQuestionCorrectPercentage() const
    {
        return correctPercentage("PerceptionQuestionStatus");
    }
    double practicalPackageCorrectPercentage() const { return correctPercentage("PracticalPackageStatus"); }
    /// Of all those trainers that the account has.
    double praxisPercentage() const;
    double hopscotPraxisPercentage() const;

    // The theory training's traffic light: green, else yellow, else red
    /// Percent, from what the flash cards and the exams say.
    double totalStatus() const;
    static double calculateTotalStatus(double flashCardStatus, double examStatus);
    bool statusGreen() const;
    bool statusYellow() const;

    // The forecast: first the days until each level of the guided learning path is done, then the exams that
    // still have to be passed
    bool showForecast() const;
    /// Exams without an error until the light is green; the greatest number when they are too many.
    double countExamToStatusGreen() const;
    /// Empty when there is no forecast for the level, which is 0 to 2.
    QString getForecastRemainingDaysText(int niveau) const;
    QString getForecastDateText(int niveau) const;

signals:
    /// New practice times replaced all days, runs folded in before included.
    void loaded();

protected:
    /// Opens the evaluations that belong to the learning state, and reminds of them.
    void calculate() override;

private:
    static constexpr int NiveauCount = 3;

    void loadStringTables();
    double correctPercentage(const char *status) const;
    void resetForecast();
    /// Whole days; NaN when there is no forecast.
    double remainingDays(int niveau) const;
    double calculateRemainingDays(int niveau) const;
    void openThirdEvaluation();

    PracticeTimeSummary m_practiceTime;
    // None while they have to be calculated
    mutable std::optional<double> m_countExamToStatusGreen;
    mutable std::optional<std::array<double, NiveauCount>> m_remainingDays;
};
