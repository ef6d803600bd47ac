#pragma once

#include <QStringList>

#include "DelayedActionCollector.h"
#include "Xml.h"

/// The offer of a prize draw. Without its own address there is none.
struct SweepStake
{
    QString sweepStakeUrl;
    QString tileImageUrl;
};

/// The account that is logged in, as the service describes it.
class Account : public DelayedActionCollector
{
public:
    using DelayedActionCollector::DelayedActionCollector;

    /// The service has described the account. Most of what follows means nothing before.
    bool isDataLoaded() const { return bool(m_element.node); }

    /// The next student data load the texts in the account's languages.
    bool loadStringTable() const { return m_loadStringTable; }
    void setLoadStringTable(bool load) { m_loadStringTable = load; }

    qint64 accountId() const { return Xml::id(m_element.node, "AccountId"); }
    /// The account's name in folders and identifiers.
    QString accountKey() const;
    QString firstname() const { return text("Firstname"); }
    QString lastname() const { return text("Lastname"); }
    QString name() const { return firstname() + u' ' + lastname(); }
    /// The first log-in, as "DD.MM.YYYY HH:MM".
    QString startOfTraining() const { return text("FirstLogin"); }
    qint64 drivingSchoolId() const { return Xml::id(m_element.node, "DrivingSchoolId"); }
    QString drivingSchool() const { return text("DrivingSchoolName"); }
    QString drivingSchoolUrl() const { return text("DrivingSchoolUrl"); }
    QString drivingSchoolInfoText() const { return text("WelcomeText"); }
    QString languages() const { return text("Languages"); }
    QStringList languageKeys() const { return languages().split(u';'); }
    bool hasLanguage(const QString &key) const { return languageKeys().contains(key); }
    bool isLearningStatusReset() const;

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
    bool hasBrindleCheck() const;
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

protected:
    bool has(const char *attribute) const { return bool(m_element.node.attribute(attribute)); }
    /// Empty when the attribute is absent.
    QString text(const char *attribute) const
    {
        return QString::fromUtf8(m_element.node.attribute(attribute).value());
    }
    double number(const char *attribute) const { return Xml::number(m_element.node, attribute, 0); }

    Xml::KeptElement m_element;

private:
    bool holdsOneOf(const QStringList &classes) const;

    bool m_loadStringTable = true;
};
