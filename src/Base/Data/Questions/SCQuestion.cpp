#include "SCQuestion.h"

#include "Enum.h"
#include "SCQuestionVariant.h"

using namespace Qt::StringLiterals;

int SCQuestion::type() const
{
    return Enum::QUESTIONTYPE_SingleChoice;
}

QString SCQuestion::licenseClassesText() const
{
    QString text = MCQuestion::licenseClassesText();
    for (const auto &[name, shown] : {std::pair("bGQ_LKW"_L1, "Lkw"_L1), std::pair("bGQ_Bus"_L1, "Bus"_L1)}) {
        if (const qsizetype place = text.indexOf(name); place >= 0)
            text.replace(place, name.size(), shown);
    }
    return text;
}

QuestionVariantBase *SCQuestion::createVariant(const pugi::xml_node &element, int variantId)
{
    return new SCQuestionVariant(this, element, variantId);
}
