#pragma once

#include <QStringList>

#include <array>
#include <optional>

#include "DelayedActionCollector.h"
#include "PracticeTimeSummary.h"
#include "Xml.h"

/// The offer of a prize draw. Without its own address there is none.
struct SweepStake
{
    QString sweepStakeUrl;
    QString tileImageUrl;
};

/// The account that is logged in, as the service describes it, and how ready the student is for the
/// examination.
class Student : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Reads "StudentData", which comes with the log-in and after each upload of answers.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    /// Follows everything that the readiness is made of.
    void registerEventListener();

    /// Adds the time of a finished run.
    void applyPracticeData(const PracticeData &run);
    const PracticeTimeSummary &practiceTime() const { return m_practiceTime; }

    /// The service has described the account. Most of what follows means nothing before.
    bool isDataLoaded() const { return bool(m_element.node); }
    /// The settings and the learning state of each of the account's products are there, too.
    bool isLoaded() const;

    /// The next student data load the texts in the account's languages.
    bool loadStringTable() const { return m_loadStringTable; }
    void setLoadStringTable(bool load) { m_loadStringTable = load; }

    double accountId() const { return number("AccountId"); }
    /// The account's name in folders and identifiers.
    QString accountKey() const;
    QString firstname() const { return text("Firstname"); }
    QString lastname() const { return text("Lastname"); }
    QString name() const { return firstname() + u' ' + lastname(); }
    /// The first log-in, as "DD.MM.YYYY HH:MM".
    QString startOfTraining() const { return text("FirstLogin"); }
    int drivingSchoolId() const { return Xml::integer(m_element.node, "DrivingSchoolId"); }
    QString drivingSchool() const { return text("DrivingSchoolName"); }
    QString drivingSchoolUrl() const { return text("DrivingSchoolUrl"); }
    QString drivingSchoolInfoText() const { return text("WelcomeText"); }
    QString languages() const { return text("Languages"); }
    QStringList languageKeys() const { return languages().split(u';'); }
    bool hasLanguage(const QString &key) const { return languageKeys().contains(key); }
    bool isLearningStatusResetted() const;

    // The theory training
    bool hasTarnwick() const { return has("QMV"); }
    /// One bit for each licence class.
    int licenseClasses() const { return Xml::integer(m_element.node, "LicenseClasses"); }
    QStringList licenseClassesKeys() const { return text("LicenseClassesKeys").split(u';'); }
    double qmv() const { return number("QMV"); }
    double qmvRevision() const { return number("QMVRevision"); }
    QString qmvDate() const { return text("QMVDate"); }
    bool isQuestionMaterialUpgradeAvailable() const { return has("QuestionMaterialUpgradeAvailable"); }
    QString availableQuestionMaterialUpgrade() const { return text("QuestionMaterialUpgradeAvailable"); }
    bool isQuestionMaterialUpgradeObligatory() const;

    // The training of professional drivers
    bool hasBrindleCheck() const { return has("NVQMV"); }
    bool hasBrindleCheckBGQ() const;
    bool hasBrindleCheckBKF() const;
    int nvLicenseClasses() const { return Xml::integer(m_element.node, "NVLicenseClasses"); }
    QStringList nvLicenseClassesKeys() const { return text("NVLicenseClassesKeys").split(u';'); }
    double nvqmv() const { return number("NVQMV"); }
    double nvqmvRevision() const { return number("NVQMVRevision"); }
    QString nvqmvDate() const { return text("NVQMVDate"); }
    bool isNVQuestionMaterialUpgradeAvailable() const { return has("NVQuestionMaterialUpgradeAvailable"); }
    QString availableNVQuestionMaterialUpgrade() const { return text("NVQuestionMaterialUpgradeAvailable"); }
    bool isNVQuestionMaterialUpgradeObligatory() const;

    // What else the account may hold
    /// Only the school's calendar.
    bool hasTarnwickCalendar() const;
    /// The driving videos of the external trainer.
    bool hasRoadlens() const;
    bool hasRoadlensOnly() const;
    bool hasFurtherTraining() const;
    bool hasProfessionalDriverNews() const;
    /// The quick training.
    bool hasHopscot() const;
    /// The client edition's textbook for trucks.
    bool hasHaldenBook() const;
    SweepStake sweepStake() const;
    bool hasSweepStake() const { return !sweepStake().sweepStakeUrl.isEmpty(); }
    /// The moped licence, and nothing else.
    bool isMofa() const { return text("LicenseClassesKeys") == QLatin1String("MOFA"); }

    // Ids of exams that wait on the service to be finished; empty when there is none
    QString openExamSimulation() const { return text("OpenExamSimulation"); }
    QString openForcedExamSimulation() const { return text("OpenForcedExamSimulation"); }
    QString openMockExam() const { return text("OpenMockExam"); }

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

    bool has(const char *attribute) const { return bool(m_element.node.attribute(attribute)); }
    /// Empty when the attribute is absent.
    QString text(const char *attribute) const
    {
        return QString::fromUtf8(m_element.node.attribute(attribute).value());
    }
    double number(const char *attribute) const { return Xml::number(m_element.node, attribute, 0); }
    bool holdsOneOf(const QStringList &classes) const;
    void loadStringTables();
    double correctPercentage(const char *status) const;
    void resetForecast();
    /// Whole days; NaN when there is no forecast.
    double remainingDays(int niveau) const;
    double calculateRemainingDays(int niveau) const;
    void openThirdEvaluation();

    Xml::KeptElement m_element;
    PracticeTimeSummary m_practiceTime;
    bool m_loadStringTable = true;
    // None while they have to be calculated
    mutable std::optional<double> m_countExamToStatusGreen;
    mutable std::optional<std::array<double, NiveauCount>> m_remainingDays;
};
