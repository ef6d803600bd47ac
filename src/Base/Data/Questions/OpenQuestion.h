#pragma once

#include "QuestionBase.h"

/// A question answered in the student's own words, which the student rates.
class OpenQuestion : public QuestionBase
{
public:
    using QuestionBase::QuestionBase;

    int type() const override;

protected:
    QuestionVariantBase *createVariant(const pugi::xml_node &element, int variantId) override;
};
