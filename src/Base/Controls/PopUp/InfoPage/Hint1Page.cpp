#include "Hint1Page.h"

#include "ConfigContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QString Hint1Page::icon() const
{
    return SessionData::config().gearling() ? u"iconHint"_s : u"iconHint1"_s;
}

#include "moc_Hint1Page.cpp"
