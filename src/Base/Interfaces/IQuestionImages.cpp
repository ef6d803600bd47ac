#include "IQuestionImages.h"

#include "IQuestionContainer.h"

namespace {

class NoImages : public IQuestionImages
{
    void prepare(IQuestionContainer &questions) override { questions.gotoPractice(); }
    void setFavorVariants(bool) override {}
};

IQuestionImages *s_images = nullptr;

} // namespace

IQuestionImages &IQuestionImages::instance()
{
    static NoImages none;
    return s_images ? *s_images : none;
}

void IQuestionImages::install(IQuestionImages *images)
{
    s_images = images;
}
