#pragma once

#include <QString>

class Account;
class ApplicationFeatureContainer;
class BGQExamSimulationContainer;
class BGQExamSimulationStatistic;
class BlendedLearningContainer;
class ConfigContainer;
class DocumentStatusContainer;
class DrillmarkStatusContainer;
class EbookLearningContainer;
class ExamModelContainer;
class ExamSimulationCacheContainer;
class ExamSimulationContainer;
class ExamSimulationStatistic;
class ExtensionDataContainer;
class FlashCard;
class GuidedLearnPath;
class InfoPageContainer;
class Interactive360VideosContainer;
class LearningAidContainer;
class LessonStatusContainer;
class ManagementStatusContainer;
class MediaCacheContainer;
class PerceptionQuestionContainer;
class PracticalModuleSummaryContainer;
class PracticalPackageContainer;
class PracticalPackageOverviewContainer;
class MessageContainer;
class PracticeByKnowledgeContainer;
class PracticeDataContainer;
class PracticeQuestionContainer;
class QuestionCacheContainer;
class QuestionTextContainer;
class RegistrationDataContainer;
class RoadlensStatusContainer;
class SettingContainer;
class SmartQuestionHelpContainer;
class StringTableContainer;
class Student;
class StudentScheduleContainer;
class TermTranslationContainer;
class TheoryLessonContainer;
class TimeTableContainer;
class TopicTreeContainer;
struct Edition;

/// The one holder of the session's containers. They are made together at the first use and live as long as
/// the process: a log-off empties them.
class SessionData
{
public:
    SessionData() = delete;

    static ConfigContainer &config();
    static const Edition &edition();
    static StringTableContainer &stringTable();
    static Student &student();
    /// The student, for those who need no more than the account.
    static Account &account();
    static ApplicationFeatureContainer &applicationFeatures();
    static SettingContainer &settings();

    // The two products of the professional drivers have their own; every other product has the main ones.
    static QuestionCacheContainer &getQuestionsByProductId(int productId);
    static QuestionTextContainer &getQuestionTextsByProductId(int productId);
    static FlashCard &getFlashCardByProductId(int productId);
    static TopicTreeContainer &getTopicTreeByProductId(int productId);
    /// The professional drivers' products share one.
    static MediaCacheContainer &getMediaCacheByProductId(int productId);

    /// The exam questions that this edition keeps apart, and their texts.
    static QuestionCacheContainer &getMRExamQuestions();
    static QuestionTextContainer &getMRExamQuestionTexts();

    static TopicTreeContainer &questionnaire();
    static TopicTreeContainer &topicTree2();
    static PracticeByKnowledgeContainer &practiceByKnowledge();
    static TermTranslationContainer &nvTermTranslation();

    static PracticeDataContainer &practiceData();
    /// The running practice.
    static PracticeQuestionContainer &practiceQuestions();
    /// The running exam.
    static ExamSimulationContainer &examSimulation();
    /// Exams that wait on the device for their start.
    static ExamSimulationCacheContainer &examSimulationCache();
    static ExamSimulationStatistic &examSimulationStatistic();
    static ExamModelContainer &examModelContainer();
    /// The rules for exams of the professional drivers.
    static BGQExamSimulationContainer &bGQ_ExamSimulation();
    static BGQExamSimulationStatistic &bGQ_ExamSimulationStatistic();
    static GuidedLearnPath &guidedLearnPath();
    static TheoryLessonContainer &theoryLessons();
    /// The audio book or what belongs to the practical modules.
    static ExtensionDataContainer &extensionData();
    /// The learning videos.
    static LearningAidContainer &learningAids();
    /// The picture help that was loaded last.
    static SmartQuestionHelpContainer &smartQuestionHelp();
    static PracticalModuleSummaryContainer &practicalModuleSummary();
    static PracticalPackageOverviewContainer &practicalPackageOverview();
    /// The open one.
    static PracticalPackageContainer &practicalPackage();
    static PerceptionQuestionContainer &perceptionQuestions();
    static Interactive360VideosContainer &interactive360Videos();
    static RoadlensStatusContainer &roadlensStatus();
    static InfoPageContainer &infoPages();
    static BlendedLearningContainer &blendedLearning();
    /// What the service tells while a new account is being created.
    static RegistrationDataContainer &registrationData();
    /// The chapters of this edition's e-book.
    static EbookLearningContainer &eBookLearning();

    // What the driving school knows of the student
    static ManagementStatusContainer &managementStatus();
    static LessonStatusContainer &lessonStatus();
    static DocumentStatusContainer &documentStatus();
    static DrillmarkStatusContainer &drillmarkStatus();
    static MessageContainer &messages();
    /// The student's own calendar, and that of the instructor with whom the student looks for lessons.
    static StudentScheduleContainer &studentScheduleData();
    static TimeTableContainer &timeTableData();

    /// The time stamp of the service's last response; every request sends it back.
    static QString dataFileTimestamp();
    static void setDataFileTimestamp(const QString &timestamp);

    /// The account and the question material of each of its products are there.
    static bool isLoaded();

    /// Empties all but configuration and questionnaires; with the flag, also what is kept on the device.
    static void reset(bool clearLocalCaches);

    /// Connects the containers with what they follow. Once, when the app starts.
    static void registerEventListener();

private:
    /// Drops what belongs to the screens that the student has left.
    static void cleanUpAfter(const QString &newState);

    /// Brings the books of the current product and language on the screen.
    static void selectBooks();

    struct Containers;
    static Containers &containers();
};
