#include "Hint1Page.h"

#include "Edition.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QString Hint1Page::icon() const
{
    return SessionData::edition().shortHelpInBook ? u"iconHint"_s : u"iconHint1"_s;
}

#include "moc_Hint1Page.cpp"
