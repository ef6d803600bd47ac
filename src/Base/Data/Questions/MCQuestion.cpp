/*
 * Reports the multiple-choice type and builds its variants from XML elements.
 */
#include "MCQuestion.h"

#include "Enum.h"
#include "MCQuestionVariant.h"

int MCQuestion::type() const
{
    return Enum::QUESTIONTYPE_MultipleChoice;
}

bool MCQuestion::formula() const
{
    // A missing attribute reads as empty, hence false.
    return element().attribute("IsFormula").value() == std::string_view("True");
}

QuestionVariantBase *MCQuestion::createVariant(const pugi::xml_node &element, int variantId)
{
    return new MCQuestionVariant(this, element, variantId);
}
