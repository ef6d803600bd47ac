#include "TWBaseVersion.h"

#include "ConfigContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QString TWBaseVersion::versionString()
{
    const ConfigContainer &config = SessionData::config();
    if (config.euBkfApp() && !config.corvelAskgrid() && !config.gearling())
        return u"2.3.266 - 23.11.2022"_s;
    return deviceInfoVersionString();
}

QString TWBaseVersion::deviceInfoVersionString()
{
    const ConfigContainer &config = SessionData::config();
    if (config.corvelAskgrid())
        return u"1.5.266"_s;
    if (config.gearling())
        return u"3.9.266 - 23.11.2022"_s;
    if (config.tarnwickMR())
        return u"1.2.266 - 23.11.2022"_s;
    return u"4.7.266 - 23.11.2022"_s;
}
