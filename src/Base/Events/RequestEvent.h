/*
 * Carries the name of a finished request to its listeners, together with a copy of one response
 * element. A listener compares type() with the constants and then, where the response has such an
 * element, reads its attributes through the accessors. These work without a payload too, since
 * they start from an empty node in that case.
 */
#pragma once

#include <QString>

#include <memory>

#include <pugixml.hpp>

/// Tells that the response to a request has been handled: all of its elements have reached their containers.
/// The type is the one the request was made with.
class RequestEvent
{
public:
    // The constants only point to literals; passing one to the constructor makes a QString of it.
    // The constructor takes any text, so a misspelt type goes unnoticed and simply matches no
    // constant.
    static constexpr QLatin1String COMMAND_RESET_DATA_CONTAINER_COMPLETED{
        "commandResetDataContainerCompleted"};
    static constexpr QLatin1String LOADED_COMMON_DATA{"loadedCommonData"};
    // Differs from the type above, so a listener that has to act on both must compare with both.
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
    // Failure has a type of its own here, so waiting for the created account alone would miss it.
    static constexpr QLatin1String REGISTER_CREATE_ACCOUNT_FAILED{"registerCreateAccountFailed"};
    static constexpr QLatin1String ACCOUNT_DELETED{"accountDeleted"};
    // As with registering, a listener needs this type as well as the one for success.
    static constexpr QLatin1String DELETE_ACCOUNT_FAILED{"deleteAccountFailed"};
    // The words stand in another order than in the constant's name, so the text cannot be derived
    // from the name.
    static constexpr QLatin1String PRACTICESTART_PERMITTED{"permittedPracticeStart"};
    static constexpr QLatin1String SEARCH_EBOOK_PAGE{"searchedEbookPage"};
    static constexpr QLatin1String TOKEN_RECEIVED{"tokenReceived"};
    static constexpr QLatin1String FACEBOOK_LOGIN{"facebookLogin"};
    // The only value here that begins with a capital; comparison is case-sensitive, so the
    // spelling matters.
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

    // Has an empty type and no document; tokenResponse() checks for that before it reads.
    RequestEvent() = default;
    /// The payload is copied: the response may be gone when the event arrives.
    explicit RequestEvent(const QString &type, const pugi::xml_node &payload = {});

    // The reference is valid only as long as the event.
    const QString &type() const { return m_type; }

    /// The first token or document address of the response, or the error response; an empty node without one.
    pugi::xml_node tokenResponse() const;
    QString tokenResult() const;
    /// Empty when the response names no address.
    QString tokenUrl() const;
    int resultCode() const;
    // Empty when the response has no such attribute or there is no payload.
    QString errorMessage() const;

private:
    QString m_type;
    // Copies of an event share this one document, which is const so that none can change it for
    // the others. Nodes from tokenResponse() point into it and are valid while one of the copies
    // lives.
    std::shared_ptr<const pugi::xml_document> m_payload;
};
