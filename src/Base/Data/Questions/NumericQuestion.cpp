/*
 * Reports the numeric question type and builds a variant from the XML element handed in.
 */
#include "NumericQuestion.h"

#include "Enum.h"
#include "NumericQuestionVariant.h"

int NumericQuestion::type() const
{
    return Enum::QUESTIONTYPE_Numeric;
}

QuestionVariantBase *NumericQuestion::createVariant(const pugi::xml_node &element, int variantId)
{
    return new NumericQuestionVariant(this, element, variantId);
}
