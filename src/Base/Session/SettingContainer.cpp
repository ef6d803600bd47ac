#include "SettingContainer.h"

#include "Xml.h"

using namespace Qt::StringLiterals;

void SettingContainer::loadFromXML(const pugi::xml_node &settings)
{
    resetKeys();
    for (const pugi::xml_node &setting : settings.children())
        set(Xml::text(setting, "Key").replace(u'_', u'.'), Xml::text(setting, "Value"));
    m_isLoaded = true;
    enqueueDelayedChangeEvent();
}

void SettingContainer::cleanup()
{
    resetKeys();
    m_isLoaded = false;
}

PendingSettings SettingContainer::pendingSettings() const
{
    return {};
}

void SettingContainer::saveUpdatedSetting(const QString &, const QString &)
{
    if (m_isLoaded)
        enqueueDelayedChangeEvent();
}

QString SettingContainer::toText(bool value)
{
    return value ? u"true"_s : u"false"_s;
}

#include "moc_SettingContainer.cpp"
