#pragma once

#include <QtGlobal>

#include <memory>

class QuestionBase;
struct ExamModel;

/// What runs are judged by. The app looks it up in the session, a learning service in its own catalogue, so
/// that both come to the same results.
class QuestionMaterial
{
public:
    virtual ~QuestionMaterial() = default;

    /// Null when there is no such question.
    virtual std::shared_ptr<QuestionBase> findQuestion(int productId, qint64 questionId) const = 0;
    /// Null for an exam that no model was used for.
    virtual std::shared_ptr<const ExamModel> findExamModel(double examModelId) const = 0;

    /// That of the student who is logged in. In an edition that keeps exam questions apart, they belong to
    /// it.
    static const QuestionMaterial &ofSession();
};
