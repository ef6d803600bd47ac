#pragma once

#include "IRequest.h"

#include <pugixml.hpp>

/// What an upload of answers carries, and which parts of the learning state come back with the confirmation.
struct AnswerUpload
{
    pugi::xml_node result;   // runs of the main product
    pugi::xml_node nvResult; // runs of the professional-driver products
    bool showLoading = true;

    bool studentData = false;
    bool topicTree = false;
    bool topicTree2 = false;
    bool questionnaires = false;
    bool practiceByKnowledge = false;
    bool examStatistic = false;
    bool forcedExamStatistic = false;
    bool nvStudentData = false;
    bool bgqTopicTree = false;
    bool bkfTopicTree = false;
    bool nvExamStatistic = false;
};

struct RequestOptions
{
    /// The student waits for it.
    bool showLoading = true;
};

/// The requests that the learner's data make. None may be made in offline mode.
class IRequestManager
{
public:
    virtual ~IRequestManager() = default;

    static IRequestManager &instance();

    virtual bool hasWaitingRequests() const = 0;

    virtual IRequest *loadExamSimulations(int count) = 0;
    virtual IRequest *obtainPracticeStartPermission(int practiceType, double practiceId,
                                                    const QString &examSimulationId) = 0;
    /// Without a loading screen nobody waits, and nobody is told when it fails.
    virtual IRequest *saveAnswers(const AnswerUpload &upload) = 0;
    /// Asks how the service knows an exam, before answers go there. It fails as they do.
    virtual IRequest *checkExam(const QString &id, bool showLoading) = 0;
    /// The student waits from now on for a request that was made without a loading screen, and decides what
    /// follows when it fails.
    virtual void showLoading(IRequest &request) = 0;
    /// Sends the changed settings at once; any request takes them along.
    virtual IRequest *saveSettings(RequestOptions options = {}) = 0;
    /// The same where nothing depends on it: there is no request offline, nor when nothing has changed.
    void sendSettings(RequestOptions options = {.showLoading = false});
    virtual IRequest *requestToken(const QString &key, const QString &parameter = {}) = 0;

    // For the driving school
    virtual IRequest *loadLessonStatus(RequestOptions options = {}) = 0;
    virtual IRequest *loadDocumentsData(RequestOptions options = {}) = 0;
    virtual IRequest *loadCalendarData(bool schedule, const pugi::xml_node &timeTable = {},
                                       const pugi::xml_node &timeSlots = {}) = 0;
    /// Nobody has to wait while the device keeps what is sent until the service has it, nor to decide what
    /// follows a failure.
    virtual IRequest *saveLessonStatus(const pugi::xml_node &status, bool isKept = false) = 0;
    virtual IRequest *saveDocumentStatus(const pugi::xml_node &status, bool isKept = false) = 0;
    /// New messages, and marks of older ones. Either may be an empty element, which does not travel.
    virtual IRequest *saveMessages(const pugi::xml_node &messages, const pugi::xml_node &marks) = 0;

    /// Opens the address that a token request has led to. Whoever reads it on its way is logged in as the
    /// student, so that one without encryption stays closed.
    virtual void openWithToken(const QUrl &address) = 0;
};
