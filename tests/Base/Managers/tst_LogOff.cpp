/*
 * Checks that nothing of one student is left in the session for the next one after a log-off. A
 * table pairs elements from the service with probes that turn the session's state into text. The
 * test reads the probes three times: with just the next student loaded, after the elements have
 * been parsed, and after the log-off with the next student loaded again. The second reading must
 * differ from the first, or the entry proves nothing, and the third must equal the first. Last,
 * the handler names that no entry used must match a fixed list, so a new handler needs a decision.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "BGQExamSimulationContainer.h"
#include "BGQExamSimulationStatistic.h"
#include "BlendedLearningContainer.h"
#include "DocumentStatusContainer.h"
#include "DrillmarkStatusContainer.h"
#include "EbookLearningContainer.h"
#include "EbookManager.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "ExtensionDataContainer.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "InfoPageContainer.h"
#include "Interactive360VideosContainer.h"
#include "LearningAidContainer.h"
#include "LessonStatusContainer.h"
#include "LocalStore.h"
#include "ManagementStatusContainer.h"
#include "MediaCacheContainer.h"
#include "MessageContainer.h"
#include "PerceptionQuestionContainer.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticalPackageContainer.h"
#include "PracticalPackageOverviewContainer.h"
#include "PracticeByKnowledgeContainer.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "RegistrationDataContainer.h"
#include "ResponseHandlers.h"
#include "RoadlensStatusContainer.h"
#include "SchoolSession.h"
#include "SettingContainer.h"
#include "SmartQuestionHelpContainer.h"
#include "StudentScheduleContainer.h"
#include "TermTranslationContainer.h"
#include "TestEdition.h"
#include "TestMediaCache.h"
#include "TheoryLessonContainer.h"
#include "TimeTableContainer.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;

namespace {

/// As a text, in which a number that is none equals another.
template <typename... Values>
QString told(const Values &...values)
{
    // QDebug puts spaces between the values and quotes around strings, so 3 and true become the
    // text 3 true, and an empty string still shows as a pair of quotes. Probes of quite different
    // types can thus be compared as plain strings.
    QString text;
    (QDebug(&text) << ... << values);
    return text;
}

// Both the student who leaves and the one who comes next carry these attributes, so a difference
// between the readings cannot come from other classes or languages in their elements.
const QByteArray Classes = "LicenseClasses='4' NVLicenseClasses='1' Languages='EN'";

/// Something that a student has, and what the session tells of it.
struct Belonging
{
    /// The service's element; none for what the app makes itself.
    QByteArray element;
    // Runs once for each reading, so it must ask the session anew on each call and not keep a
    // value from when the table was built. Within the lambdas below, told means the free function
    // above, not this member.
    std::function<QString()> told;
};

/// What there is for each of the products.
QList<Belonging> learningState(const QByteArray &prefix, int product)
{
    // Capturing by reference is enough here, since it is called only while the list is being built
    // and the entry stores the finished text. With the prefix bGQ_, the name Topics gives an
    // element that opens and closes as bGQ_Topics.
    const auto element = [&](const QByteArray &name, const QByteArray &content) {
        return "<" + prefix + name + " LanguageKey='EN'>" + content + "</" + prefix + name + ">";
    };
    // The probes run after this function has returned, so product is held by value, and they copy
    // this lambda in turn through [=]. The return type is written out because a deduced one would
    // drop the reference and copy the container.
    const auto tree = [product]() -> TopicTreeContainer & {
        return SessionData::getTopicTreeByProductId(product);
    };
    // Question 5 and topic 3 recur in these elements, so the texts, the flash card and the topic
    // tree speak of the same items. Prefix and product must belong together, or the probes would
    // look into containers that the elements never reached.
    return {
        {element("QuestionList", "<Question QuestionId='5' Type='1'/>"),
         [=] { return told(SessionData::getQuestionsByProductId(product).questionList().size()); }},
        {element("QuestionTextList", "<Question QuestionId='5' VariantId='0' QuestionText='Why?'/>"),
         [=] { return SessionData::getQuestionTextsByProductId(product).getText(5, 0, "QuestionText"); }},
        {element("FlashCardQuestionList", "<Question QuestionId='5' Correct='2'/>"),
         [=] { return told(SessionData::getFlashCardByProductId(product).questions().size()); }},
        {element("Topics", "<Topic TopicId='3'><Question QuestionId='5' IsAnswered='True'/></Topic>"),
         [=] { return told(tree().topicTree().size(), bool(tree().getTopic(3))); }},
        {element("TopicTexts", "<Topic TopicId='3' Name='Signs'/>"), [=] { return tree().getTopicText(3); }},
    };
}

// An entry works only if its element changes what its probe reads. Where a probe counts, the
// element therefore brings at least one item; where the element is bare, as with
// NV_MediaItemCacheList, the probe asks for the loaded flag instead.
QList<Belonging> everything()
{
    using Session = SessionData;
    // These return pointers because a lambda's deduced return type drops references and would copy
    // the container. They capture nothing, so the probes can hold them by value and still ask the
    // session again at each call.
    const auto management = [] { return &Session::managementStatus(); };
    const auto lessons = [] { return &Session::lessonStatus(); };
    const auto documents = [] { return &Session::documentStatus(); };
    const auto schedule = [] { return &Session::studentScheduleData(); };
    const auto timeTable = [] { return &Session::timeTableData(); };
    const auto perception = [] { return &Session::perceptionQuestions(); };
    const QList<Belonging> others{
        {"<StudentData AccountId='7' Firstname='Anna' " + Classes + "><PracticeTimeSummary>" +
             "<Day Date='02.03.2026' Time='40'/></PracticeTimeSummary></StudentData>",
         [] {
             // AccountId is 8, then 7, then 8 again at the three readings. The next student's
             // element has neither a Firstname nor a practice day, so no new value covers up the
             // old ones: they must have been cleared to read as before.
             return told(Session::student().accountId(), Session::student().firstname(),
                         Session::student().practiceTime().lastDay());
         }},
        {"<SettingList><Setting Key='Student.IntroPlayed' Value='true'/></SettingList>",
         [] { return told(Session::settings().isLoaded(), Session::settings().studentIntroPlayed()); }},
        {"<ApplicationFeatureList><Feature Key='BlendedLearning' Value='A;B'/></ApplicationFeatureList>",
         [] {
             // The loaded flag is read together with the content. A container that empties its
             // list but still claims to be loaded differs from the first reading just as much as
             // one that keeps its data.
             return told(Session::applicationFeatures().isLoaded(),
                         Session::applicationFeatures().blendedlearningLicenseKeys());
         }},
        {"<Topics2><Topic TopicId='3'/></Topics2>",
         [] { return told(Session::topicTree2().topicTree().size()); }},
        {"<TopicTexts2 LanguageKey='EN'><Topic TopicId='3' Name='Signs'/></TopicTexts2>",
         [] { return Session::topicTree2().getTopicText(3); }},
        {"<OfflinePracticeByKnowledgeStatus><Status LicenseClassesKey='G'/><Status LicenseClassesKey='B'/>"
         "</OfflinePracticeByKnowledgeStatus>",
         [] {
             // The basic status is asked for apart from the list, so one that is still handed out
             // after the list was emptied shows up too.
             return told(Session::practiceByKnowledge().knowledgeStatusList().size(),
                         bool(Session::practiceByKnowledge().basicKnowledgeStatus()));
         }},
        {"<ExamQuestionList><Question QuestionId='5' Type='1'/></ExamQuestionList>",
         [] { return told(Session::getMRExamQuestions().questionList().size()); }},
        {"<ExamQuestionTextList LanguageKey='EN'><Question QuestionId='5' VariantId='0' QuestionText='Why?'/>"
         "</ExamQuestionTextList>",
         [] { return Session::getMRExamQuestionTexts().getText(5, 0, "QuestionText"); }},
        {"<Questions ProductId='40' Timestamp='1735000000000' PracticeType='4'>"
         "<Exam ExamId='a'/></Questions>",
         [] { return told(bool(Session::practiceData().examData())); }},
        {"<OfflineExamSimulationList><Exam ExamSimulationId='a'><C LicenseClass='4'><Q QuestionId='5'/></C>"
         "</Exam></OfflineExamSimulationList>",
         [] { return LocalStore(u"TW-examCache"_s).value(u"examSimulationSet"_s).toString(); }},
        {"<ExamSimulationStatistic><Exam ErrorPoints='3'/></ExamSimulationStatistic>",
         [] { return told(Session::examSimulationStatistic().countExam()); }},
        {"<ForcedExamSimulationStatistic><Exam Flags='2'/></ForcedExamSimulationStatistic>",
         [] { return told(Session::examSimulationStatistic().countForcedExam()); }},
        {"<BGQExamSimulationStatistic><Exam/></BGQExamSimulationStatistic>",
         [] { return told(Session::bGQ_ExamSimulationStatistic().resultList().size()); }},
        {"<bGQ_ExamSimulationConstraints><Rule LicenseClassId='1' LicenseClasses='1'/>"
         "</bGQ_ExamSimulationConstraints>",
         [] { return told(Session::bGQ_ExamSimulation().getValidExamCreationConstraints().size()); }},
        {"<OfflineLearnPath CurrentStepIndex='1'><Step LearnPathStepId='1'/><Step LearnPathStepId='2'/>"
         "</OfflineLearnPath>",
         [] { return told(Session::guidedLearnPath().steps().size(), Session::guidedLearnPath().stepId()); }},
        {"<TheoryLessons LanguageKey='EN' LastSelection='01.03.2026 10:00'><Lesson TheoryLessonId='1'/>"
         "</TheoryLessons>",
         [] {
             return told(Session::theoryLessons().lessons().size(), Session::theoryLessons().isExpired());
         }},
        {"<MessageData><Recipients><R Id='1' Name='Berg'/></Recipients><Inbox><M Id='2'/></Inbox>"
         "<Outbox><M Id='3'/></Outbox></MessageData>",
         [] {
             // Recipients, inbox and sent messages are counted one by one, since a single list
             // left full would already show the next student something. The reference is fetched
             // within the probe and does not live on to the next reading.
             const MessageContainer &messages = Session::messages();
             return told(messages.isLoaded(), messages.recipients().size(), messages.inboxMessages().size(),
                         messages.sentMessages().size());
         }},
        {"<InfoPage LanguageKey='EN' InfoPageId='1' Key='AGB'/>",
         [] { return told(bool(Session::infoPages().getDataByKey(u"AGB"_s))); }},
        {"<HelpTree Type='Video'><Item Label='Parking'/></HelpTree>",
         [] { return told(Session::learningAids().type(), bool(Session::learningAids().helpTree())); }},
        {"<SmartQuestionHelp DefaultPicture='a.jpg'/>",
         [] { return Session::smartQuestionHelp().defaultPicture(); }},
        {"<SmartQuestionHelpText Text='Rub here'/>",
         [] { return Session::smartQuestionHelp().getText(u"Text"_s); }},
        {"<ExtensionData Key='AudioBook' Data='&lt;Book/&gt;'/>",
         [] { return Session::extensionData().key(); }},
        {"<PracticalModuleSummary><Module Key='a' CorrectCount='2' TotalCount='3'/></PracticalModuleSummary>",
         [] { return told(Session::practicalModuleSummary().found(u"a"_s).totalCount); }},
        {"<PerceptionQuestionList><Question PerceptionQuestionId='5'/></PerceptionQuestionList>",
         [=] { return told(perception()->mainQuestions().size(), bool(perception()->getQuestionById(5))); }},
        {"<PerceptionQuestionTextList LanguageKey='EN'><Question PerceptionQuestionId='5' Question='Who?'/>"
         "</PerceptionQuestionTextList>",
         [=] { return told(perception()->getText(5).has_value()); }},
        {"<PracticalPackageOverview><PracticalPackageGroup PracticalPackageGroupId='1'/>"
         "</PracticalPackageOverview>",
         [] { return told(Session::practicalPackageOverview().groups().size()); }},
        {"<PracticalPackage PracticalPackageId='7'><PracticalPackageText LanguageKey='EN' Text='Bends'/>"
         "</PracticalPackage>",
         [] { return told(Session::practicalPackage().id(), Session::practicalPackage().text()); }},
        {"<Interactive360Videos><VideoList><Video/></VideoList></Interactive360Videos>",
         [] { return told(Session::interactive360Videos().videoCollection().size()); }},
        {"<MediaItemCacheList><Group type='questionImage' quality='any'><Item mediaItemLanguageId='3' "
         "licenseClasses='4'/></Group></MediaItemCacheList>",
         [] { return told(Session::getMediaCacheByProductId(Enum::PRODUCT_TARNWICK).isLoaded()); }},
        {"<NV_MediaItemCacheList/>",
         [] { return told(Session::getMediaCacheByProductId(Enum::PRODUCT_BGQ).isLoaded()); }},
        {"<NV_TermTranslations><Term TermTranslationId='1' QuestionIds='5'/></NV_TermTranslations>",
         [] {
             // The term is looked up by its own id and by question 5, so a link from the question
             // that outlived the term would be noticed.
             return told(bool(Session::nvTermTranslation().getTermTranslation(1)),
                         Session::nvTermTranslation().getTermTranslationsByQuestionId(5).size());
         }},
        {"<ExamModelList><Model ExamModelId='1'/></ExamModelList>",
         [] { return told(Session::examModelContainer().examModels().size()); }},
        {"<BookList LanguageKey='EN'><Book Key='B'/></BookList>",
         [] { return told(EbookManager::instance().hasBook(Enum::PRODUCT_SANDREEF, u"EN"_s, u"B"_s)); }},
        {"<BGQBookList LanguageKey='EN'><Book Key='B'/></BGQBookList>",
         [] { return told(EbookManager::instance().hasBook(Enum::PRODUCT_BGQ, u"EN"_s, u"B"_s)); }},
        {"<RoadlensStatus><student><exams><exam name='1'/></exams></student></RoadlensStatus>",
         [] { return told(Session::roadlensStatus().exams().count()); }},
        {"<DrillmarkStatus><student><region><region name='A' videosTotal='3' videosSeen='1'/></region>"
         "<examProgressPercentage>40</examProgressPercentage></student></DrillmarkStatus>",
         [] {
             return told(Session::drillmarkStatus().drillmarkProgress(),
                         Session::drillmarkStatus().examsPercentage());
         }},
        {"<BlendedLearning><CourseList><Course Key='a'/></CourseList><CourseList LanguageKey='EN'>"
         "<Course Key='b'/></CourseList><VideoList><Video Key='v'/></VideoList></BlendedLearning>",
         [] {
             // The last value belongs to another container, eBookLearning(). Reading it here means
             // that whatever this element sets there has to be gone as well.
             return told(Session::blendedLearning().isLoaded(),
                         Session::blendedLearning().getVideo(u"v"_s).has_value(),
                         Session::eBookLearning().isLoaded());
         }},
        {"<ManagementStatus Result='Success' CalendarAvailable='True' Balance='80' "
         "NeedsPriorPossession='False'><Classes><Class Id='1' Name='B'/></Classes></ManagementStatus>",
         [=] {
             // The five values are compared as one text. A single one that changes is enough for
             // the entry to count as arrived, but after the log-off all five have to be back at
             // their first values.
             return told(management()->requestSuccess(), management()->calendarAvailable(),
                         management()->balance(), management()->needsPriorPossession(),
                         management()->licenseClassStringList());
         }},
        {"<LessonStatus Result='Success' TheoryExamDate='01.05.2026 08:00' LastTallySync='01.03.2026 08:00'>"
         "<Topics><Class Class='G'/></Topics><TheoreticalLessons><Lesson/></TheoreticalLessons>"
         "<PraxisClasses><Class Class='B'/></PraxisClasses></LessonStatus>",
         [=] {
             return told(lessons()->requestSuccess(), lessons()->theoryExamDate(), lessons()->lastTallySync(),
                         lessons()->topicClassList().size(), lessons()->theoreticalLessonList().size(),
                         lessons()->classPraxisInfoList().size());
         }},
        {"<DocumentStatus Result='Success' ExamTaskRequestDate='01.03.2026 08:00' ExamTaskRequested='True' "
         "BF17='True'><Documents><Document Type='Passport'/></Documents></DocumentStatus>",
         [=] {
             return told(documents()->requestSuccess(), documents()->examTaskRequestDate(),
                         documents()->examTaskRequested(), documents()->isBF17(),
                         documents()->documentCount());
         }},
        {"<StudentSchedule Result='Success' NewLessonsAllowed='True' MaxDaysUpfront='30' MaxLessons='3'>"
         "<Appointments><A Id='1' Date='25.03.2026 10:00' DurationMinutes='45' Type='LE'/></Appointments>"
         "</StudentSchedule>",
         [=] {
             return told(schedule()->requestSuccess(), schedule()->newLessonsAllowed(),
                         schedule()->maxLessons(), schedule()->maxUpfrontDate(),
                         schedule()->monthCalendarStart(), schedule()->daylist().size());
         }},
        {"<TimeTable Result='Success' InstructorId='1'><MeetingPoints><P Id='1'/></MeetingPoints><Vehicles>"
         "<V Id='1'/></Vehicles><TimeTableDays><D Date='25.03.2026 00:00'/></TimeTableDays></TimeTable>",
         [=] {
             // The slots come in an element of their own and have the next entry, although both
             // probes read the same timeTableData(). Each of the two elements thus has to prove
             // that it arrives.
             return told(timeTable()->instructorId(), timeTable()->meetingPoints().size(),
                         timeTable()->vehicles().size(), timeTable()->timeTableDays().size());
         }},
        {"<TimeTableSlots Result='Success'><S Date='25.03.2026 11:00' Durations='45'/></TimeTableSlots>",
         [=] { return told(timeTable()->timeTableSlotList().size()); }},
        {{}, [] { return told(Session::registrationData().licenseClasses()); }},
        {{}, [] { return Session::dataFileTimestamp(); }},
        {{}, [] { return told(Session::practiceQuestions().practiceType()); }},
        {{}, [] { return told(Session::examSimulation().practiceType()); }},
    };
    // The empty prefix gives plain names such as QuestionList; the two others give
    // bGQ_QuestionList and BKF_QuestionList.
    return others + learningState({}, Enum::PRODUCT_TARNWICK) + learningState("bGQ_", Enum::PRODUCT_BGQ) +
           learningState("BKF_", Enum::PRODUCT_BKF);
}

} // namespace

class tst_LogOff : public QObject
{
    Q_OBJECT

private slots:
    void theNextStudentFindsNothing()
    {
        // Declared before the session and so destroyed after it, because
        // MediaCacheContainer::initialize() is given a pointer to it.
        TestMediaCache media;
        const SchoolSession session;
        setEdition(u"ZUKT"_s);
        MediaCacheContainer::initialize(&media);
        // Built once and shared by the three readings, so that index i means the same entry in
        // belongings, before, owned and after.
        const QList<Belonging> belongings = everything();
        const auto tellAll = [&belongings] {
            QStringList all;
            for (const Belonging &belonging : belongings)
                all += belonging.told();
            return all;
        };
        // Loaded twice from the same object: the first and the third reading are comparable only
        // if the same student has been loaded before both.
        const TestXml nextStudent("<StudentData AccountId='8' " + Classes + "/>");
        SessionData::student().loadFromXML(nextStudent);
        // The yardstick is a session in which the next student has just arrived, not an empty one.
        // Otherwise the new AccountId 8 alone would count as something left over.
        const QStringList before = tellAll();

        // The entries without an element are filled here by hand: the file timestamp, the two
        // practice sets and the licence classes of the registration. Without these calls their
        // second reading would equal the first, and they would be reported as missing.
        SessionData::setDataFileTimestamp(u"t0"_s);
        SessionData::practiceQuestions().initialize(Enum::PRACTICE_Topic);
        SessionData::examSimulation().initialize(Enum::PRACTICE_ExamSimulation);
        SessionData::registrationData().loadAccountProductsFromXML(TestXml("<P><P LicenseClasses='B'/></P>"));
        SessionData::infoPages().initializeByKey(u"AGB"_s);
        // Starts with the names that have a handler and loses one for each element parsed below.
        // What remains is compared at the end, in the order in which elementNames() gives it.
        QStringList others = ResponseHandlers::elementNames();
        for (const Belonging &belonging : belongings) {
            if (belonging.element.isEmpty())
                continue;
            const TestXml element(belonging.element);
            const QString name = QString::fromUtf8(pugi::xml_node(element).name());
            ResponseHandlers::parseEntry(name, element);
            others.removeOne(name);
        }
        const QStringList owned = tellAll();
        // Just this call and the load after it lie between the second and the third reading, so
        // whatever disappears must do so through these two.
        StatusManager::instance().logOff({.keepsLogin = true});
        SessionData::student().loadFromXML(nextStudent);
        const QStringList after = tellAll();
        QByteArrayList missing;
        QByteArrayList left;
        for (qsizetype i = 0; i < belongings.size(); ++i) {
            // An entry that reads the same here was never filled, and looking for its leftovers
            // would mean nothing. One without an element adds an empty name, which still makes the
            // list non-empty and fails the test.
            if (owned[i] == before[i])
                missing += belongings[i].element;
            if (after[i] != before[i])
                left += belongings[i].element + ": " + after[i].toUtf8();
        }
        // Comes first because a failing QVERIFY2 ends the test function: leftovers are judged only
        // once it is certain that there was something to clear.
        QVERIFY2(missing.isEmpty(), "Has not arrived: " + missing.join('\n'));
        QVERIFY2(left.isEmpty(), "Is still there: " + left.join('\n'));
        // These tell nothing of a student, or belong to one of the others. The questionnaires stay.
        QCOMPARE(others.join(u' '),
                 u"StringTable Login TWMobileVersion Questionnaires QuestionnaireTexts "
                 "PerceptionQuestionAnswerList Book NV_StringTable VerifyEmailAdress Token DocumentUrl "
                 "SaveAppointmentResponse CancelAppointmentResponse UploadDocument"_s);
    }
};

QTEST_GUILESS_MAIN(tst_LogOff)
#include "tst_LogOff.moc"
