#pragma once

#include <QString>

/// The kinds of requests. Each is also the name of the RequestManager signal that announces requests of its
/// kind.
namespace RequestEvent {

using namespace Qt::StringLiterals;

inline const QString LOADED_COMMON_DATA = u"loadedCommonData"_s;
inline const QString RELOADED_COMMON_DATA = u"reloadedCommonData"_s;
inline const QString LOADED_EXAMSIMULATION_DATA = u"loadedExamSimulationData"_s;
inline const QString LOADED_INFOPAGE_DATA = u"loadedInfoPageData"_s;
inline const QString LOADED_LEARNINGAID_DATA = u"loadedLearningAidData"_s;
inline const QString LOADED_AUDIOBOOK_DATA = u"loadedAudioBookData"_s;
inline const QString LOADED_SMARTQUESTIONHELP_DATA = u"loadedSmartQuestionHelpData"_s;
inline const QString LOADED_PRACTICALMODULE_DATA = u"loadedPracticalModuleData"_s;
inline const QString LOADED_PRACTICALPACKAGE_DATA = u"loadedPracticalPackageData"_s;
inline const QString LOADED_360VIDEOS_DATA = u"loaded360VideosData"_s;
inline const QString LOADED_PRESENTATION_SYSTEM_EXAM_DATA = u"loadedPresentationSystemExamData"_s;
inline const QString LOADED_BLENDEDLEARNING_DATA = u"loadedBlendedLearningData"_s;
inline const QString SAVED_ANSWERS = u"savedAnswers"_s;
inline const QString SAVED_SETTINGS = u"savedSettings"_s;
inline const QString SAVED_THEORYLESSONSELECTION = u"savedTheoryLessonSelection"_s;
inline const QString REGISTER_EMAIL_CHECKED = u"registerEmailChecked"_s;
inline const QString REGISTER_ACCOUNT_CREATED = u"registerAccountCreated"_s;
inline const QString REGISTER_CREATE_ACCOUNT_FAILED = u"registerCreateAccountFailed"_s;
inline const QString ACCOUNT_DELETED = u"accountDeleted"_s;
inline const QString DELETE_ACCOUNT_FAILED = u"deleteAccountFailed"_s;
inline const QString PRACTICESTART_PERMITTED = u"permittedPracticeStart"_s;
inline const QString SEARCH_EBOOK_PAGE = u"searchedEbookPage"_s;
inline const QString TOKEN_RECEIVED = u"tokenReceived"_s;
inline const QString DOCUMENT_URL_RECEIVED = u"DocumentUrlReceived"_s;
inline const QString PASSWORDREMINDER = u"passwordReminder"_s;
inline const QString LOADED_MANAGEMENTSTATUS_DATA = u"loadedManagementStatusData"_s;
inline const QString SAVED_LESSONSTATUS = u"savedLessonStatus"_s;
inline const QString SAVED_DOCUMENTSTATUS = u"savedDocumentStatus"_s;
inline const QString LOADED_CALENDAR_DATA = u"loadedCalendarData"_s;
inline const QString SAVED_APPOINTMENT = u"savedAppointment"_s;
inline const QString CANCELED_APPOINTMENT = u"canceledAppointment"_s;
inline const QString LOADED_UPLOADDOCUMENTSTATUS_DATA = u"loadedUploadDocumentStatusData"_s;

} // namespace RequestEvent
