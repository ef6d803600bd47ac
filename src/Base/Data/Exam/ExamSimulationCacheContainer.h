#pragma once

#include <QList>
#include <QObject>

#include <limits>
#include <memory>

#include <pugixml.hpp>

#include "LocalStore.h"
#include "StatusData.h"

class ExamSimulationCompilation;

/// Exams that the service has composed in advance, so that one can start at once and without the network.
class ExamSimulationCacheContainer : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    /// Adds the exams of an "OfflineExamSimulationList".
    void loadFromXML(const pugi::xml_node &element);
    /// Forgets the exams. Those kept on the device are deleted too, or read anew.
    void cleanup(bool clearLocalStore);

    /// The exams that fit the account and its question material. Others are dropped.
    int length();

    /// This edition's exams have questions of their own, and those are not there.
    static bool isPoolMissing();

    /// Starts a new exam of the kind that the exam run was initialised with. In the partner edition the
    /// student chooses a model first.
    void startExamSimulation(ScreenOptions options = {});
    /// In the partner edition the exam is composed from the model.
    void beginExamSimulation(ScreenOptions options = {},
                             double examModelId = std::numeric_limits<double>::quiet_NaN());

private:
    using Exam = std::shared_ptr<ExamSimulationCompilation>;

    void append(const pugi::xml_node &element);
    bool isMeantForStudent() const;
    static bool isMaterialLoaded();
    void loadExams(ScreenOptions options);
    void store();

    LocalStore m_localStore{QStringLiteral("TW-examCache")};
    QList<Exam> m_exams;
    /// The student for whom the exams were composed; 0 and NaN while that is not known.
    struct Identity
    {
        qint64 accountId = 0;
        double qmv = std::numeric_limits<double>::quiet_NaN();
        double qmvRevision = qmv;
        double licenseClasses = qmv;
    } m_identity;
};
