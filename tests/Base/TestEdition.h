#pragma once

#include "ConfigContainer.h"
#include "SessionData.h"
#include "StatusManager.h"

/// Makes the app the edition of that application key, with the defaults of everything else; null is the base
/// edition.
inline void setEdition(const QString &applicationKey)
{
    SessionData::config().resetKeys();
    SessionData::config().set(QStringLiteral("applicationKey"), applicationKey);
    StatusManager::instance().checkProduct();
}
