#include "EvalManager.h"

#include "Accessors.h"
#include "Enum.h"
#include "EvalService.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Student.h"
#include "StudentTime.h"
#include "UnsentChanges.h"
#include "WhileHere.h"
#include "Xml.h"

#include <QUuid>

#include <algorithm>
#include <cmath>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// What the settings say of the questionnaire about a part of the training.
struct EvalTopic
{
    QString type;
    bool isStarted;
    void (SettingContainer::*setStarted)(bool);
    void (SettingContainer::*setFinished)(bool);
};

EvalTopic topicOf(const QString &point)
{
    using Settings = SettingContainer;
    if (point == EVAL_POINT_Theory)
        return {settings().evalPoint1Type(), settings().evalTopic1Started, &Settings::setEvalTopic1Started,
                &Settings::setEvalTopic1Finished};
    if (point == EVAL_POINT_Practical)
        return {settings().evalPoint2Type, settings().evalTopic2Started, &Settings::setEvalTopic2Started,
                &Settings::setEvalTopic2Finished};
    return {settings().evalPoint3Type(), settings().evalTopic3Started, &Settings::setEvalTopic3Started,
            &Settings::setEvalTopic3Finished};
}

/// Ids travel as 32-bit numbers; what lies beyond them wraps.
qint32 toInt(double value)
{
    return std::isnan(value) ? 0 : qint32(qint64(value));
}

} // namespace

EvalManager &EvalManager::instance()
{
    // Never deleted: the network it may still use ends with the application.
    static auto *const manager = new EvalManager;
    return *manager;
}

EvalManager::EvalManager()
{
    connect(&StudentTime::instance(), &StudentTime::ended, this, &EvalManager::reset);
}

void EvalManager::reset()
{
    // An answer that still comes belongs to nobody.
    if (m_call) {
        std::exchange(m_call, nullptr)->disconnect(this);
        screen().hideLoading();
    }
    // The next student may have another service.
    if (m_service)
        std::exchange(m_service, nullptr)->deleteLater();
    m_questions.clear();
    m_answers.clear();
    m_choices.clear();
    m_currentIndex = 0;
    m_isSubmitted = false;
}

// The service

void EvalManager::follow(SoapCall *call, const std::function<void(const SoapCall &)> &onSuccess,
                         const QString &unclearKey)
{
    m_call = call;
    screen().showLoading();
    connect(call, &SoapCall::finished, this, [this, call, onSuccess, unclearKey] {
        m_call = nullptr;
        screen().hideLoading();
        const bool isUnclear = call->obstacle() == HttpCall::Obstacle::Line && !call->serviceNotReady();
        if (isUnclear && !unclearKey.isNull())
            return showError(getText(unclearKey));
        if (!call->succeeded())
            return showError(call->obstacle() == HttpCall::Obstacle::Server
                                 ? getText(u"Error.EvalServiceFault"_s, call->error())
                                 : getText(HttpCall::adviceKey(call->obstacle())));
        const QString result = call->field(u"Result"_s);
        if (result != "Success"_L1)
            return showError(getText(u"Error.EvalServiceError"_s, result));
        onSuccess(*call);
    });
}

void EvalManager::startPoint(const QString &point)
{
    if (m_startRequest)
        return;
    const EvalTopic topic = topicOf(point);
    const auto start = whileHere([this, point] { startQuestionnaire(point, topicOf(point).type); });
    if (topic.isStarted)
        return start();
    if (status().refusesOffline(this, [this, point] { startPoint(point); }))
        return;
    (settings().*topic.setStarted)(true);
    m_startRequest = requests().saveSettings();
    connect(m_startRequest, &Request::done, this, [this, start] {
        m_startRequest.clear();
        start();
    });
}

void EvalManager::startQuestionnaire(const QString &point, const QString &type)
{
    if (m_call)
        return;
    if (!m_service)
        m_service = new EvalService(this);
    follow(m_service->GetQuestionnaire({.DrivingSchoolId = qint32(student().drivingSchoolId()),
                                        .EvalPoint = point,
                                        .EvalType = type,
                                        .Languages = student().languages()}),
           whileHere([this, point](const SoapCall &call) { show(point, call.field(u"Data"_s)); }));
}

void EvalManager::show(const QString &point, const QString &document)
{
    // Of a damaged document there is nothing, rather than a part.
    pugi::xml_document parsed;
    Xml::parse(parsed, document.toUtf8());
    const pugi::xml_node questionnaire = parsed.document_element();
    m_point = point;
    m_questionnaireId = Xml::number(questionnaire, "questionnaireId", 0);
    m_questions.clear();
    m_answers.clear();
    m_currentIndex = 0;
    m_isSubmitted = false;
    for (const pugi::xml_node &element : Xml::Elements(questionnaire)) {
        const auto question = std::make_shared<EvalQuestion>(element);
        const double type = question->type();
        if (type == EVAL_QUESTION_TYPE_MultipleChoice || type == EVAL_QUESTION_TYPE_RadioTable ||
            type == EVAL_QUESTION_TYPE_Text)
            m_questions.append(question);
        else
            Log4Flex::error(u"Unknown question type "_s + StringUtil::fromNumber(type));
    }
    m_choices = QList<QList<double>>(m_questions.size());
    if (m_questions.isEmpty())
        return showError(getText(u"Error.EvalEmptyQuestionList"_s));
    restore();
    status().goToState(STATE_EvalQuestion);
    enqueueDelayedChangeEvent();
}

void EvalManager::leave(const std::function<void()> &discard)
{
    askToSubmit({.noLabel = getText(u"MessageBox.Discard"_s),
                 .cancelLabel = getText(u"EvalStatus.Continue"_s),
                 .closesOnOutsideClick = true,
                 .no = [this, discard] {
                     forget();
                     discard();
                 }});
}

// The copy on the device

void EvalManager::keep()
{
    pugi::xml_document document;
    pugi::xml_node copy = document.append_child("Questionnaire");
    Xml::setAttribute(copy, "QuestionnaireId", StringUtil::fromNumber(m_questionnaireId));
    Xml::setAttribute(copy, "Key", m_key);
    Xml::setAttribute(copy, "Question", QString::number(m_currentIndex));
    for (const AnswerEntry &entry : std::as_const(m_answers)) {
        pugi::xml_node answer = copy.append_child("Answer");
        Xml::setAttribute(answer, "AnswerId", QString::number(entry.AnswerId));
        Xml::setAttribute(answer, "Selected", entry.Selected ? u"true"_s : u"false"_s);
        Xml::setAttribute(answer, "Value", QString::number(entry.Value));
        if (!entry.Text.isNull())
            Xml::setAttribute(answer, "Text", entry.Text);
    }
    UnsentChanges::instance().add(student().accountKey(), UnsentChanges::QUESTIONNAIRES, copy, m_point);
}

void EvalManager::restore()
{
    m_key = QUuid::createUuid().toString(QUuid::WithoutBraces);
    for (const UnsentChange &change : copies()) {
        const pugi::xml_document document = change.document();
        const pugi::xml_node copy = document.document_element();
        // The school may have another questionnaire by now.
        if (Xml::number(copy, "QuestionnaireId", 0) != m_questionnaireId)
            continue;
        m_key = Xml::text(copy, "Key");
        m_currentIndex = std::clamp(Xml::integer(copy, "Question"), 0, int(m_questions.size()) - 1);
        for (const pugi::xml_node &answer : copy.children())
            m_answers.append({.AnswerId = Xml::integer(answer, "AnswerId"),
                              .Selected = Xml::flag(answer, "Selected"),
                              .Value = Xml::integer(answer, "Value"),
                              .Text = Xml::text(answer, "Text")});
    }
    for (qsizetype index = 0; index < m_questions.size(); ++index) {
        for (const auto &answer : m_questions[index]->answers()) {
            if (getMCAnswerState(answer->answerId()))
                m_choices[index].append(answer->answerId());
        }
    }
}

void EvalManager::forget()
{
    UnsentChanges::instance().confirm(student().accountKey(), UnsentChanges::QUESTIONNAIRES, copies());
}

QList<UnsentChange> EvalManager::copies() const
{
    QList<UnsentChange> copies =
        UnsentChanges::instance().list(student().accountKey(), UnsentChanges::QUESTIONNAIRES);
    copies.removeIf([this](const UnsentChange &copy) { return copy.subject != m_point; });
    return copies;
}

void EvalManager::askToSubmit(MessageRequest message)
{
    // What is on its way can no longer be discarded.
    if (m_call)
        return;
    emit saveComment();
    message.message = getText(u"EvalStatus.SendQuestionnaire"_s);
    if (std::ranges::any_of(m_questions, [this](const auto &question) { return isUnanswered(*question); }))
        message.message.prepend(getText(u"EvalStatus.UnansweredQuestions"_s) + u' ');
    message.yesLabel = getText(u"Command.Submit"_s);
    message.yes = [this] { submit(); };
    screen().showMessage(message);
}

bool EvalManager::isUnanswered(const EvalQuestion &question) const
{
    const auto isGiven = [this](const auto &answer) {
        const AnswerEntry *entry = findEntry(answer->answerId());
        return entry && entry->isGiven();
    };
    // Each row of a table asks something of its own.
    if (question.type() == EVAL_QUESTION_TYPE_RadioTable && !question.answers().isEmpty())
        return !std::ranges::all_of(question.answers(), isGiven);
    QList<std::shared_ptr<EvalAnswer>> answers;
    if (question.type() != EVAL_QUESTION_TYPE_Text)
        answers = question.answers();
    if (question.comment())
        answers += question.comment();
    // Where there is nothing to answer, nothing is missing.
    return !answers.isEmpty() && std::ranges::none_of(answers, isGiven);
}

void EvalManager::submit()
{
    if (m_call || !m_service)
        return;
    QList<AnswerEntry> given;
    std::ranges::copy_if(m_answers, std::back_inserter(given), &AnswerEntry::isGiven);
    SoapCall *call = m_service->SubmitAnswers({.QuestionnaireId = toInt(m_questionnaireId),
                                               .DrivingSchoolId = qint32(student().drivingSchoolId()),
                                               .LicenseClasses = student().licenseClasses(),
                                               .Answers = given});
    // Nobody learns from it who the student is.
    call->setKey(m_key.toLatin1());
    follow(
        call,
        [this, showAward = whileHere([] { status().switchToState(STATE_EvalAward); })](const SoapCall &) {
            onSubmitted();
            showAward();
        },
        u"Error.EvalUnclear"_s);
}

void EvalManager::onSubmitted()
{
    forget();
    (settings().*topicOf(m_point).setFinished)(true);
    requests().sendSettings();
    m_isSubmitted = true;
}

// Questions

double EvalManager::percentage() const
{
    return m_questions.isEmpty() ? 0 : (m_currentIndex + 1) * 100.0 / double(m_questions.size());
}

bool EvalManager::back()
{
    if (m_currentIndex <= 0)
        return false;
    --m_currentIndex;
    keep();
    enqueueDelayedChangeEvent();
    return true;
}

bool EvalManager::next()
{
    if (m_currentIndex >= m_questions.size() - 1) {
        // The second tap of two asks nothing more.
        if (!screen().isPopUpVisible())
            askToSubmit({.noLabel = getText(u"MessageBox.Cancel"_s)});
        return false;
    }
    ++m_currentIndex;
    keep();
    enqueueDelayedChangeEvent();
    return true;
}

// Answers

const AnswerEntry *EvalManager::findEntry(double answerId) const
{
    const auto found = std::ranges::find(m_answers, toInt(answerId), &AnswerEntry::AnswerId);
    return found == m_answers.end() ? nullptr : &*found;
}

AnswerEntry &EvalManager::entry(double answerId)
{
    const auto found = std::ranges::find(m_answers, toInt(answerId), &AnswerEntry::AnswerId);
    return found == m_answers.end() ? m_answers.emplaceBack(AnswerEntry{.AnswerId = toInt(answerId)})
                                    : *found;
}

void EvalManager::setMCAnswerState(double answerId, bool selected)
{
    const auto question = currentQuestion();
    if (!question)
        return;
    entry(answerId).Selected = selected;
    QList<double> &choices = m_choices[m_currentIndex];
    choices.removeOne(answerId);
    if (selected)
        choices.append(answerId);
    if (double(choices.size()) > question->maxAnswers())
        entry(choices.takeFirst()).Selected = false;
    keep();
    enqueueDelayedChangeEvent();
}

bool EvalManager::getMCAnswerState(double answerId) const
{
    const AnswerEntry *entry = findEntry(answerId);
    return entry && entry->Selected;
}

void EvalManager::setRTAnswerState(double answerId, double value)
{
    entry(answerId).Value = std::isnan(value) ? -1 : toInt(value);
    keep();
}

double EvalManager::getRTAnswerState(double answerId) const
{
    const AnswerEntry *entry = findEntry(answerId);
    return entry && entry->Value > -1 ? entry->Value : std::nan("");
}

void EvalManager::setCommentAnswerState(double answerId, const QString &text)
{
    entry(answerId).Text = text;
    keep();
}

QString EvalManager::getCommentAnswerState(double answerId) const
{
    const AnswerEntry *entry = findEntry(answerId);
    return entry ? entry->Text : QString();
}

#include "moc_EvalManager.cpp"
