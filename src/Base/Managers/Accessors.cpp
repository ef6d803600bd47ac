#include "Accessors.h"

#include "IScreenServices.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"

StatusManager &status()
{
    return StatusManager::instance();
}

RequestManager &requests()
{
    return RequestManager::instance();
}

IScreenServices &screen()
{
    return IScreenServices::instance();
}

const Edition &edition()
{
    return SessionData::edition();
}

ConfigContainer &config()
{
    return SessionData::config();
}

SettingContainer &settings()
{
    return SessionData::settings();
}

ApplicationFeatureContainer &features()
{
    return SessionData::applicationFeatures();
}

Student &student()
{
    return SessionData::student();
}
