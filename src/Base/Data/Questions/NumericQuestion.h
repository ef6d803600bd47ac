#pragma once

#include "QuestionBase.h"

/// A question answered with one or two numbers.
class NumericQuestion : public QuestionBase
{
public:
    using QuestionBase::QuestionBase;

    int type() const override;

protected:
    QuestionVariantBase *createVariant(const pugi::xml_node &element, int variantId) override;
};
