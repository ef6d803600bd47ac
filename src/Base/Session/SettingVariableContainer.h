#pragma once

#include "VariableContainerBase.h"

/// The settings that the service keeps for the student and the driving school, each with the value that holds
/// while the service does not send it. The keys are the service's own names.
class SettingVariableContainer : public VariableContainerBase
{
public:
    using VariableContainerBase::VariableContainerBase;

    // Addresses of the service and of its media
    Key<QString> uriProgram{this, "URI.ProgramV3"};
    Key<QString> uriTheme{this, "URI.Theme"};
    Key<QString> uriImageBlendedLearning{this, "URI.ImageBlendedLearning"};
    Key<QString> uriImage360Videos{this, "URI.Image360Videos"};
    Key<QString> urlEbook{this, "URL.Ebook"};
    Key<QString> urlBGQEbook{this, "URL.NVBGQEbook"};
    Key<QString> uriBlendedLearning{this, "URI.BlendedLearning"};
    Key<QString> uriBlendedLearningCertificate{this, "URI.BlendedLearningCertificate"};
    Key<QString> uriLRS{this, "URI.LRS"};
    Key<QString> uriShare{this, "URI.Share"};

    // The driving school and the product
    Key<QString> generalLanguage{this, "General.Language"};
    Count generalMaxQuality3G{this, "General.MaxQuality3G", 4};
    Count generalMaxQualityWIFI{this, "General.MaxQualityWIFI", 7};
    Count generalMaxQuality{this, "General.MaxQuality", 7};
    Key<bool> generalDeactivateSoundInPreTest{this, "General.DeactivateSoundInPreTest"};
    Count generalExamSimulationCount{this, "General.ExamSimulationCount", -1};
    Count generalMockExamCount{this, "General.MockExamCount", 10};
    Key<QString> generalExamSimulationPassword{this, "General.ExamSimulationPassword"};
    Key<bool> generalRestrictPracticalPackageGroups{this, "General.RestrictPracticalPackageGroups"};
    Count generalAutoSaveCount{this, "General.AutoSaveCount", 10};
    Count generalAutoSaveDelay{this, "General.AutoSaveDelay", 600000};
    Key<bool> generalOfflineModeEnabled{this, "General.OfflineModeEnabled", true};
    Count generalOfflineQuestionCount{this, "General.OfflineQuestionCount", 200};
    Count generalTheoryLessonSelectionDelayInHours{this, "General.TheoryLessonSelectionDelayInHours", 12};
    Key<bool> generalRequireStatusGreenForAdditionalTraining{
        this, "General.RequireStatusGreenForAdditionalTraining"};
    Key<bool> generalRequireFinalStepForAdditionalTraining{this,
                                                           "General.RequireFinalStepForAdditionalTraining"};
    Count generalMultiCorrectCount{this, "General.MultiCorrectCount", 2};
    Key<QString> generalNewsRequestURL{this, "General.NewsRequestURL",
                                       QStringLiteral("https://www.tarnwick.example/news/transport.rss")};
    Key<bool> isAcademy{this, "General.IsAcademy"};
    Key<bool> generalManagementStatusEnabled{this, "General.ManagementStatusEnabled"};
    Key<bool> generalHopscotEnabled{this, "General.HPSEnabled"};
    Key<bool> generalTidepassHopscotEnabled{this, "General.TidepassHPSEnabled"};
    Key<bool> isInteractiveBookEnabled{this, "General.InteractiveBookEnabled"};
    Count generalPraxisExamNotificationDelayInMinutes{this, "General.PraxisExamNotificationDelayInMinutes",
                                                      14400};
    Count documentsFirstReminderNotificationDelayInMinutes{
        this, "General.DocumentsFirstReminderNotificationDelayInMinutes", 20160};
    Count documentsSecondReminderNotificationDelayInMinutes{
        this, "General.DocumentsSecondReminderNotificationDelayInMinutes", 30240};
    Count documentsExamTaskRequestReminderNotificationDelayInMinutes{
        this, "General.DocumentsExamTaskRequestReminderNotificationDelayInMinutes", 20160};
    Count documentsExamTaskExpiryReminderNotificationDelayInMinutes{
        this, "General.DocumentsExamTaskExpiryReminderNotificationDelayInMinutes", 50400};
    Count examNotificationFirstReminderDelayInMinutes{
        this, "General.ExamNotificationFirstReminderDelayInMinutes", 10080};
    Count examNotificationSecondReminderDelayInMinutes{
        this, "General.ExamNotificationSecondReminderDelayInMinutes", 2880};
    Count bGQ_ExamSimulationCount{this, "NV.ExamSimulationCount", -1};

    // The student: start-up and trainers
    Key<bool> studentAGBAccepted{this, "Student.AGBAccepted"};
    Key<bool> studentDataPrivacyAccepted{this, "Student.DataPrivacyAccepted"};
    Key<QString> studentQuestionMaterialUpgradeAsked{this, "Student.QuestionMaterialUpgradeAsked"};
    Key<QString> studentNVQuestionMaterialUpgradeAsked{this, "Student.NVQuestionMaterialUpgradeAsked"};
    Key<bool> showExamMaturityInfo{this, "Student.ShowExamMaturityInfo"};
    Key<bool> studentIntroPlayed{this, "Student.IntroPlayed"};
    Key<bool> studentGuidedStarted{this, "Student.LearnPathStarted"};
    Key<bool> studentBasicStarted{this, "Student.BasicStarted"};
    Key<bool> studentPraxisStarted{this, "Student.PraxisStarted"};
    Key<bool> studentFurtherTrainingStarted{this, "Student.FurtherTrainingStarted"};
    Key<bool> studentTopicSheetEnabled{this, "Student.TopicSheetEnabled", true};
    Key<bool> studentVariantTrainerEnabled{this, "Student.VTEnabled", true};
    Key<bool> studentAnimationTrainerEnabled{this, "Student.ATEnabled", true};
    Key<bool> studentExtendedAdditionalTraining{this, "Student.ExtendedAdditionalTraining"};
    Key<bool> studentForceVariantTraining{this, "Student.ForceVariantTraining"};
    Key<bool> studentForceAnimationTraining{this, "Student.ForceAnimationTraining"};

    // The student: exams, learning state and forecast
    Count studentExamSimulationMaxWeight{this, "Student.ExamSimulationMaxWeight", 15, 1000};
    Count studentExamSimulationThreshold{this, "Student.ExamSimulationThreshold", qQNaN()};
    Key<bool> studentForceExam{this, "Student.ForceExam"};
    Count studentForcedExamCount{this, "Student.ForcedExamCount", 0};
    Key<bool> studentEnforceForcedExam{this, "Student.EnforceForcedExam"};
    Key<QString> studentForcedExamFailedShowMessage{this, "Student.ForcedExamFailed.ShowMessage"};
    Count studentFlashCardStatusPercent{this, "Student.FlashCardStatusPercent", 50};
    Count studentStatusGreen{this, "Student.StatusGreen", 97};
    Count studentStatusYellow{this, "Student.StatusYellow", 49};
    Key<bool> studentStatusGreenPopUpShown{this, "Student.StatusGreenPopUpShown"};
    Count studentForecastFinalStepMinAnsweredCount{this, "Student.ForecastFinalStepMinAnsweredCount", 100};
    Count studentForecastMinExamCount{this, "Student.ForecastMinExamCount", 10};
    Count studentForecastMaxExamToStatusGreenCount{this, "Student.ForecastMaxExamToStatusGreenCountV2", 3,
                                                   1000};

    // Hints and notices that are shown once
    Key<bool> studentIsFirstMarkedQuestion{this, "Student.IsFirstMarkedQuestion", true};
    Key<bool> studentTooltipQuestionAudioApp{this, "Student.Tooltip.QuestionAudioApp"};
    Key<bool> studentIsArabicHintShown{this, "Student.IsArabicHintShown"};
    Key<bool> studentPracticalPackagesNotificationClosed{this, "Student.PracticalPackagesNotificationClosed"};
    Key<bool> studentPracticalModulesDescriptionClosed{this, "Student.PracticalModulesDescriptionClosed"};
    Key<bool> studentRoadlensStatusGreenOffered{this, "Student.RoadlensStatusGreenOffered"};
    Key<bool> studentRoadlensFinalStepOffered{this, "Student.RoadlensFinalStepOffered"};
    Key<bool> studentRoadlensStep4Offered{this, "Student.RoadlensStep4Offered"};
    Key<bool> studentRoadlensWithPraxisHintShown{this, "Student.RoadlensWithPraxisHintShown"};
    Key<bool> documentsSelfInfoPointed{this, "Student.DocumentsSelfInfoPointed", true};
    Key<bool> theoryLessonSelfInfoPointed{this, "Student.TheoryLessonSelfInfoPointed", true};
    Key<bool> calendarAlreadyVisited{this, "Student.CalendarAlreadyVisited"};

    // The student: choices and device
    Key<QString> lastCalendarView{this, "Student.LastCalendarView", QStringLiteral("week")};
    /// The instructor's name, ";" and the licence class.
    Key<QString> lastUserSelectedCalendar{this, "Student.LastUserSelectedCalendar"};
    Count priorPossessionYearsInPastSelectable{this, "Student.PriorPossessionYearsInPastSelectable", 50};
    Key<QString> termTranslationLanguage{this, "Student.TermTranslationLanguage"};
    Key<bool> studentNewsFilterLkw{this, "Student.NewsFilterLkw", true};
    Key<bool> studentNewsFilterBus{this, "Student.NewsFilterBus", true};
    Key<bool> studentShowRateBox{this, "Student.ShowRateBox"};
    Key<QString> studentAllowedPracticalPackageGroups{this, "Student.AllowedPracticalPackageGroups"};
    Key<QString> studentSeenPracticalPackageGroups{this, "Student.SeenPracticalPackageGroups"};

    // Evaluation questionnaires
    Key<QString> evalPoint2Type{this, "Eval.Point2Type", QStringLiteral("Short")};
    Key<bool> evalShowTopic1{this, "Eval.ShowTopic1"};
    Key<bool> evalTopic1Started{this, "Eval.Topic1Started"};
    Key<bool> evalTopic1Finished{this, "Eval.Topic1Finished"};
    Key<bool> evalShowTopic2{this, "Eval.ShowTopic2"};
    Key<bool> evalTopic2Started{this, "Eval.Topic2Started"};
    Key<bool> evalTopic2Finished{this, "Eval.Topic2Finished"};
    Key<bool> evalShowTopic3{this, "Eval.ShowTopic3"};
    Key<bool> evalTopic3Started{this, "Eval.Topic3Started"};
    Key<bool> evalTopic3Finished{this, "Eval.Topic3Finished"};
    Count evalTopic3ReminderDelayInMinutes{this, "Eval.Topic3ReminderDelayInMinutes", 43200};
    Key<QDateTime> evalTopic3UnlockDate{this, "Eval.Topic3UnlockDate"};
    Key<bool> evalAwardActive{this, "Eval.AwardActive", true};

    // Theme, background and what the school shows
    Key<QString> drivingSchoolThemeV3{this, "Theme.V3.DrivingSchoolTheme"};
    Key<bool> themeSelectionLockedV3{this, "Theme.V3.ThemeSelectionLocked"};
    Key<QString> currentThemeV3{this, "Theme.V3.CurrentTheme"};
    Key<QString> drivingSchoolBackgroundV3{this, "Theme.V3.DrivingSchoolBackground"};
    Key<bool> backgroundSelectionLockedV3{this, "Theme.V3.BackgroundSelectionLocked"};
    Key<QString> currentBackgroundV3{this, "Theme.V3.CurrentBackground", QStringLiteral("bg001")};
    Key<QString> customizingGroupLogo{this, "Customizing.GroupLogo"};
    Key<bool> customizingSummitEbook{this, "Customizing.SummitEbook"};
    Key<bool> customizingAscentEbook{this, "Customizing.AscentEbook"};
    Key<bool> customizingTidepassEbook{this, "Customizing.TidepassEbook"};
    Key<bool> customizingSwiftscanEbook{this, "Customizing.SwiftscanEbook"};
    Key<bool> customizingbGQEbook{this, "Customizing.bGQEbook"};
    Key<bool> showCalendar{this, "Customizing.ShowCalendar", true};
    Key<bool> showTheoryLesson{this, "Customizing.ShowTheoryLesson", true};
    Key<bool> showDocuments{this, "Customizing.ShowDocuments", true};
    Key<bool> selfCaptureTheoryLessonActive{this, "Customizing.SelfCaptureTheoryLessonActive"};
    Key<bool> selfCaptureDocumentsActive{this, "Customizing.SelfCaptureDocumentsActive"};
    Key<bool> isCloudCustomer{this, "Cloud.IsCloudCustomer"};
    Key<QString> vimeoSummitRlCalendarIntroId{this, "vimeoSummitRlCalendarIntroId",
                                              QStringLiteral("510000001")};
    Key<QString> vimeoSummitCalendarIntroId{this, "vimeoSummitCalendarIntroId", QStringLiteral("510000002")};
    Key<QString> vimeoSummitRlIntroId{this, "vimeoSummitRlIntroId", QStringLiteral("510000003")};
    Key<QString> vimeoSummitIntroId{this, "vimeoSummitIntroId", QStringLiteral("510000004")};

    // Accepted from the service, not yet read by a screen
    Count generalMinQuestionForCleverTraining{this, "General.MinQuestionForCleverTraining", 20};
    Count generalMaxQuestionForCleverTraining{this, "General.MaxQuestionForCleverTraining", 100};
    Key<bool> studentCleverTrainingStarted{this, "Student.CleverTrainingStarted"};
    Key<QString> studentVideoQuality{this, "Student.VideoQuality", QStringLiteral("high")};
    Count studentPerceptionQuestionDisplayDuration{this, "Student.PerceptionQuestion.DisplayDuration", 3000};
    Key<bool> studentResumeLearningProgress{this, "Student.ResumeLearningProgress", true};
    Key<bool> praxisHintAlreadyShowed{this, "Student.PraxisHintAlreadyShowed"};
    Key<bool> lastPraxisNotificationShowed{this, "Student.LastPraxisNotificationShowed"};
    Key<QString> lastPraxisAppointmentNotification{this, "Student.LastPraxisAppointmentNotification",
                                                   QStringLiteral("01.02.1900 00:00")};
    Key<bool> showDrivingSchoolName{this, "Customizing.ShowDrivingSchoolName"};
    Key<bool> showDrivingSchoolWelcomeText{this, "Customizing.ShowDrivingSchoolWelcomeText"};
    Key<QString> adjustGuidedLearnPath{this, "Admin.AccountData.AdjustGuidedLearnPath",
                                       QStringLiteral("student")};
    Key<bool> automaticRoadlens{this, "Admin.AutomaticRoadlens"};
    Key<QString> automaticRoadlensClasses{this, "Admin.AutomaticRoadlens.Classes"};
    Key<bool> blendedLearningNotificationClosed{this, "BlendedLearning.NotificationClosed"};

protected:
    // Read through the accessors of the container that combine them with other values
    Key<QString> m_urlImage{this, "URL.Image"};
    Key<QString> m_urlNVImage{this, "URL.NVImage"};
    Key<QString> m_urlAudio{this, "URL.Audio"};
    Key<QString> m_urlAudioForeignLanguage{this, "URL.AudioForeignLanguage"};
    Key<QString> m_urlNVBGQAudio{this, "URL.NVBGQAudio"};
    Key<QString> m_urlNVBGQAudioForeignLanguage{this, "URL.NVBGQAudioForeignLanguage"};
    Key<QString> m_urlAzureStreaming{this, "URL.AzureStreaming"};
    Key<QString> m_urlNVAzureStreaming{this, "URL.NVAzureStreaming"};
    Key<bool> m_generalReadOnlyMailBox{this, "General.ReadOnlyMailBox"};
    Key<bool> m_studentTheoreticalTestPassed{this, "Student.TheoreticalTestPassed"};
    Key<bool> m_studentIgnoreTheoreticalTestPassed{this, "Student.IgnoreTheoreticalTestPassed"};
    Count m_studentExamSimulationCacheCount{this, "Student.ExamSimulationCacheCount", 10};
    Key<QString> m_studentHopscotTotalProgress{this, "Student.HopscotTotalProgress", QStringLiteral("0")};
    Count m_studentVolume{this, "Student.Volume", 100};
    Count m_studentUseNativeAndroidVideoFromAPILevel{this, "Student.UseNativeAndroidVideoFromAPILevel", 21};
    Key<bool> m_evalEnabled{this, "Eval.Enabled"};
    Key<bool> m_evalActive{this, "Eval.Active"};
    Key<QString> m_evalPoint1Type{this, "Eval.Point1Type", QStringLiteral("Short")};
    Key<QString> m_evalPoint3Type{this, "Eval.Point3Type", QStringLiteral("Short")};
    Key<QString> m_customizingPracticalPackageProducts{this, "Customizing.PracticalPackageProducts"};
};
