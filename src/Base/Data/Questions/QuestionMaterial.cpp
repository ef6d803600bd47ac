#include "QuestionMaterial.h"

#include "Edition.h"
#include "ExamModelContainer.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"

namespace {

class SessionMaterial : public QuestionMaterial
{
public:
    std::shared_ptr<QuestionBase> findQuestion(int productId, qint64 questionId) const override
    {
        const auto question = SessionData::getQuestionsByProductId(productId).getQuestion(questionId);
        if (!question && SessionData::edition().ownExamQuestions)
            return SessionData::getMRExamQuestions().getQuestion(questionId);
        return question;
    }
    std::shared_ptr<const ExamModel> findExamModel(double examModelId) const override
    {
        return SessionData::examModelContainer().getExamModel(examModelId);
    }
};

} // namespace

const QuestionMaterial &QuestionMaterial::ofSession()
{
    static const SessionMaterial material;
    return material;
}
