/*
 * Loads a theme's XML from the cache, the service or the copy kept of an earlier download, and
 * answers questions about it by key. setCurrentTheme() starts load(), whose result passes through
 * onFileLoaded() into the document; loaded() tells that loading has ended, even without a theme.
 * The parse methods search the document through getEntry() and give the caller's default, or no
 * fill, when the key is missing.
 */
#include "ThemePackage.h"

#include "Accessors.h"
#include "AirThemeCache.h"
#include "ConfigContainer.h"
#include "FileUtil.h"
#include "Log4Flex.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Xml.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

// Repeats after the first request: with 3, four requests can fail before load() turns to the kept
// copy.
constexpr int MAX_RELOADS = 3;
/// The start of the app waits for the theme.
constexpr auto LOAD_LIMIT = 5s;

/// The theme's file as it last came from the service.
QString keptFile(const QString &name)
{
    return FileUtil::join(FileUtil::applicationStorageDirectory(), {u"themes"_s, name + u".xml"_s});
}

quint32 color(const pugi::xml_node &node)
{
    return quint32(Xml::integer(node, "value"));
}

} // namespace

ThemePackage::ThemePackage(const QStringList &availableThemes, const QString &drivingSchoolTheme)
    : m_availableThemes(availableThemes)
{
    // loadTheme() falls back to the first name, so the place at the front makes the school's theme
    // the default.
    if (!drivingSchoolTheme.isEmpty() && !m_availableThemes.contains(drivingSchoolTheme))
        m_availableThemes.prepend(drivingSchoolTheme);
}

void ThemePackage::loadTheme(bool selectionLocked, const QString &chosenTheme)
{
    if (!selectionLocked && !chosenTheme.isNull())
        setCurrentTheme(chosenTheme);
    else if (!m_availableThemes.isEmpty())
        setCurrentTheme(m_availableThemes.first());
    else
        emit loaded();
}

void ThemePackage::setCurrentTheme(const QString &name)
{
    // An empty name equals the null one that stands here at first, so without the second test a
    // first call with it would return without loaded().
    if (m_currentTheme == name && !m_currentTheme.isNull())
        return;
    Log4Flex::info(u"Loading theme '%1'!"_s.arg(name));
    m_currentTheme = name;
    m_theme.reset();
    m_themeReloadCount = 0;
    // A call still running would otherwise store and show the former theme's file under the new
    // name, which its handler reads from m_currentTheme.
    delete m_call;
    load();
}

QString ThemePackage::themeFolder() const
{
    return settings().uriTheme() + QLatin1String(VERSION_PATH) + m_currentTheme + u'/';
}

void ThemePackage::load()
{
    if (AirThemeCache::isThemeCached(m_currentTheme)) {
        onFileLoaded(FileUtil::read(AirThemeCache::getThemePath(m_currentTheme).toLocalFile()));
        return;
    }
    // Without the service the app looks as it did with it.
    const auto loadKept = [this] {
        const QByteArray file = FileUtil::read(keptFile(m_currentTheme));
        if (file.isNull())
            emit loaded();
        else
            onFileLoaded(file);
    };
    if (status().offlineMode())
        return loadKept();
    const QString address = themeFolder() + m_currentTheme + u".xml"_s;
    m_call = HttpCall::get(QUrl::fromEncoded(QUrl::toPercentEncoding(address, "!*'();/?:&=+$,#@")),
                           LOAD_LIMIT, this);
    connect(m_call, &HttpCall::finished, this, [this, loadKept] {
        if (m_call->succeeded()) {
            FileUtil::replace(keptFile(m_currentTheme), m_call->body());
            onFileLoaded(m_call->body());
        } else if (m_themeReloadCount < MAX_RELOADS) {
            // Going through load() again checks the cache and the offline mode anew, so either can
            // end the repeats early.
            ++m_themeReloadCount;
            load();
        } else {
            Log4Flex::error(u"The theme '%1' cannot be loaded: %2"_s.arg(m_currentTheme, m_call->error()));
            loadKept();
        }
    });
}

void ThemePackage::onFileLoaded(const QByteArray &file)
{
    pugi::xml_document theme;
    // Damage is only logged, since whoever waits for loaded() must go on.
    if (!Xml::parse(theme, file))
        Log4Flex::error(u"The file of the theme '%1' is damaged"_s.arg(m_currentTheme));
    loadFromXML(std::move(theme));
}

void ThemePackage::loadFromXML(pugi::xml_document theme)
{
    m_theme = std::move(theme);
    emit loaded();
}

pugi::xml_node ThemePackage::getEntry(const QString &key) const
{
    const QByteArray name = key.toUtf8();
    for (const pugi::xml_node &group : m_theme.document_element()) {
        if (const auto entry = group.find_child_by_attribute("key", name))
            return entry;
    }
    return {};
}

void ThemePackage::updateEntry(const pugi::xml_node &entry)
{
    pugi::xml_node old = getEntry(Xml::text(entry, "key"));
    if (!old)
        return;
    // The group is needed after the old node is gone, and the new entry is copied because it
    // belongs to the caller's document. It lands at the end of the group, as getEntry() goes by
    // key and not by place.
    pugi::xml_node group = old.parent();
    group.remove_child(old);
    group.append_copy(entry);
}

quint32 ThemePackage::parseColor(const QString &key, quint32 defaultColor) const
{
    const pugi::xml_node entry = getEntry(key);
    return entry ? color(entry) : defaultColor;
}

std::optional<Fill> ThemePackage::parseFill(const QString &key) const
{
    const pugi::xml_node entry = getEntry(key);
    const QString type = Xml::text(entry, "type");
    if (type == "solid"_L1) {
        const pugi::xml_node part = entry.child("Color");
        return Fill(color(part), Xml::number(part, "alpha", 0));
    }
    if (type != "linear"_L1 && type != "radial"_L1)
        return {};
    Fill fill(type == "linear"_L1 ? Fill::Type::Linear : Fill::Type::Radial,
              Xml::number(entry, "rotation", 0), {});
    for (const pugi::xml_node &stop : Xml::Elements(entry))
        fill.entries.append({color(stop), Xml::number(stop, "ratio", 0), Xml::number(stop, "alpha", 0)});
    return fill;
}

bool ThemePackage::parseBoolean(const QString &key, bool defaultFlag) const
{
    const pugi::xml_node entry = getEntry(key);
    // Only the exact text "True" counts; "true" or "1" gives false, not the default.
    return entry ? Xml::text(entry, "value") == "True"_L1 : defaultFlag;
}

double ThemePackage::parseNumber(const QString &key, double defaultNumber) const
{
    const pugi::xml_node entry = getEntry(key);
    return entry ? Xml::number(entry, "value", 0) : defaultNumber;
}

QString ThemePackage::parseUrl(const QString &key, const QString &defaultUrl) const
{
    const pugi::xml_node entry = getEntry(key);
    if (!entry)
        return defaultUrl;
    // The preview's address gets its slash here, while themeFolder() already ends in one.
    return (config().preview() ? config().previewUrl() + u'/' : themeFolder()) + Xml::text(entry, "src");
}

#include "moc_ThemePackage.cpp"
