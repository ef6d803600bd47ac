#pragma once

#include "AnswerEntry.h"
#include "DelayedActionCollector.h"
#include "EvalQuestion.h"

#include <QPointer>

#include <functional>

class EvalService;
struct MessageRequest;
class Request;
class SoapCall;
struct UnsentChange;

/// Runs a questionnaire in which the student rates the training: loads it, keeps the answers, asks before it
/// sends them, and marks that part of the training as rated. What is not sent waits on the device for the
/// student's next visit.
///
/// change() tells of another question and of other choices.
class EvalManager : public DelayedActionCollector
{
    Q_OBJECT

public:
    static EvalManager &instance();

    /// Opens the questionnaire of a part of the training, one of the EVAL_POINT_ values. Before the first
    /// time, the service learns that the student has started it.
    void startPoint(const QString &point);
    /// Loads the questionnaire and opens it, unless another call is on its way.
    void startQuestionnaire(const QString &point, const QString &type);

    const QList<std::shared_ptr<EvalQuestion>> &questions() const { return m_questions; }
    int currentIndex() const { return m_currentIndex; }
    /// Null while there is none.
    std::shared_ptr<EvalQuestion> currentQuestion() const { return m_questions.value(m_currentIndex); }
    /// How far the student is, the question on the screen included.
    double percentage() const;
    /// The service has the answers.
    bool isSubmitted() const { return m_isSubmitted; }

    // Both are true when there is another question now.
    bool back();
    /// Behind the last question the student is asked whether to send.
    bool next();

    /// Whoever leaves the questionnaire is asked whether to send the answers, or to discard them and do this,
    /// or to go on with them.
    void leave(const std::function<void()> &discard);

    // The answers to the question on the screen
    /// One choice too many takes the earliest one back.
    void setMCAnswerState(double answerId, bool selected);
    bool getMCAnswerState(double answerId) const;
    /// The chosen column of a table's row; NaN for none.
    void setRTAnswerState(double answerId, double value);
    double getRTAnswerState(double answerId) const;
    void setCommentAnswerState(double answerId, const QString &text);
    QString getCommentAnswerState(double answerId) const;

signals:
    /// The student is about to be asked whether to send: whoever takes a comment hands it over.
    void saveComment();

private:
    EvalManager();

    void reset();
    /// The key is that of what to say when no answer came, though the service may have got the call.
    void follow(SoapCall *call, const std::function<void(const SoapCall &)> &onSuccess,
                const QString &unclearKey = {});
    void show(const QString &point, const QString &document);
    void keep();
    void restore();
    void forget();
    QList<UnsentChange> copies() const;
    void askToSubmit(MessageRequest message);
    void submit();
    void onSubmitted();
    bool isUnanswered(const EvalQuestion &question) const;

    const AnswerEntry *findEntry(double answerId) const;
    AnswerEntry &entry(double answerId);

    /// Made for the first call.
    EvalService *m_service = nullptr;
    SoapCall *m_call = nullptr;
    QPointer<Request> m_startRequest;

    QString m_point;
    double m_questionnaireId = 0;
    QList<std::shared_ptr<EvalQuestion>> m_questions;
    int m_currentIndex = 0;
    /// In the order in which the student first touched them.
    QList<AnswerEntry> m_answers;
    /// The choices of each question, the earliest first.
    QList<QList<double>> m_choices;
    /// The service knows these answers by it, however often they are sent.
    QString m_key;
    bool m_isSubmitted = false;
};
