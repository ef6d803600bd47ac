#pragma once

#include <pugixml.hpp>

#include "LocalStore.h"
#include "SettingVariableContainer.h"
#include "UnsentChanges.h"

#include <functional>

/// Changed settings for a request to take along. Each request asks for them anew: what an earlier one took
/// and the service has not confirmed is among them again.
struct PendingSettings
{
    /// The "SettingList"; null when nothing is pending.
    QString text;
    /// To be called when the service has answered with success, before its answer is read. Without it the
    /// changes stay pending.
    std::function<void()> confirm;
};

/// The settings of the student and the driving school. What the app changes is kept on the device until the
/// service has confirmed it.
class SettingContainer : public SettingVariableContainer
{
    Q_OBJECT

public:
    using SettingVariableContainer::SettingVariableContainer;

    /// Reads a "SettingList": what it does not name has its default again, and changes that the service has
    /// not confirmed yet stay on top.
    void loadFromXML(const pugi::xml_node &settings);
    void cleanup();
    bool isLoaded() const { return m_isLoaded; }

    /// What the service has not confirmed yet.
    PendingSettings pendingSettings() const;

    // Settings that the app changes
    void setGeneralLanguage(const QString &value) { store(generalLanguage, value); }
    void setStudentAGBAccepted(bool value) { store(studentAGBAccepted, value); }
    void setStudentQuestionMaterialUpgradeAsked(const QString &value)
    {
        store(studentQuestionMaterialUpgradeAsked, value);
    }
    void setStudentNVQuestionMaterialUpgradeAsked(const QString &value)
    {
        store(studentNVQuestionMaterialUpgradeAsked, value);
    }
    void setShowExamMaturityInfo(bool value) { store(showExamMaturityInfo, value); }
    void setStudentIntroPlayed(bool value) { store(studentIntroPlayed, value); }
    void setStudentGuidedStarted(bool value) { store(studentGuidedStarted, value); }
    void setStudentBasicStarted(bool value) { store(studentBasicStarted, value); }
    void setStudentPraxisStarted(bool value) { store(studentPraxisStarted, value); }
    void setStudentFurtherTrainingStarted(bool value) { store(studentFurtherTrainingStarted, value); }
    void setStudentExtendedAdditionalTraining(bool value) { store(studentExtendedAdditionalTraining, value); }
    void setStudentForceVariantTraining(bool value) { store(studentForceVariantTraining, value); }
    void setStudentForceAnimationTraining(bool value) { store(studentForceAnimationTraining, value); }
    void setStudentForcedExamFailedShowMessage(const QString &value)
    {
        store(studentForcedExamFailedShowMessage, value);
    }
    void setStudentStatusGreenPopUpShown(bool value) { store(studentStatusGreenPopUpShown, value); }
    void setStudentIsFirstMarkedQuestion(bool value) { store(studentIsFirstMarkedQuestion, value); }
    void setStudentTooltipQuestionAudioApp(bool value) { store(studentTooltipQuestionAudioApp, value); }
    void setStudentIsArabicHintShown(bool value) { store(studentIsArabicHintShown, value); }
    void setStudentPracticalPackagesNotificationClosed(bool value)
    {
        store(studentPracticalPackagesNotificationClosed, value);
    }
    void setStudentPracticalModulesDescriptionClosed(bool value)
    {
        store(studentPracticalModulesDescriptionClosed, value);
    }
    void setStudentRoadlensStatusGreenOffered(bool value) { store(studentRoadlensStatusGreenOffered, value); }
    void setStudentRoadlensFinalStepOffered(bool value) { store(studentRoadlensFinalStepOffered, value); }
    void setStudentRoadlensStep4Offered(bool value) { store(studentRoadlensStep4Offered, value); }
    void setStudentRoadlensWithPraxisHintShown(bool value)
    {
        store(studentRoadlensWithPraxisHintShown, value);
    }
    void setDocumentsSelfInfoPointed(bool value) { store(documentsSelfInfoPointed, value); }
    void setTheoryLessonSelfInfoPointed(bool value) { store(theoryLessonSelfInfoPointed, value); }
    void setCalendarAlreadyVisited(bool value) { store(calendarAlreadyVisited, value); }
    void setLastCalendarView(const QString &value) { store(lastCalendarView, value); }
    void setTermTranslationLanguage(const QString &value) { store(termTranslationLanguage, value); }
    void setStudentSeenPracticalPackageGroups(const QString &value)
    {
        store(studentSeenPracticalPackageGroups, value);
    }
    void setEvalShowTopic1(bool value) { store(evalShowTopic1, value); }
    void setEvalTopic1Started(bool value) { store(evalTopic1Started, value); }
    void setEvalTopic1Finished(bool value) { store(evalTopic1Finished, value); }
    void setEvalShowTopic2(bool value) { store(evalShowTopic2, value); }
    void setEvalTopic2Started(bool value) { store(evalTopic2Started, value); }
    void setEvalTopic2Finished(bool value) { store(evalTopic2Finished, value); }
    void setEvalShowTopic3(bool value) { store(evalShowTopic3, value); }
    void setEvalTopic3Started(bool value) { store(evalTopic3Started, value); }
    void setEvalTopic3Finished(bool value) { store(evalTopic3Finished, value); }
    void setCurrentThemeV3(const QString &value) { store(currentThemeV3, value); }
    void setCurrentBackgroundV3(const QString &value) { store(currentBackgroundV3, value); }
    /// Announces its change, so that notifications can be linked with the account.
    void setStudentDataPrivacyAccepted(bool value);
    /// Both are sent: with one alone and another device's other one, no news might be left.
    void setStudentNewsFilter(bool lkw, bool bus);
    /// The first date stands.
    void setEvalTopic3UnlockDate(const QDateTime &value);

    /// The calendar in which the student last looked for lessons.
    void setLastUserSelectedCalendar(const QString &instructor, const QString &licenseClass);

    // By the current product
    QString urlImage() const;
    QString urlAudio() const;
    QString urlAudioForeignLanguage() const;
    QString urlAzureStreaming() const;

    bool generalReadOnlyMailBox() const;
    /// At most so many questions left is a reserve, more than so many a full stock.
    double generalOfflineReserveCount() const;
    double generalOfflineFullCount() const;
    double hopscotTotalProgress() const;
    bool studentTheoreticalTestPassed() const;
    double studentExamSimulationCacheCount() const;
    double studentVolume() const;
    void setStudentVolume(double value);
    bool evalEnabled() const { return m_evalEnabled || m_evalActive; }
    QString evalPoint1Type() const;
    QString evalPoint3Type() const;
    bool customizingEnablePracticalPackage() const;

    // Kept on this device only, for all accounts
    int localDefaultDynamicStreamIndex() const;
    void setLocalDefaultDynamicStreamIndex(int value);
    bool localUseNativeAndroidVideo() const;
    void setLocalUseNativeAndroidVideo(bool value);
    bool localUseStreamingQuestionVideo() const;
    void setLocalUseStreamingQuestionVideo(bool value);
    /// The question material that is stored for the account; null while there is none.
    QString localQMVIdentifier() const;
    void setLocalQMVIdentifier(const QString &value);
    QString localNVQMVIdentifier() const;
    void setLocalNVQMVIdentifier(const QString &value);
    /// A student has given the exam up here. The service may know only its beginning, and offer to go on.
    bool localIsExamCancelled(const QString &examSimulationId) const;
    void setLocalExamCancelled(const QString &examSimulationId, bool cancelled);
    /// Seconds of this part of an exam that belong to no question; 0 for all parts but the last one.
    int localExamPause(const QString &examPart) const;
    void setLocalExamPause(const QString &examPart, int seconds);
    /// What a student has written to a question, and not given as the answer yet.
    QString localDraft(const QString &question) const;
    void setLocalDraft(const QString &question, const QString &text);
    /// Of all questions whose names begin so.
    void forgetLocalDrafts(const QString &beginning);

    /// Until the log-off: neither stored nor sent.
    bool studentResetStatusGreenPopUpShown() const { return m_studentResetStatusGreenPopUpShown; }
    void setStudentResetStatusGreenPopUpShown(bool value) { m_studentResetStatusGreenPopUpShown = value; }

signals:
    void studentDataPrivacyAcceptedChanged();
    void studentNewsFilterLkwChanged();
    void studentNewsFilterBusChanged();

private:
    /// Gives a setting its new value and keeps it for the service; false when it has that value already.
    template <typename T>
    bool store(Key<T> &key, const std::type_identity_t<T> &value)
    {
        if (!assign(key, value))
            return false;
        saveUpdatedSetting(key.name(), toText(value));
        return true;
    }
    void saveUpdatedSetting(const QString &key, const QString &value);
    void confirm(const QString &account, const QList<UnsentChange> &changes);
    /// False when there is no such setting.
    bool apply(const pugi::xml_node &setting);
    static QString toText(bool value) { return value ? QStringLiteral("true") : QStringLiteral("false"); }
    static QString toText(double value);
    static QString toText(const QString &value) { return value; }
    static QString toText(const QDateTime &value);

    void storeLocally(const QString &key, const QJsonValue &value);

    LocalStore m_localStore{QStringLiteral("TW-settings")};
    /// The list that the service sent, with what it has confirmed since.
    pugi::xml_document m_settings;
    bool m_isLoaded = false;
    bool m_studentResetStatusGreenPopUpShown = false;
};
