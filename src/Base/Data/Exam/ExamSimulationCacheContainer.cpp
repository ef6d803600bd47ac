#include "ExamSimulationCacheContainer.h"

#include "Edition.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "GetText.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "Log4Flex.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "Student.h"
#include "WhileHere.h"
#include "Xml.h"

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;

namespace {

/// Exams stay valid while the question material has changed by less than so many revisions.
constexpr double RevisionTolerance = 10;

} // namespace

void ExamSimulationCacheContainer::loadFromXML(const pugi::xml_node &element)
{
    const Student &student = SessionData::student();
    // Exams of another student or of outdated material must not pass for new ones.
    if (student.isDataLoaded() && length() == 0)
        m_identity = {student.accountId(), student.qmv(), student.qmvRevision(),
                      double(student.licenseClasses())};
    append(element);
    store();
}

void ExamSimulationCacheContainer::append(const pugi::xml_node &element)
{
    for (const pugi::xml_node child : Xml::Elements(element))
        m_exams.append(std::make_shared<ExamSimulationCompilation>(Enum::PRODUCT_TARNWICK, child));
}

void ExamSimulationCacheContainer::cleanup(bool clearLocalStore)
{
    m_exams.clear();
    m_identity = {};
    if (clearLocalStore) {
        m_localStore.clear();
        if (!m_localStore.flush())
            Log4Flex::error("The exams in advance could not be deleted");
        return;
    }
    const auto number = [this](const QString &key) { return m_localStore.value(key).toDouble(qQNaN()); };
    m_identity = {m_localStore.value(u"accountId"_s).toInteger(), number(u"qmv"_s), number(u"qmvRevision"_s),
                  number(u"licenseClasses"_s)};
    pugi::xml_document set;
    const QJsonValue stored = m_localStore.value(u"examSimulationSet"_s);
    if (stored.isString() && !Xml::parse(set, stored.toString().toUtf8()))
        Log4Flex::error("The exams in advance cannot be read");
    append(set.document_element());
}

void ExamSimulationCacheContainer::store()
{
    pugi::xml_document document;
    pugi::xml_node set = document.append_child("ExamSimulationSet");
    for (const Exam &exam : std::as_const(m_exams))
        exam->toXML(set, false);
    m_localStore.setValue(u"accountId"_s, m_identity.accountId);
    m_localStore.setValue(u"qmv"_s, m_identity.qmv);
    m_localStore.setValue(u"qmvRevision"_s, m_identity.qmvRevision);
    m_localStore.setValue(u"licenseClasses"_s, m_identity.licenseClasses);
    m_localStore.setValue(u"examSimulationSet"_s, Xml::toString(set));
    if (!m_localStore.flush())
        Log4Flex::error("The exams in advance are not kept after this run of the app");
}

bool ExamSimulationCacheContainer::isMeantForStudent() const
{
    const Student &student = SessionData::student();
    return m_identity.accountId == student.accountId() && m_identity.qmv == student.qmv() &&
           m_identity.licenseClasses == student.licenseClasses() &&
           std::abs(m_identity.qmvRevision - student.qmvRevision()) < RevisionTolerance;
}

/// Only then is a question missing that cannot be found.
bool ExamSimulationCacheContainer::isMaterialLoaded()
{
    return SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK).isLoaded() &&
           (!SessionData::edition().ownExamQuestions || SessionData::getMRExamQuestions().isLoaded());
}

int ExamSimulationCacheContainer::length()
{
    if (!m_exams.isEmpty() && !isMeantForStudent())
        cleanup(true);
    // What is not asked would count as not answered.
    if (isMaterialLoaded() && m_exams.removeIf([](const Exam &exam) { return exam->lacksQuestions(); }) > 0)
        store();
    return int(m_exams.size());
}

bool ExamSimulationCacheContainer::isPoolMissing()
{
    return SessionData::edition().ownExamQuestions && (!SessionData::getMRExamQuestions().isLoaded() ||
                                                       !SessionData::getMRExamQuestionTexts().isLoaded());
}

void ExamSimulationCacheContainer::startExamSimulation(ScreenOptions options)
{
    if (SessionData::edition().composesExams)
        IScreenServices::instance().showExamModelSelection();
    else
        beginExamSimulation(options);
}

void ExamSimulationCacheContainer::beginExamSimulation(ScreenOptions options, double examModelId)
{
    const bool isComposedHere = SessionData::edition().composesExams;
    if (!isComposedHere && (length() == 0 || isPoolMissing())) {
        loadExams(options);
        return;
    }
    const Exam exam =
        isComposedHere ? SessionData::examModelContainer().createExam(examModelId) : m_exams.last();
    if (!exam) {
        showError(getText(u"Error.CouldNotCreateExamSimulation"_s));
        return;
    }
    IStatusManager &manager = IStatusManager::instance();
    if (StatusData::instance().offlineMode() &&
        exam->questionCount() > manager.remainingOfflineQuestionCount()) {
        manager.handleNoOfflineQuestions([this, options] { startExamSimulation(options); },
                                         OfflineEnd::NotEnough);
        return;
    }
    if (m_exams.removeOne(exam))
        store();
    ExamSimulationContainer &run = SessionData::examSimulation();
    run.startExam(SessionData::practiceData().startExamData(int(run.practiceType()), exam), options);
}

void ExamSimulationCacheContainer::loadExams(ScreenOptions options)
{
    if (StatusData::instance().offlineMode()) {
        showError(getText(u"Error.NoMoreCachedExamSimulation"_s));
        return;
    }
    // Only their questions may be missing.
    const int count = std::max(1, int(SessionData::settings().studentExamSimulationCacheCount()) - length());
    const auto begin = whileHere([this, options] {
        // The student may have left the exam while the service was not there.
        if (qIsNaN(SessionData::examSimulation().practiceType()))
            return;
        if (length() == 0 || isPoolMissing())
            showError(getText(u"Error.CouldNotCreateExamSimulation"_s));
        else
            beginExamSimulation(options);
    });
    connect(IRequestManager::instance().loadExamSimulations(count), &IRequest::done, this, begin);
}

#include "moc_ExamSimulationCacheContainer.cpp"
