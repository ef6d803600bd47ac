#pragma once

#include "QuestionBase.h"

/// A question of which any number of answers may be right.
class MCQuestion : public QuestionBase
{
public:
    using QuestionBase::QuestionBase;

    int type() const override;
    /// The answers are formulas.
    bool formula() const;

protected:
    QuestionVariantBase *createVariant(const pugi::xml_node &element, int variantId) override;
};
