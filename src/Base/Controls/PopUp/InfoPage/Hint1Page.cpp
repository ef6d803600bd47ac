#include "Hint1Page.h"

#include "Accessors.h"
#include "Edition.h"

using namespace Qt::StringLiterals;

QString Hint1Page::icon() const
{
    return edition().shortHelpInBook ? u"iconHint"_s : u"iconHint1"_s;
}

#include "moc_Hint1Page.cpp"
