#include "SharedObjectDataCache.h"

#include "Enum.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"
#include "UnsentChanges.h"
#include "Xml.h"

namespace {

/// Material that was never stored is never loaded.
bool isSame(const QString &stored, const QString &loaded)
{
    return !stored.isNull() && stored == loaded;
}

QString owner()
{
    return SessionData::student().accountKey();
}

} // namespace

bool SharedObjectDataCache::loadQMVData()
{
    return isSame(SessionData::settings().localQMVIdentifier(), m_loadedQMVIdentifier);
}

bool SharedObjectDataCache::loadNVQMVData()
{
    return isSame(SessionData::settings().localNVQMVIdentifier(), m_loadedNVQMVIdentifier);
}

void SharedObjectDataCache::loadPracticeData(const std::function<bool(const pugi::xml_node &)> &addPending)
{
    for (const UnsentChange &change : UnsentChanges::instance().list(owner(), UnsentChanges::PRACTICE)) {
        try {
            const auto document = Xml::parseShared(change.data);
            if (!addPending(document->document_element()))
                deletePracticeData(change.timestamp);
        } catch (const std::exception &error) {
            Log4Flex::error(error);
        }
    }
}

bool SharedObjectDataCache::savePracticeData(qint64 timestamp, const pugi::xml_node &run)
{
    return UnsentChanges::instance().save(owner(), UnsentChanges::PRACTICE, timestamp, run);
}

bool SharedObjectDataCache::appendPracticeData(qint64 timestamp, const pugi::xml_node &changes)
{
    return UnsentChanges::instance().append(owner(), UnsentChanges::PRACTICE, timestamp, changes);
}

void SharedObjectDataCache::deletePracticeData(qint64 timestamp)
{
    UnsentChanges::instance().remove(owner(), UnsentChanges::PRACTICE, timestamp);
}
