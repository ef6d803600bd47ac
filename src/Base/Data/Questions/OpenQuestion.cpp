#include "OpenQuestion.h"

#include "Enum.h"
#include "OpenQuestionVariant.h"

int OpenQuestion::type() const
{
    return Enum::QUESTIONTYPE_Open;
}

QuestionVariantBase *OpenQuestion::createVariant(const pugi::xml_node &element, int variantId)
{
    return new OpenQuestionVariant(this, element, variantId);
}
