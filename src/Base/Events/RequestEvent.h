#pragma once

#include <QString>

<<<<<<< HEAD
#include <memory>

#include <pugixml.hpp>

/// Tells that the response to a request has been handled: all of its elements have reached their containers.
/// The type is the one the request was made with.
class RequestEvent
{
public:
    static constexpr QLatin1String COMMAND_RESET_DATA_CONTAINER_COMPLETED{
        "commandResetDataContainerCompleted"};
    static constexpr QLatin1String LOADED_COMMON_DATA{"loadedCommonData"};
    static constexpr QLatin1String RELOADED_COMMON_DATA{"reloadedCommonData"};
    static constexpr QLatin1String LOADED_EXAMSIMULATION_DATA{"loadedExamSimulationData"};
    static constexpr QLatin1String LOADED_INFOPAGE_DATA{"loadedInfoPageData"};
    static constexpr QLatin1String LOADED_LEARNINGAID_DATA{"loadedLearningAidData"};
    static constexpr QLatin1String LOADED_AUDIOBOOK_DATA{"loadedAudioBookData"};
    static constexpr QLatin1String LOADED_SMARTQUESTIONHELP_DATA{"loadedSmartQuestionHelpData"};
    static constexpr QLatin1String LOADED_PRACTICALMODULEMENU_DATA{"loadedPracticalModuleMenuData"};
    static constexpr QLatin1String LOADED_PRACTICALMODULE_DATA{"loadedPracticalModuleData"};
    static constexpr QLatin1String LOADED_PERCEPTIONQUESTION_DATA{"loadedPerceptionQuestionData"};
    static constexpr QLatin1String LOADED_PRACTICALPACKAGEMENU_DATA{"loadedPracticalPackageMenuData"};
    static constexpr QLatin1String LOADED_PRACTICALPACKAGE_DATA{"loadedPracticalPackageData"};
    static constexpr QLatin1String LOADED_360VIDEOS_DATA{"loaded360VideosData"};
    static constexpr QLatin1String LOADED_PRESENTATION_SYSTEM_EXAM_DATA{"loadedPresentationSystemExamData"};
    static constexpr QLatin1String LOADED_BLENDEDLEARNING_DATA{"loadedBlendedLearningData"};
    static constexpr QLatin1String SAVED_ANSWERS{"savedAnswers"};
    static constexpr QLatin1String SAVED_SETTINGS{"savedSettings"};
    static constexpr QLatin1String SAVED_THEORYLESSONSELECTION{"savedTheoryLessonSelection"};
    static constexpr QLatin1String REGISTER_EMAIL_CHECKED{"registerEmailChecked"};
    static constexpr QLatin1String REGISTER_ACCOUNT_CREATED{"registerAccountCreated"};
    static constexpr QLatin1String REGISTER_CREATE_ACCOUNT_FAILED{"registerCreateAccountFailed"};
    static constexpr QLatin1String ACCOUNT_DELETED{"accountDeleted"};
    static constexpr QLatin1String DELETE_ACCOUNT_FAILED{"deleteAccountFailed"};
    static constexpr QLatin1String PRACTICESTART_PERMITTED{"permittedPracticeStart"};
    static constexpr QLatin1String SEARCH_EBOOK_PAGE{"searchedEbookPage"};
    static constexpr QLatin1String TOKEN_RECEIVED{"tokenReceived"};
    static constexpr QLatin1String FACEBOOK_LOGIN{"facebookLogin"};
    static constexpr QLatin1String DOCUMENT_URL_RECEIVED{"DocumentUrlReceived"};
    static constexpr QLatin1String CHANGEPASSWORD{"changePassword"};
    static constexpr QLatin1String PASSWORDREMINDER{"passwordReminder"};
    static constexpr QLatin1String LOADED_MANAGEMENTSTATUS_DATA{"loadedManagementStatusData"};
    static constexpr QLatin1String LOADED_LESSONSTATUS_DATA{"loadedLessonStatusData"};
    static constexpr QLatin1String SAVED_LESSONSTATUS{"savedLessonStatus"};
    static constexpr QLatin1String LOADED_DOCUMENTSTATUS_DATA{"loadedDocumentStatusData"};
    static constexpr QLatin1String SAVED_DOCUMENTSTATUS{"savedDocumentStatus"};
    static constexpr QLatin1String LOADED_CALENDAR_DATA{"loadedCalendarData"};
    static constexpr QLatin1String SAVED_APPOINTMENT{"savedAppointment"};
    static constexpr QLatin1String CANCELED_APPOINTMENT{"canceledAppointment"};
    static constexpr QLatin1String LOADED_UPLOADDOCUMENTSTATUS_DATA{"loadedUploadDocumentStatusData"};

    RequestEvent() = default;
    /// The payload is copied: the response may be gone when the event arrives.
    explicit RequestEvent(const QString &type, const pugi::xml_node &payload = {});

    const QString &type() const { return m_type; }

    /// The first token or document address of the response, or the error response; an empty node without one.
    pugi::xml_node tokenResponse() const;
    QString tokenResult() const;
    /// Empty when the response names no address.
    QString tokenUrl() const;
    int resultCode() const;
    QString errorMessage() const;

private:
    QString m_type;
    std::shared_ptr<const pugi::xml_document> m_payload;
};
=======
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
>>>>>>> 0b53097
