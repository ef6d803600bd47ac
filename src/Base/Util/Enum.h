/*
 * Holds nothing but constants: whole numbers, two doubles and Latin-1 texts, grouped by the prefix
 * of their names. There are no enum types, so the compiler accepts a value of one group where
 * another is meant, and several groups share texts or numbers. The values are what leaves the app,
 * so a constant can be renamed freely while its value has to stay. Being constexpr, the numbers
 * can serve as case labels; the texts cannot and have to be compared, which is case-sensitive by
 * default.
 */
#pragma once

#include <QString>

/// The names and numbers that all parts of the app share. Many of them leave the app: the service, the string
/// tables and stored files know these values. The texts are constants of the compiler, which cost a start
/// nothing; they turn into a QString wherever one is asked for.
namespace Enum {

using namespace Qt::StringLiterals;

// Products: each question, topic tree, flash-card box, practice run and screen belongs to one.
inline constexpr int PRODUCT_TARNWICK = 1; // theory training for the driving-licence classes
// The numbers are no index: they run from 1 to 5 and then jump to 10, 20 and 40. A table by
// product needs a map, and 0 names no product.
inline constexpr int PRODUCT_BGQ = 2;      // professional drivers, basic qualification
// The product decides how a practice kind is read: 15 is PRACTICE_BKF_Topic in a run of this one,
// but PRACTICE_ByKnowledge in a run of PRODUCT_TARNWICK.
inline constexpr int PRODUCT_BKF = 3;      // professional drivers, further training
inline constexpr int PRODUCT_EUBKF = 4;
inline constexpr int PRODUCT_ProfessionalDriverNews = 5;
inline constexpr int PRODUCT_GEARLING = 10;
inline constexpr int PRODUCT_ASK_GRID = 20;
inline constexpr int PRODUCT_SANDREEF = 40;

// Application type of the account, as its features tell it.
inline constexpr QLatin1String APPLICATIONTYPE_Summit = "Summit"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Ascent = "Ascent"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Tidepass = "Tidepass"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Swiftscan = "Swiftscan"_L1;
// The value is not the constant's name, so neither can be derived from the other. It also shares
// no beginning with "MidwayGuest" below: code that means both types has to compare with both
// constants.
inline constexpr QLatin1String APPLICATIONTYPE_Midway =
    "IntermediateExaminationSystem"_L1; // intermediate examination
inline constexpr QLatin1String APPLICATIONTYPE_MidwayGuest = "MidwayGuest"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Slate = "Slate"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Folio = "Folio"_L1;
inline constexpr QLatin1String APPLICATIONTYPE_Demo = "Demo"_L1;

// Editions, as the configuration names them.
inline constexpr QLatin1String ApplicationKey_EXAM = "EXAM"_L1;
// Differs from the next key in its last letter only, as GPYK and GPYR do further down, so the
// whole text has to be compared.
inline constexpr QLatin1String ApplicationKey_BDLW = "BDLW"_L1;
inline constexpr QLatin1String ApplicationKey_BDLZ = "BDLZ"_L1;
inline constexpr QLatin1String ApplicationKey_HJMV = "HJMV"_L1;
inline constexpr QLatin1String ApplicationKey_GPYK = "GPYK"_L1;
inline constexpr QLatin1String ApplicationKey_GPYR = "GPYR"_L1;
inline constexpr QLatin1String ApplicationKey_ZUKT = "ZUKT"_L1;

// Markers typed before a login name: the first selects the service, a further one shows errors on the screen.
// "$" is none of them, since log-ins with a token begin with it.
inline constexpr QLatin1String LOGIN_PREFIX_LOCALHOST = "!"_L1;
// Each marker is a single character, so the first character of the input is enough to recognise
// one. A further marker has to differ from these four and from "$", and must be a character that
// no login name begins with; otherwise the start of such a name would be taken for a marker.
inline constexpr QLatin1String LOGIN_PREFIX_DEBUG = "#"_L1;
inline constexpr QLatin1String LOGIN_PREFIX_VARN_PRODUCTIVE = "?"_L1;
inline constexpr QLatin1String LOGIN_PREFIX_STAGING = "%"_L1;

// Elements of the service's responses; stored responses carry the same names.
inline constexpr QLatin1String RESPONSETYPE_Login = "Login"_L1;
inline constexpr QLatin1String RESPONSETYPE_TWMobileVersion = "TWMobileVersion"_L1;
inline constexpr QLatin1String RESPONSETYPE_StringTable = "StringTable"_L1;
inline constexpr QLatin1String RESPONSETYPE_StudentData = "StudentData"_L1;
inline constexpr QLatin1String RESPONSETYPE_SettingList = "SettingList"_L1;
inline constexpr QLatin1String RESPONSETYPE_ApplicationFeatureList = "ApplicationFeatureList"_L1;
inline constexpr QLatin1String RESPONSETYPE_Topics = "Topics"_L1;
inline constexpr QLatin1String RESPONSETYPE_TopicTexts = "TopicTexts"_L1;
// Begins with the whole of RESPONSETYPE_Topics, as TopicTexts2 does with TopicTexts. A test with
// startsWith() would confuse the two versions, so names are to be compared in full.
inline constexpr QLatin1String RESPONSETYPE_Topics2 = "Topics2"_L1;
inline constexpr QLatin1String RESPONSETYPE_TopicTexts2 = "TopicTexts2"_L1;
inline constexpr QLatin1String RESPONSETYPE_Questionnaires = "Questionnaires"_L1;
inline constexpr QLatin1String RESPONSETYPE_QuestionnaireTexts = "QuestionnaireTexts"_L1;
inline constexpr QLatin1String RESPONSETYPE_QuestionTextList = "QuestionTextList"_L1;
inline constexpr QLatin1String RESPONSETYPE_ExamQuestionTextList = "ExamQuestionTextList"_L1;
inline constexpr QLatin1String RESPONSETYPE_QuestionList = "QuestionList"_L1;
// Ends with the whole of RESPONSETYPE_QuestionList, and so do FlashCardQuestionList,
// PerceptionQuestionList and the bGQ_ and BKF_ lists. Searching for the shorter name with
// endsWith() or contains() would find them too.
inline constexpr QLatin1String RESPONSETYPE_ExamQuestionList = "ExamQuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_Questions = "Questions"_L1;
inline constexpr QLatin1String RESPONSETYPE_ExamSimulationStatistic = "ExamSimulationStatistic"_L1;
inline constexpr QLatin1String RESPONSETYPE_ForcedExamSimulationStatistic =
    "ForcedExamSimulationStatistic"_L1;
inline constexpr QLatin1String RESPONSETYPE_FlashCardQuestionList = "FlashCardQuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_MessageData = "MessageData"_L1;
// The same text as IMAGE_TYPE_InfoPage. Mixing up the two would go unnoticed until one of them
// changes, so use the constant of the group that the value belongs to.
inline constexpr QLatin1String RESPONSETYPE_InfoPage = "InfoPage"_L1;
inline constexpr QLatin1String RESPONSETYPE_HelpTree = "HelpTree"_L1;
inline constexpr QLatin1String RESPONSETYPE_SmartQuestionHelp = "SmartQuestionHelp"_L1;
inline constexpr QLatin1String RESPONSETYPE_SmartQuestionHelpText = "SmartQuestionHelpText"_L1;
inline constexpr QLatin1String RESPONSETYPE_ExtensionData = "ExtensionData"_L1;
inline constexpr QLatin1String RESPONSETYPE_PracticalModuleSummary = "PracticalModuleSummary"_L1;
inline constexpr QLatin1String RESPONSETYPE_PerceptionQuestionList = "PerceptionQuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_PerceptionQuestionAnswerList = "PerceptionQuestionAnswerList"_L1;
inline constexpr QLatin1String RESPONSETYPE_PerceptionQuestionTextList = "PerceptionQuestionTextList"_L1;
inline constexpr QLatin1String RESPONSETYPE_PracticalPackageOverview = "PracticalPackageOverview"_L1;
inline constexpr QLatin1String RESPONSETYPE_PracticalPackage = "PracticalPackage"_L1;
// The value carries "Interactive" in front, unlike STATE_360Videos, which is "360Videos", and
// IMAGE_TYPE_360VideoImage, which is "360Video". The three cannot stand in for each other.
inline constexpr QLatin1String RESPONSETYPE_360Videos = "Interactive360Videos"_L1;
inline constexpr QLatin1String RESPONSETYPE_MediaItemCacheList = "MediaItemCacheList"_L1;
inline constexpr QLatin1String RESPONSETYPE_BookList = "BookList"_L1;
inline constexpr QLatin1String RESPONSETYPE_Book = "Book"_L1;
inline constexpr QLatin1String RESPONSETYPE_OfflinePracticeByKnowledgeStatus =
    "OfflinePracticeByKnowledgeStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_OfflineExamSimulationList = "OfflineExamSimulationList"_L1;
inline constexpr QLatin1String RESPONSETYPE_OfflineLearnPath = "OfflineLearnPath"_L1;
inline constexpr QLatin1String RESPONSETYPE_TheoryLessons = "TheoryLessons"_L1;
inline constexpr QLatin1String RESPONSETYPE_ExamModelList = "ExamModelList"_L1;
inline constexpr QLatin1String RESPONSETYPE_Token = "Token"_L1;
inline constexpr QLatin1String RESPONSETYPE_DocumentUrl = "DocumentUrl"_L1;
inline constexpr QLatin1String RESPONSETYPE_RoadlensStatus = "RoadlensStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_DrillmarkStatus = "DrillmarkStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_BlendedLearning = "BlendedLearning"_L1;
// The value is spelt with one d in "Adress", unlike the constant's name. It has to match the
// element letter by letter, so the spelling stays as it is.
inline constexpr QLatin1String RESPONSETYPE_VerifyEmailAddress = "VerifyEmailAdress"_L1;
inline constexpr QLatin1String RESPONSETYPE_ManagementStatus = "ManagementStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_LessonStatus = "LessonStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_DocumentStatus = "DocumentStatus"_L1;
inline constexpr QLatin1String RESPONSETYPE_StudentSchedule = "StudentSchedule"_L1;
inline constexpr QLatin1String RESPONSETYPE_TimeTable = "TimeTable"_L1;
inline constexpr QLatin1String RESPONSETYPE_TimeTableSlots = "TimeTableSlots"_L1;
inline constexpr QLatin1String RESPONSETYPE_SaveAppointmentResponse = "SaveAppointmentResponse"_L1;
inline constexpr QLatin1String RESPONSETYPE_CancelAppointmentResponse = "CancelAppointmentResponse"_L1;
inline constexpr QLatin1String RESPONSETYPE_UploadDocument = "UploadDocument"_L1;
inline constexpr QLatin1String RESPONSETYPE_NV_StringTable = "NV_StringTable"_L1;
inline constexpr QLatin1String RESPONSETYPE_NV_MediaItemCacheList = "NV_MediaItemCacheList"_L1;
// The constant says List, the value does not: the element is "NV_TermTranslations".
inline constexpr QLatin1String RESPONSETYPE_NV_TermTranslationList = "NV_TermTranslations"_L1;
// From here on the product stands in front of the name, with a small b in "bGQ_" and a capital one
// in "BKF_". As comparisons are case-sensitive, "BGQ_FlashCardQuestionList" would not match.
inline constexpr QLatin1String RESPONSETYPE_bGQ_FlashCardQuestionList = "bGQ_FlashCardQuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_BKF_FlashCardQuestionList = "BKF_FlashCardQuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_bGQ_QuestionList = "bGQ_QuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_BKF_QuestionList = "BKF_QuestionList"_L1;
inline constexpr QLatin1String RESPONSETYPE_bGQ_QuestionTextList = "bGQ_QuestionTextList"_L1;
inline constexpr QLatin1String RESPONSETYPE_BKF_QuestionTextList = "BKF_QuestionTextList"_L1;
// Written "BGQ" in capitals and without an underscore, unlike its neighbours. An element name
// therefore cannot be put together from a product prefix and a common rest; take the constant.
inline constexpr QLatin1String RESPONSETYPE_bGQ_BookList = "BGQBookList"_L1;
inline constexpr QLatin1String RESPONSETYPE_bGQ_Topics = "bGQ_Topics"_L1;
inline constexpr QLatin1String RESPONSETYPE_bGQ_TopicTexts = "bGQ_TopicTexts"_L1;
inline constexpr QLatin1String RESPONSETYPE_BKF_Topics = "BKF_Topics"_L1;
inline constexpr QLatin1String RESPONSETYPE_BKF_TopicTexts = "BKF_TopicTexts"_L1;
inline constexpr QLatin1String RESPONSETYPE_bGQ_ExamSimulationConstraints =
    "bGQ_ExamSimulationConstraints"_L1;
// Another value with "BGQ" in capitals and no underscore, although the constraints just above
// begin with "bGQ_".
inline constexpr QLatin1String RESPONSETYPE_bGQ_ExamSimulationStatistic = "BGQExamSimulationStatistic"_L1;

// Result codes: DOTNET_ from the service, FLEX_ from the transport, FACEBOOK_ from the social log-in.
inline constexpr int SUCCESS = 0;
// The sign tells the origin: codes of the service are below zero, those of the transport and the
// social log-in above it. As the ranges do not meet, one int can carry any of them, but a test for
// failure has to be "not SUCCESS", since "less than 0" would miss the positive ones.
inline constexpr int DOTNET_Failed = -1;
inline constexpr int DOTNET_ServiceUnavailable = -7;
inline constexpr int DOTNET_LoginInvalid = -11;
inline constexpr int DOTNET_LoginExpired = -12;
inline constexpr int DOTNET_LoginLocked = -13;
// The codes -11 to -14 concern a log-in that did not succeed. LoginExists follows at -15 without a
// gap, so a range test has to stop here.
inline constexpr int DOTNET_LoginAccessDenied = -14;
inline constexpr int DOTNET_LoginExists = -15;
inline constexpr int DOTNET_EmailAddressNotValid = -21;
inline constexpr int DOTNET_UsernameExists = -25;
inline constexpr int DOTNET_InvalidPassword = -28;
inline constexpr int DOTNET_QuestionNotFound = -33;
inline constexpr int DOTNET_QuestionNotAvailable = -34;
inline constexpr int DOTNET_QuestionMaterialVersionNotAvailable = -35;
inline constexpr int DOTNET_InfoPageNotFound = -37;
inline constexpr int DOTNET_ENetTimeOut = -46;
inline constexpr int DOTNET_ClientCountExceeded = -60;
inline constexpr int DOTNET_PreTestServerNotFound = -61;
inline constexpr int DOTNET_ShowTeacherAreaFailed = -62;
// Transport codes start at 10 and are positive. A new one has to stay below 1001, where the codes
// of the social log-in begin.
inline constexpr int FLEX_HttpServiceNotReady = 10;
inline constexpr int FLEX_HttpServiceFailed = 11;
inline constexpr int FLEX_NetworkLogin = 12;
inline constexpr int FLEX_AnswerTooLong = 13;
inline constexpr int FLEX_NotProtected = 14;
inline constexpr int FLEX_OtherAccount = 15;
inline constexpr int FLEX_TcpServiceConnectionLost = 20;
// The four codes of this group follow each other from 1001 to 1004, so they can be told from the
// transport's, which end at 20, by their size alone.
inline constexpr int FACEBOOK_LOGIN_FAILED = 1001;
inline constexpr int FACEBOOK_LOGIN_CANCELED = 1002;
inline constexpr int FACEBOOK_REQUEST_FAILED = 1003;
inline constexpr int FACEBOOK_TOKEN_REQUEST_FAILED = 1004;

// Kinds of topic and questionnaire trees that a request asks for.
inline constexpr QLatin1String TREETYPE_Topic = "BrindlePractice"_L1;
// The same text as STATE_Questionnaire; here it names a tree to request, there a screen.
inline constexpr QLatin1String TREETYPE_Questionnaire = "Questionnaire"_L1;
// The value ends in "Practice" where the name says Topic, and it equals TOPICTYPE_CorvelPractice
// below. One text thus serves as tree type in a request and as topic type; if one of them changes,
// the other does not follow.
inline constexpr QLatin1String TREETYPE_CorvelTopic = "CorvelPractice"_L1;
inline constexpr QLatin1String TREETYPE_Official = "BrindleOfficial"_L1;
// No underscore after "bGQ" here, in contrast to the response elements "bGQ_Topics" and
// "bGQ_TopicTexts".
inline constexpr QLatin1String TREETYPE_bGQPractice = "bGQPractice"_L1;
inline constexpr QLatin1String TREETYPE_BKFLearnFields = "BKFLearnFields"_L1;

// The topic type of the client's tree, and the questionnaire topic of additional knowledge.
inline constexpr QLatin1String TOPICTYPE_CorvelPractice = "CorvelPractice"_L1;
// The id of one particular topic and not a type, so it is to be compared with topic ids only,
// although it stands beside a TOPICTYPE_ constant.
inline constexpr int TOPICID_QuestionnaireAdditionalKnowledge = 104;

// Keys of extension data.
inline constexpr QLatin1String EXTENSIONDATA_AudioBook = "AudioBook"_L1;
// The dot is part of the key, which the constant's name cannot show.
inline constexpr QLatin1String EXTENSIONDATA_PracticalModuleMenu = "PracticalModule.Menu"_L1;

// Changes of the licence class that a student may ask for.
inline constexpr QLatin1String CHANGE_LICENSE_CLASS_Trucker = "Trucker"_L1;
inline constexpr QLatin1String CHANGE_LICENSE_CLASS_CZV = "CZV"_L1;

// Creating an account: results of the check of the e-mail address, and of the creation.
inline constexpr QLatin1String VERIFY_EMAIL_ADDRESS_RESULT_Success = "Success"_L1;
// These results are texts. A failure arrives here as "Failed", not as the number DOTNET_Failed, so
// the two need separate checks.
inline constexpr QLatin1String VERIFY_EMAIL_ADDRESS_RESULT_Failed = "Failed"_L1;
inline constexpr QLatin1String VERIFY_EMAIL_ADDRESS_RESULT_Forbidden = "Forbidden"_L1;
// Spelt with one d, like the element RESPONSETYPE_VerifyEmailAddress. With the usual spelling the
// comparison would fail and the result would count as unknown.
inline constexpr QLatin1String VERIFY_EMAIL_ADDRESS_RESULT_EmailAddressNotValid = "EmailAdressNotValid"_L1;
// The value is "LoginExists": an address that is already used is reported as an existing login.
// The number DOTNET_LoginExists, -15, has a similar name but belongs to the result codes.
inline constexpr QLatin1String VERIFY_EMAIL_ADDRESS_RESULT_EmailAddressAlreadyUsed = "LoginExists"_L1;
// A text, while SUCCESS is the number 0. The check of the address reports "Success" instead, so
// neither constant can replace the other within this group.
inline constexpr QLatin1String CREATEACCOUNT_Success = "0"_L1;

// Areas of the app: each has its colours, symbols and headers.
inline constexpr int AREA_None = 0;
// The areas run from 0 to 4 without a gap, so a table by area has five entries. Since AREA_None is
// 0, an int that was set to zero means no area, not the main one.
inline constexpr int AREA_Main = 1;
inline constexpr int AREA_Praxis = 2;
inline constexpr int AREA_Additional = 3;
inline constexpr int AREA_ProfessionalDriver = 4;

// Screen states.
inline constexpr QLatin1String STATE_ProductSelection = "ProductSelection"_L1;
// The same text as RESPONSETYPE_Login. A state and a response element are both plain texts, so
// only the choice of the constant shows which is meant.
inline constexpr QLatin1String STATE_Login = "Login"_L1;
inline constexpr QLatin1String STATE_LoginMidway = "LoginMidway"_L1; // intermediate examination
inline constexpr QLatin1String STATE_LoginDemo = "LoginDemo"_L1; // exam terminal: language and licence class
inline constexpr QLatin1String STATE_PasswordLost = "PasswordLost"_L1;
inline constexpr QLatin1String STATE_AGB = "AGB"_L1;                   // terms and conditions
inline constexpr QLatin1String STATE_QMVUpgrade = "QMVUpgrade"_L1;     // newer question material
inline constexpr QLatin1String STATE_NVQMVUpgrade = "NVQMVUpgrade"_L1; // the same for professional drivers
inline constexpr QLatin1String STATE_MediaItemCache = "MediaItemCache"_L1; // media download
inline constexpr QLatin1String STATE_StartScreen = "StartScreen"_L1;
// The value ends in "View", the name does not; a state typed out from the constant's name would
// not match.
inline constexpr QLatin1String STATE_CalendarStartScreen = "CalendarStartScreenView"_L1;
inline constexpr QLatin1String STATE_Question = "Question"_L1; // question of a running practice
inline constexpr QLatin1String STATE_QuestionSearch = "QuestionSearch"_L1;
// "Question", "QuestionSearch" and "QuestionView" share their beginning, as does "Questionnaire".
// Asking whether a state starts with STATE_Question would hold for all four.
inline constexpr QLatin1String STATE_QuestionView = "QuestionView"_L1; // question opened from the search
inline constexpr QLatin1String STATE_ExamSimulation = "ExamSimulation"_L1;
inline constexpr QLatin1String STATE_ExamSimulationRUZ =
    "ExamSimulationRUZ"_L1; // exam of the partner edition
inline constexpr QLatin1String STATE_ExamSimulationResult = "ExamSimulationResult"_L1;
inline constexpr QLatin1String STATE_VotingWithBlendedLearning = "VotingWithBlendedLearning"_L1;
inline constexpr QLatin1String STATE_SyncBookPageSelection =
    "SyncBookPageSelection"_L1; // book page chosen by a presenting host
inline constexpr QLatin1String STATE_EvalStatus = "EvalStatus"_L1;
inline constexpr QLatin1String STATE_EvalAward = "EvalAward"_L1;
inline constexpr QLatin1String STATE_EvalQuestion = "EvalQuestion"_L1;
inline constexpr QLatin1String STATE_Register = "Register"_L1;
inline constexpr QLatin1String STATE_Calendar = "Calendar"_L1;
inline constexpr QLatin1String STATE_TheoryLesson = "TheoryLesson"_L1;
inline constexpr QLatin1String STATE_Documents = "Documents"_L1;
inline constexpr QLatin1String STATE_UploadDocuments = "UploadDocuments"_L1;
inline constexpr QLatin1String STATE_FacebookConnect = "FacebookConnect"_L1;
inline constexpr QLatin1String STATE_ChangesInfo = "ChangesInfo"_L1;
inline constexpr QLatin1String STATE_DataPrivacy = "DataPrivacy"_L1;
inline constexpr QLatin1String STATE_Statistic = "Statistic"_L1;
inline constexpr QLatin1String STATE_StatisticExamResult = "StatisticExamResult"_L1;
inline constexpr QLatin1String STATE_GuidedStatus = "GuidedStatus"_L1;
inline constexpr QLatin1String STATE_TheoryLessonSelection = "TheoryLessonSelection"_L1;
inline constexpr QLatin1String STATE_FinalStep = "FinalStep"_L1; // the guided learning path is completed
inline constexpr QLatin1String STATE_TheoryTraining = "TheoryTraining"_L1;
inline constexpr QLatin1String STATE_PracticeByKnowledge = "PracticeByKnowledge"_L1;
inline constexpr QLatin1String STATE_PracticeByTopics = "PracticeByTopics"_L1;
inline constexpr QLatin1String STATE_PracticeByQuestionnaire = "PracticeByQuestionnaire"_L1;
// Only the last letter separates this state from the next. The same goes for PerceptionQuestions
// and PerceptionQuestion and for PracticalPackages and PracticalPackage. Either constant compiles
// in the place of the other, so look twice when changing a comparison.
inline constexpr QLatin1String STATE_PracticalModules = "PracticalModules"_L1;
inline constexpr QLatin1String STATE_PracticalModule = "PracticalModule"_L1;
inline constexpr QLatin1String STATE_PerceptionQuestions = "PerceptionQuestions"_L1;
// The same text as PACKAGE_ELEMENT_PerceptionQuestion and IMAGE_TYPE_PerceptionQuestion; the three
// are a screen, a part of a package and a kind of picture.
inline constexpr QLatin1String STATE_PerceptionQuestion = "PerceptionQuestion"_L1;
inline constexpr QLatin1String STATE_BreakingDistance = "BreakingDistance"_L1;
inline constexpr QLatin1String STATE_RightOfWaySituation = "RightOfWaySituation"_L1;
inline constexpr QLatin1String STATE_PracticalPackages = "PracticalPackages"_L1;
inline constexpr QLatin1String STATE_PracticalPackage = "PracticalPackage"_L1;
// A name in C++ cannot begin with a digit, but a text can: the value is just "360Videos".
inline constexpr QLatin1String STATE_360Videos = "360Videos"_L1;
inline constexpr QLatin1String STATE_Roadlens = "Roadlens"_L1; // status of the driving-video trainer
inline constexpr QLatin1String STATE_AdditionalTraining = "AdditionalTraining"_L1;
inline constexpr QLatin1String STATE_FlashCard = "FlashCard"_L1;
inline constexpr QLatin1String STATE_VariantTrainer = "VariantTrainer"_L1;
inline constexpr QLatin1String STATE_AnimationTrainer = "AnimationTrainer"_L1;
inline constexpr QLatin1String STATE_NumericTrainer = "NumericTrainer"_L1;
inline constexpr QLatin1String STATE_RoadSignTrainer = "RoadSignTrainer"_L1;
inline constexpr QLatin1String STATE_PictureTrainer = "PictureTrainer"_L1;
inline constexpr QLatin1String STATE_ChangedQuestionTrainer = "ChangedQuestionTrainer"_L1;
inline constexpr QLatin1String STATE_EbookSelection = "EbookSelection"_L1;
inline constexpr QLatin1String STATE_EbookTraining = "EbookTraining"_L1;
// "Ebook" is also the beginning of "EbookSelection", "EbookTraining" and "EbookChapterSelection",
// so this state needs a full comparison.
inline constexpr QLatin1String STATE_Ebook = "Ebook"_L1;
inline constexpr QLatin1String STATE_AudioBook = "AudioBook"_L1;
inline constexpr QLatin1String STATE_VideoList = "VideoList"_L1;
inline constexpr QLatin1String STATE_Questionnaire = "Questionnaire"_L1;
inline constexpr QLatin1String STATE_EducationalBook = "EducationalBook"_L1;
inline constexpr QLatin1String STATE_EbookChapterSelection = "EbookChapterSelection"_L1;
inline constexpr QLatin1String STATE_TheoryInstruction = "TheoryInstruction"_L1;
inline constexpr QLatin1String STATE_bGQ_StartScreen = "bGQ_StartScreen"_L1;
inline constexpr QLatin1String STATE_bGQ_PracticeByTopics = "bGQ_PracticeByTopics"_L1;
inline constexpr QLatin1String STATE_bGQ_ExamSimulation = "bGQ_ExamSimulation"_L1;
inline constexpr QLatin1String STATE_bGQ_AdditionalTraining = "bGQ_AdditionalTraining"_L1;
// The constant says Trainer, the value FlashCard. This holds for the single-choice,
// multiple-choice and open-question states of both professional-driver products.
inline constexpr QLatin1String STATE_bGQ_SingleChoiceTrainer = "bGQ_SingleChoiceFlashCard"_L1;
inline constexpr QLatin1String STATE_bGQ_MultipleChoiceTrainer = "bGQ_MultipleChoiceFlashCard"_L1;
inline constexpr QLatin1String STATE_bGQ_OpenQuestionsTrainer = "bGQ_OpenFlashCard"_L1;
// This one does end in "Trainer", and "Question" is in the singular, although the constant has the
// plural.
inline constexpr QLatin1String STATE_bGQ_ChangedQuestionsTrainer = "bGQ_ChangedQuestionTrainer"_L1;
inline constexpr QLatin1String STATE_BKF_StartScreen = "BKF_StartScreen"_L1;
inline constexpr QLatin1String STATE_BKF_PracticeByTopics = "BKF_PracticeByTopics"_L1;
inline constexpr QLatin1String STATE_BKF_ExamSimulation = "BKF_ExamSimulation"_L1;
inline constexpr QLatin1String STATE_BKF_AdditionalTraining = "BKF_AdditionalTraining"_L1;
// There are no BKF_ states for multiple choice and for changed questions, and no such commands
// either. Swapping the prefix of a bGQ_ constant therefore does not always lead to an existing
// one.
inline constexpr QLatin1String STATE_BKF_SingleChoiceTrainer = "BKF_SingleChoiceFlashCard"_L1;
inline constexpr QLatin1String STATE_BKF_OpenQuestionsTrainer = "BKF_OpenFlashCard"_L1;
// The same text as COURSETYPE_FurtherTraining, which names a type of course and not a screen.
inline constexpr QLatin1String STATE_FurtherTraining = "FurtherTraining"_L1;
inline constexpr QLatin1String STATE_ProfessionalDriverNews = "ProfessionalDriverNews"_L1;

// Commands of tiles and menu entries. The value is the string-table key of the title.
inline constexpr QLatin1String COMMAND_GuidedTraining = "Command.GuidedTraining"_L1;
inline constexpr QLatin1String COMMAND_TheoryTraining = "Command.TheoryTraining"_L1;
inline constexpr QLatin1String COMMAND_PraxisTraining = "Command.PraxisTraining"_L1;
inline constexpr QLatin1String COMMAND_Roadlens = "Command.Roadlens"_L1;
// A key that begins with "State." and still is a command. It does not equal
// STATE_AdditionalTraining, whose value has no such beginning, so a command cannot be compared
// with a state.
inline constexpr QLatin1String COMMAND_AdditionalTraining = "State.AdditionalTraining"_L1;
// The one command without a dot in its value. The text is also that of
// IMAGE_TYPE_DrivingSchoolLogo.
inline constexpr QLatin1String COMMAND_DrivingSchoolLogo = "DrivingSchoolLogo"_L1;
// The name says Variation, the key "State.VariantTrainer". Code that looks for the key in the
// string table has to search for the latter.
inline constexpr QLatin1String COMMAND_VariationTraining = "State.VariantTrainer"_L1;
inline constexpr QLatin1String COMMAND_PracticeByKnowledge = "Command.PracticeByKnowledge"_L1;
inline constexpr QLatin1String COMMAND_PracticeByTopics = "Command.PracticeByTopics"_L1;
inline constexpr QLatin1String COMMAND_PracticeByQuestionnaire = "Command.PracticeByQuestionnaire"_L1;
// The key speaks of "TestSimulation" where the constant and the state say ExamSimulation.
// COMMAND_MockExam is a command of its own with another key.
inline constexpr QLatin1String COMMAND_ExamSimulation = "BasicMenu.TestSimulation"_L1;
inline constexpr QLatin1String COMMAND_MockExam = "Command.MockExam"_L1;
inline constexpr QLatin1String COMMAND_FlashCard = "BasicMenu.FlashCard"_L1;
inline constexpr QLatin1String COMMAND_DifficultQuestions = "BasicMenu.DifficultQuestion"_L1;
// A second command beside COMMAND_DifficultQuestions, with its own title. Code that handles a
// press of the tile has to consider both values, since they are different texts.
inline constexpr QLatin1String COMMAND_NoDifficultQuestions = "BasicMenu.NoDifficultQuestion"_L1;
inline constexpr QLatin1String COMMAND_AnimationTraining = "Command.AnimationTraining"_L1;
inline constexpr QLatin1String COMMAND_NumericTraining = "Command.NumericTraining"_L1;
inline constexpr QLatin1String COMMAND_RoadSignTraining = "Command.RoadSignTraining"_L1;
inline constexpr QLatin1String COMMAND_PictureTraining = "Command.PictureTraining"_L1;
// The key ends in "ChangedQuestionQuestionnaire", while the matching state is
// "ChangedQuestionTrainer"; neither can be formed from the other.
inline constexpr QLatin1String COMMAND_ChangedQuestions = "BasicMenu.ChangedQuestionQuestionnaire"_L1;
inline constexpr QLatin1String COMMAND_Ebook = "MainMenu.Ebook"_L1;
inline constexpr QLatin1String COMMAND_AudioBook = "MainMenu.AudioBook"_L1;
inline constexpr QLatin1String COMMAND_VideoList = "Command.VideoList"_L1;
inline constexpr QLatin1String COMMAND_ShowQuestion = "MainMenu.ShowQuestion"_L1;
inline constexpr QLatin1String COMMAND_Eval = "Command.Eval"_L1;
inline constexpr QLatin1String COMMAND_MediaCache = "Command.MediaCache"_L1;
inline constexpr QLatin1String COMMAND_OnlineMode = "Command.OnlineMode"_L1;
// Online and offline mode are two commands with a title each, not one command with a switch.
inline constexpr QLatin1String COMMAND_OfflineMode = "Command.OfflineMode"_L1;
inline constexpr QLatin1String COMMAND_Tarnwick = "Command.Tarnwick"_L1; // choice of the product
inline constexpr QLatin1String COMMAND_TarnwickCalendar =
    "Command.TarnwickCalendar"_L1;                                               // choice of the product
inline constexpr QLatin1String COMMAND_BrindleCheck = "Command.BrindleCheck"_L1; // choice of the product
inline constexpr QLatin1String COMMAND_FurtherTraining = "Command.FurtherTraining"_L1;
inline constexpr QLatin1String COMMAND_ProfessionalDriverNews = "Command.ProfessionalDriverNews"_L1;
// The key repeats the prefix: "Command.COMMAND_TheoryLesson". It has to agree with the entry in
// the string table, so it cannot be shortened to the pattern of its neighbours on this side alone.
inline constexpr QLatin1String COMMAND_TheoryLesson = "Command.COMMAND_TheoryLesson"_L1;
inline constexpr QLatin1String COMMAND_Calendar = "Command.Calendar"_L1;
inline constexpr QLatin1String COMMAND_Hopscot = "Command.Hopscot"_L1;
inline constexpr QLatin1String COMMAND_SweepStake = "Command.SweepStake"_L1;
inline constexpr QLatin1String COMMAND_bGQ_PracticeByTopics = "NVMainMenu.BGQTopics"_L1;
// The key does not name the product. Its counterpart COMMAND_BKF_ExamSimulation differs in the
// part before the dot: "NVMainMenu" here, "NV_BKF_MainMenu" there.
inline constexpr QLatin1String COMMAND_bGQ_ExamSimulation = "NVMainMenu.ExamSimulation"_L1;
inline constexpr QLatin1String COMMAND_bGQ_AdditionalTraining = "Command.bGQ_AdditionalTraining"_L1;
inline constexpr QLatin1String COMMAND_bGQ_SingleChoiceTrainer = "Command.bGQ_SingleChoiceTrainer"_L1;
inline constexpr QLatin1String COMMAND_bGQ_MultipleChoiceTrainer = "Command.bGQ_MultipleChoiceTrainer"_L1;
inline constexpr QLatin1String COMMAND_bGQ_OpenQuestionsTrainer = "Command.bGQ_OpenQuestionsTrainer"_L1;
inline constexpr QLatin1String COMMAND_bGQ_ChangedQuestionsTrainer = "Command.bGQ_ChangedQuestionsTrainer"_L1;
// The key has "Marked" in it, which the constant leaves out; the same goes for the next one and
// for both BKF_ counterparts.
inline constexpr QLatin1String COMMAND_bGQ_DifficultQuestions = "Command.bGQ_DifficultMarkedQuestions"_L1;
inline constexpr QLatin1String COMMAND_bGQ_NoDifficultQuestions = "Command.bGQ_NoDifficultMarkedQuestions"_L1;
// ShowQuestion in the name, "QuestionSearch" in the key. COMMAND_BKF_ShowQuestion follows the same
// pattern, whereas COMMAND_ShowQuestion keeps the word in "MainMenu.ShowQuestion".
inline constexpr QLatin1String COMMAND_bGQ_ShowQuestion = "Command.bGQ_QuestionSearch"_L1;
inline constexpr QLatin1String COMMAND_BKF_PracticeByTopics = "NVMainMenu.BKFTopics"_L1;
inline constexpr QLatin1String COMMAND_BKF_ExamSimulation = "NV_BKF_MainMenu.ExamSimulation"_L1;
inline constexpr QLatin1String COMMAND_BKF_AdditionalTraining = "Command.BKF_AdditionalTraining"_L1;
inline constexpr QLatin1String COMMAND_BKF_SingleChoiceTrainer = "Command.BKF_SingleChoiceTrainer"_L1;
inline constexpr QLatin1String COMMAND_BKF_OpenQuestionsTrainer = "Command.BKF_OpenQuestionsTrainer"_L1;
inline constexpr QLatin1String COMMAND_BKF_DifficultQuestions = "Command.BKF_DifficultMarkedQuestions"_L1;
inline constexpr QLatin1String COMMAND_BKF_NoDifficultQuestions = "Command.BKF_NoDifficultMarkedQuestions"_L1;
inline constexpr QLatin1String COMMAND_BKF_ShowQuestion = "Command.BKF_QuestionSearch"_L1;
inline constexpr QLatin1String COMMAND_EbookTraining = "Command.EbookTraining"_L1;

// Scale of date pickers, drop-down boxes and scaled pop-ups outside the phone layout.
inline constexpr double SCALE_MOBILE_TO_WEB = 0.75;

// How a question is answered.
inline constexpr int QUESTIONTYPE_SingleChoice = 0;
// Single choice is 0, which is also what QString::toInt() returns for a text that is no number. A
// missing or broken type would thus pass for single choice unless the conversion is checked.
inline constexpr int QUESTIONTYPE_MultipleChoice = 1;
inline constexpr int QUESTIONTYPE_Numeric = 2;
// Exams with such questions are the reason for the two NotRated results further down.
inline constexpr int QUESTIONTYPE_Open = 3;

// Kinds of practice runs. The professional-driver products read 11 to 17 as the bGQ_ and BKF_ constants say,
// so a kind has its meaning only together with the product of the run.
inline constexpr int PRACTICE_Topic = 1;
inline constexpr int PRACTICE_Questionnaire = 2;
inline constexpr int PRACTICE_FlashCard = 3;
inline constexpr int PRACTICE_ExamSimulation = 4;
inline constexpr int PRACTICE_GuidedLearnPath = 5;
inline constexpr int PRACTICE_DifficultQuestions = 6;
inline constexpr int PRACTICE_Review = 7;
inline constexpr int PRACTICE_ForcedExamSimulation = 8;
// The numbers of this group have gaps, 9 and 11 among them. The 11 is taken by
// PRACTICE_BKF_ExamSimulation, so a gap is not necessarily free for a new kind.
inline constexpr int PRACTICE_ChangedQuestions = 10;
// 12 is also PRACTICE_bGQ_ExamSimulationReview. A switch that lists both as case labels does not
// compile; branch on the product first.
inline constexpr int PRACTICE_VariantTrainer = 12;
// Shares 13 with PRACTICE_BKF_ExamSimulationReview: without the product, a mock exam cannot be
// told from the review of an exam.
inline constexpr int PRACTICE_MockExam = 13;
inline constexpr int PRACTICE_AnimationTrainer = 14;
inline constexpr int PRACTICE_ByKnowledge = 15;
// The three kinds below zero have no second reading among the bGQ_ and BKF_ constants. Code that
// stores a kind needs a signed type, and -1 is a real kind, so it cannot stand for "none".
inline constexpr int PRACTICE_SearchImages = -1;
inline constexpr int PRACTICE_PerceptionQuestions = -2;
inline constexpr int PRACTICE_PracticalPackages = -3;
inline constexpr int PRACTICE_bGQ_ExamSimulationReview = 12;
inline constexpr int PRACTICE_BKF_ExamSimulation = 11;
inline constexpr int PRACTICE_BKF_ExamSimulationReview = 13;
// The number of PRACTICE_ByKnowledge. A topic run has the kind 1 elsewhere and 15 in this product,
// so a test for PRACTICE_Topic alone would miss it.
inline constexpr int PRACTICE_BKF_Topic = 15;
inline constexpr int PRACTICE_BKF_FlashCard = 16;
// 16 and 17 have no general kind of the same number, unlike 12, 13 and 15. Flash cards and
// difficult questions nevertheless have general kinds, 3 and 6, so code that treats them alike has
// to test both numbers.
inline constexpr int PRACTICE_BKF_DifficultQuestions = 17;

// Result of an exam, or of one licence class in it. The service knows no 3.
inline constexpr int EXAMRESULT_NotPassed = 0;
// Compare with the exact value: "not 0" would also accept PartlyPassed and NotRated, and "at least
// 1" the same.
inline constexpr int EXAMRESULT_Passed = 1;
inline constexpr int EXAMRESULT_PartlyPassed = 2;
inline constexpr int EXAMRESULT_NotRated = 4; // open questions wait for their rating
// An exam that is passed so far although a rating is open. Code that waits for ratings has to look
// for 4 and 5, code that looks for passed exams for 1 and perhaps 5.
inline constexpr int EXAMRESULT_PassedNotRated = 5;

// How an exam counts error points: by the wrong answers of a question, or one for each wrong question.
inline constexpr int EXAMMODELTYPE_CountAnswers = 1;
// Numbering starts at 1, so a model type left at 0 matches neither way of counting.
inline constexpr int EXAMMODELTYPE_CountQuestions = 2;

// Ways to start an exam simulation.
inline constexpr QLatin1String EXAMSTART_New = "New"_L1;
inline constexpr QLatin1String EXAMSTART_Continue = "Continue"_L1;
// Distinct from EXAMSTART_Continue despite the similar word; a branch for one does not cover the
// other.
inline constexpr QLatin1String EXAMSTART_Resume = "Resume"_L1;
inline constexpr QLatin1String EXAMSTART_Fixed = "Fixed"_L1;

// What the review of a finished run shows.
inline constexpr int REVIEW_All = 1;
// The choices begin at 1; a value of 0 selects none of them.
inline constexpr int REVIEW_Wrong = 2;
inline constexpr int REVIEW_Rating = 3;

// Variants that flash cards show.
inline constexpr QLatin1String VARIANTFILTER_All = "All"_L1;
inline constexpr QLatin1String VARIANTFILTER_Image = "Image"_L1;
inline constexpr QLatin1String VARIANTFILTER_Animation = "Animation"_L1;

// Learning modes, and who adjusts the guided learning path.
inline constexpr QLatin1String LEARNMODE_None = "none"_L1;
// Learning modes are written in small letters. LEARNMODE_None is "none", but BALANCING_None is
// "None", so in a case-sensitive comparison they differ.
inline constexpr QLatin1String LEARNMODE_Classic = "classic"_L1;
inline constexpr QLatin1String LEARNMODE_Guided = "guided"_L1;
inline constexpr QLatin1String ADJUST_GUIDED_LEARNPATH_Student = "student"_L1;

// Elements of a practical package.
inline constexpr QLatin1String PACKAGE_ELEMENT_VideoMenu = "VideoMenu"_L1;
inline constexpr QLatin1String PACKAGE_ELEMENT_MultipleChoiceQuestion = "MultipleChoiceQuestion"_L1;
// A package element, though its text is also that of a screen state and of a kind of picture.
inline constexpr QLatin1String PACKAGE_ELEMENT_PerceptionQuestion = "PerceptionQuestion"_L1;
inline constexpr QLatin1String PACKAGE_ELEMENT_SearchImage = "SearchImage"_L1;
inline constexpr QLatin1String PACKAGE_ELEMENT_DragAndDropQuestion = "DragAndDropQuestion"_L1;

// An exam of the driving-video trainer, by its passed attempts.
inline constexpr QLatin1String STATUS_NeverPassed = "NeverPassed"_L1;
inline constexpr QLatin1String STATUS_PassedOnce = "PassedOnce"_L1;
inline constexpr QLatin1String STATUS_PassedTwice = "PassedTwice"_L1;

// Blended learning: the data to request, and the types of courses.
inline constexpr QLatin1String BLENDED_LEARNING_Voting = "Voting"_L1;
inline constexpr QLatin1String BLENDED_LEARNING_ProfessionalDriver = "ProfessionalDriver"_L1;
// The two course types are a group apart from the two BLENDED_LEARNING_ texts above: those say
// what to request, these what a course is.
inline constexpr QLatin1String COURSETYPE_AdditionalQualification = "AdditionalQualification"_L1;
inline constexpr QLatin1String COURSETYPE_FurtherTraining = "FurtherTraining"_L1;

// Learning aids.
inline constexpr QLatin1String LEARNING_AID_Video = "Video"_L1;

// Kinds of pictures: each has its address on the service and its folder on the device.
inline constexpr QLatin1String IMAGE_TYPE_Program = "Program"_L1;
inline constexpr QLatin1String IMAGE_TYPE_Theme = "Theme"_L1;
inline constexpr QLatin1String IMAGE_TYPE_Question = "Question"_L1;
inline constexpr QLatin1String IMAGE_TYPE_BookPageThumbnail = "BookPageThumbnail"_L1;
// The beginning of "BookPageThumbnail". Page and thumbnail are separate kinds, so a match by the
// beginning would mix up their folders.
inline constexpr QLatin1String IMAGE_TYPE_BookPage = "BookPage"_L1;
inline constexpr QLatin1String IMAGE_TYPE_InfoPage = "InfoPage"_L1;
inline constexpr QLatin1String IMAGE_TYPE_SearchImageThumbnail = "SearchImageThumbnail"_L1;
inline constexpr QLatin1String IMAGE_TYPE_SearchImage = "SearchImage"_L1;
inline constexpr QLatin1String IMAGE_TYPE_PerceptionQuestionThumbnail = "PerceptionQuestionThumbnail"_L1;
inline constexpr QLatin1String IMAGE_TYPE_PerceptionQuestion = "PerceptionQuestion"_L1;
// The value is in the plural, "PracticalPackages", which makes it equal to STATE_PracticalPackages
// and not to STATE_PracticalPackage.
inline constexpr QLatin1String IMAGE_TYPE_PracticalPackage = "PracticalPackages"_L1;
// Without the s at the end that the screen state has.
inline constexpr QLatin1String IMAGE_TYPE_360VideoImage = "360Video"_L1;
inline constexpr QLatin1String IMAGE_TYPE_MediaCache = "MediaCache"_L1;
inline constexpr QLatin1String IMAGE_TYPE_DrivingSchoolLogo = "DrivingSchoolLogo"_L1;
inline constexpr QLatin1String IMAGE_TYPE_BlendedLearning = "BlendedLearning"_L1;
inline constexpr QLatin1String IMAGE_TYPE_News = "News"_L1;
// The three kinds with "NV_" repeat the names of general kinds. They are full values of their own,
// so a picture asked for without the prefix belongs to another kind.
inline constexpr QLatin1String IMAGE_TYPE_NV_BookPageThumbnail = "NV_BookPageThumbnail"_L1;
inline constexpr QLatin1String IMAGE_TYPE_NV_BookPage = "NV_BookPage"_L1;
inline constexpr QLatin1String IMAGE_TYPE_NV_InfoPage = "NV_InfoPage"_L1;

// Order of picture downloads: the highest goes first.
inline constexpr int IMAGE_PRIORITY_Immediately = 50;
// With requests of 0, 50 and 10 waiting, the order is 50, 10, 0. A new step between two others can
// take any number in the gap.
inline constexpr int IMAGE_PRIORITY_Question = 10;
inline constexpr int IMAGE_PRIORITY_Low = 0;
// Below IMAGE_PRIORITY_Low, which is 0 and a real priority. Test against this constant and not for
// zero or false.
inline constexpr int IMAGE_PRIORITY_None = -1;

// Items of the media catalogue.
inline constexpr QLatin1String MEDIACACHE_TYPE_QuestionVideo = "questionVideo"_L1;
// Media types begin with a small letter, unlike the picture kinds: "questionImage" is not
// IMAGE_TYPE_Question.
inline constexpr QLatin1String MEDIACACHE_TYPE_QuestionImage = "questionImage"_L1;

// Calendar entries of the driving school, and the views of the calendar.
inline constexpr QLatin1String CALENDAR_EVENT_STATUS_Requested = "Requested"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_STATUS_Confirmed = "Confirmed"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_STATUS_CancelRequested = "CancelRequested"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_STATUS_Cancelled = "Cancelled"_L1;
// Denied and Cancelled are separate texts, as are CancelRequested and Requested, so a check for
// entries that no longer count or are still open needs two comparisons.
inline constexpr QLatin1String CALENDAR_EVENT_STATUS_Denied = "Denied"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_Holiday = "FT"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_Praxis = "ST"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_Theory = "TH"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_Simulator = "SIM"_L1;
// Exams have types of their own. Selecting CALENDAR_EVENT_TYPE_Praxis finds "ST" only and leaves
// the practical exams out; the same goes for theory, "TH", and its exam, "TP".
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_PraxisExam = "PP"_L1;
inline constexpr QLatin1String CALENDAR_EVENT_TYPE_TheoryExam = "TP"_L1;
inline constexpr QLatin1String CALENDAR_VIEW_Month = "month"_L1;
// Views are written in small letters, while status texts begin with a capital and types consist of
// capitals.
inline constexpr QLatin1String CALENDAR_VIEW_Week = "week"_L1;

// Minutes of one official unit of a practical lesson.
inline constexpr double PRAXIS_TRIP_OfficialDuration = 45;

// Documents that the driving school collects, and their status.
inline constexpr QLatin1String DOCUMENTS_STATUS_Check = "Check"_L1;
inline constexpr QLatin1String DOCUMENTS_STATUS_Complete = "Complete"_L1;
inline constexpr QLatin1String DOCUMENTS_STATUS_InspectionGranted = "InspectionGranted"_L1;
inline constexpr QLatin1String DOCUMENT_BiometricPhoto = "BiometricPhoto"_L1;
inline constexpr QLatin1String DOCUMENT_Passport = "Passport"_L1;
inline constexpr QLatin1String DOCUMENT_FirstAid = "FirstAid"_L1;
inline constexpr QLatin1String DOCUMENT_EyeTest = "EyeTest"_L1;
inline constexpr QLatin1String DOCUMENT_EyeReport = "EyeReport"_L1;
inline constexpr QLatin1String DOCUMENT_MedicalAttest = "MedicalAttest"_L1;
inline constexpr QLatin1String DOCUMENT_MedicalReport = "MedicalReport"_L1;
inline constexpr QLatin1String DOCUMENT_AssistantDrivingLicense = "AssistantDrivingLicense"_L1;
inline constexpr QLatin1String DOCUMENT_AssistantPassport = "AssistantPassport"_L1;
// The value is "Custom", which the name does not suggest. It stands among the document types, so
// code that goes through them will meet it as well.
inline constexpr QLatin1String DOCUMENT_PlaceHolderPicture = "Custom"_L1;

// How much of the student's balance the driving school shows.
inline constexpr QLatin1String BALANCING_None = "None"_L1;
// Three steps as texts, with no order that a comparison could use: "Detailed" sorts before
// "Simple". "At least simple" therefore means testing for two values.
inline constexpr QLatin1String BALANCING_Simple = "Simple"_L1;
inline constexpr QLatin1String BALANCING_Detailed = "Detailed"_L1;

// Kinds of reminders. A reminder's id is its kind plus the index of its licence class.
inline constexpr int NOTIFICATION_PraxisExam = 100;
// Kinds lie 100 apart, so an index may go from 0 to 99. Index 2 gives 202; dividing by 100 without
// the remainder leads back to kind 200, and the remainder is the index. An index of 100 would give
// 300, the first id of the second reminder.
inline constexpr int NOTIFICATION_DocumentsFirstReminder = 200;
inline constexpr int NOTIFICATION_DocumentsSecondReminder = 300;
inline constexpr int NOTIFICATION_DocumentsExamTaskRequestReminder = 400;
inline constexpr int NOTIFICATION_DocumentsExamTaskExpiryReminder = 500;
inline constexpr int NOTIFICATION_FirstLessonExamReminder = 600;
inline constexpr int NOTIFICATION_SecondLessonExamReminder = 700;
// The highest kind so far; its ids reach up to 899. Another kind has to be a further multiple of
// 100 to keep the ids apart.
inline constexpr int NOTIFICATION_EvalTopic3Reminder = 800;

// Push notifications.
inline constexpr QLatin1String PUSH_NOTIFICATION_NewMail = "NewMail"_L1;

// Evaluation questionnaires: when they are offered, and the types of their questions.
inline constexpr QLatin1String EVAL_POINT_Theory = "Theory"_L1;
inline constexpr QLatin1String EVAL_POINT_Practical = "Practical"_L1;
inline constexpr QLatin1String EVAL_POINT_Overall = "Overall"_L1;
inline constexpr int EVAL_QUESTION_TYPE_MultipleChoice = 1;
// Not to be mixed with the QUESTIONTYPE_ numbers. Multiple choice is 1 in both groups, but 2 is a
// numeric question there and a table here, and 3 is an open question there and a text here.
inline constexpr int EVAL_QUESTION_TYPE_RadioTable = 2;
inline constexpr int EVAL_QUESTION_TYPE_Text = 3;

// Dates in XML and in stored data: JJ is the hour from 0 to 23, NN the minute.
inline constexpr QLatin1String DATETIME_FORMAT = "DD.MM.YYYY JJ:NN"_L1;
// The first ten characters of DATETIME_FORMAT, so the date part looks the same in both: 5 March
// 2024, 14:07, is "05.03.2024 14:07" or "05.03.2024". The letters are not those of QDateTime,
// which would want "dd.MM.yyyy hh:mm". With the day in front, such texts do not sort by time.
inline constexpr QLatin1String DATE_FORMAT = "DD.MM.YYYY"_L1;

} // namespace Enum
