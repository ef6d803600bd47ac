#pragma once

#include "MCQuestion.h"

/// A question with exactly one right answer.
class SCQuestion : public MCQuestion
{
public:
    using MCQuestion::MCQuestion;

    int type() const override;
    QString licenseClassesText() const override;

protected:
    QuestionVariantBase *createVariant(const pugi::xml_node &element, int variantId) override;
};
