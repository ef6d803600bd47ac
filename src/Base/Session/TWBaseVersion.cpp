/*
 * Picks the version label: a fixed text where both the configuration and the edition call for it,
 * else the running edition's own.
 */
#include "TWBaseVersion.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QString TWBaseVersion::versionString()
{
    if (SessionData::config().euBkfApp() && SessionData::edition().professionalDrivers)
        return u"2.3.266 - 23.11.2022"_s;
    return deviceInfoVersionString();
}

QString TWBaseVersion::deviceInfoVersionString()
{
    return SessionData::edition().version;
}
