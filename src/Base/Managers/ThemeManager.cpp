/*
 * Turns the names of the catalogue into the fills that hold now, depending on the theme, the
 * product and the area, and signals when the answers may have changed. fill() seeks the first
 * entry that holds, and read() gets its value from the package or from the entry itself; entries()
 * and traceTheme() do so for whole groups. initialize() puts a new package in place unless loading
 * is off, and the package's loaded() leads to changed() and initialized(). The background picture
 * follows the product and the settings, not the theme.
 */
#include "ThemeManager.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "FlashShaderUtil.h"
#include "IHostPage.h"
#include "Log4Flex.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "ThemeCatalogue.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

constexpr QLatin1String CURRENT_AREA{"currentArea"};

bool isProfessionalDriverProduct()
{
    const int product = status().currentProductId();
    return product == Enum::PRODUCT_BGQ || product == Enum::PRODUCT_BKF || product == Enum::PRODUCT_EUBKF ||
           product == Enum::PRODUCT_ProfessionalDriverNews;
}

bool holds(ThemeEntry::Condition condition)
{
    switch (condition) {
    case ThemeEntry::Always:
        return true;
    case ThemeEntry::ProfessionalDriver:
        return isProfessionalDriverProduct();
    case ThemeEntry::Edition:
        return edition().ownLook;
    }
    Q_UNREACHABLE();
}

/// Of several entries of a name the first that holds.
QList<const ThemeEntry *> currentEntries(const ThemeGroup &group)
{
    QList<const ThemeEntry *> entries;
    for (const ThemeEntry &entry : group.entries) {
        // Comparing with the last name taken is enough only while entries of one name stand side
        // by side. With a professional-driver entry before a general one of the same name, such a
        // product takes the first and skips the second; for other products the first does not hold
        // and the second is taken.
        const bool isNew = entries.isEmpty() || qstrcmp(entries.last()->name, entry.name) != 0;
        if (isNew && holds(entry.condition))
            entries += &entry;
    }
    return entries;
}

QString keyOf(const ThemeEntry &entry)
{
    QString name = QString::fromLatin1(entry.key ? entry.key : entry.name);
    // An entry for these products named "mainAreaFill", without a key of its own, is sought as
    // "professionalDriverMainAreaFill".
    if (entry.condition == ThemeEntry::ProfessionalDriver) {
        name[0] = name[0].toUpper();
        name.prepend("professionalDriver"_L1);
    }
    return name;
}

/// A colour or a linear gradient.
void writeFill(pugi::xml_node entry, const Fill &fill)
{
    const bool isSolid = fill.type == Fill::Type::Solid;
    Xml::setAttribute(entry, "type", isSolid ? u"solid"_s : u"linear"_s);
    if (!isSolid)
        Xml::setNumber(entry, "rotation", fill.rotation);
    for (const Fill::Entry &part : fill.entries) {
        pugi::xml_node color = entry.append_child("Color");
        Xml::setNumber(color, "value", part.color);
        Xml::setNumber(color, "alpha", part.alpha);
        if (!isSolid)
            Xml::setNumber(color, "ratio", part.ratio);
    }
}

} // namespace

ThemeManager &ThemeManager::instance()
{
    static ThemeManager manager;
    return manager;
}

ThemeManager::ThemeManager()
{
    // An empty package makes sure that there is one to ask before the first log-in; it answers
    // with the defaults.
    setPackage(std::make_unique<ThemePackage>());
    connect(&status(), &StatusManager::areaChanged, this, &ThemeManager::onAreaChanged);
    connect(&status(), &StatusManager::productChanged, this, &ThemeManager::changed);
    connect(&status(), &StatusManager::productChanged, this, &ThemeManager::backgroundChanged);
    if (IHostPage *page = IHostPage::instance(); page && config().preview()) {
        page->addCallback(u"initializeThemePreview"_s,
                          [this](const QString &text) { initializeThemePreview(text); });
        page->addCallback(u"updateThemePreview"_s, [this](const QString &text) { updateThemePreview(text); });
    }
}

void ThemeManager::setPackage(std::unique_ptr<ThemePackage> package)
{
    // Deleting the old package also ends its connection to this object. The new one must be
    // connected before it is told to load, because loaded() can come from within that call.
    m_package = std::move(package);
    m_currentArea = u"noneArea"_s;
    connect(m_package.get(), &ThemePackage::loaded, this, [this] {
        emit changed();
        completeInitialization();
    });
}

void ThemeManager::initialize()
{
    m_initialized = false;
    m_backgrounds = features().availableBackgroundsV3();
    const QString schoolBackground = settings().drivingSchoolBackgroundV3();
    if (!schoolBackground.isNull() && !m_backgrounds.contains(schoolBackground))
        m_backgrounds.prepend(schoolBackground);
    emit backgroundChanged();

    // No package is loaded here: the present one stays, and in the preview the page hands a theme
    // to initializeThemePreview().
    if (config().preview() || !config().themeLoadingEnabled()) {
        completeInitialization();
        return;
    }
    setPackage(
        std::make_unique<ThemePackage>(features().availableThemesV3(), settings().drivingSchoolThemeV3()));
    m_package->loadTheme(settings().themeSelectionLockedV3(), settings().currentThemeV3());
}

void ThemeManager::completeInitialization()
{
    // loaded() comes again with later changes of theme, but initialized() may follow only once
    // after each initialize().
    if (std::exchange(m_initialized, true))
        return;
    Log4Flex::info("ThemeManager initialized!");
    emit initialized();
}

QString ThemeManager::currentBackground() const
{
    return isProfessionalDriverProduct() ? QString(DEFAULT_PROFESSIONAL_DRIVER_BACKGROUND)
                                         : settings().currentBackgroundV3();
}

void ThemeManager::setCurrentBackground(const QString &name)
{
    // Compared with the stored choice, not with currentBackground(): under a professional-driver
    // product that is a fixed picture, while the choice is still stored for other products.
    if (settings().currentBackgroundV3() == name)
        return;
    settings().setCurrentBackgroundV3(name);
    emit backgroundChanged();
}

void ThemeManager::onAreaChanged()
{
    // These names stand in for "currentArea" in fill(), so they must be what the catalogue's names
    // begin with.
    switch (status().currentArea()) {
    case Enum::AREA_Main:
        m_currentArea = u"mainArea"_s;
        break;
    case Enum::AREA_Praxis:
        m_currentArea = u"praxisArea"_s;
        break;
    case Enum::AREA_Additional:
        m_currentArea = u"additionalArea"_s;
        break;
    case Enum::AREA_ProfessionalDriver:
        m_currentArea = u"professionalDriverArea"_s;
        break;
    default:
        m_currentArea = u"noneArea"_s;
    }
}

void ThemeManager::initializeThemePreview(const QString &text)
{
    pugi::xml_document theme;
    // Parsed before the package is replaced, so unreadable text leaves the present theme in force.
    if (!Xml::parse(theme, text.toUtf8())) {
        Log4Flex::error("The previewed theme is no XML");
        return;
    }
    setPackage(std::make_unique<ThemePackage>());
    m_package->loadFromXML(std::move(theme));
}

void ThemeManager::updateThemePreview(const QString &text)
{
    pugi::xml_document entry;
    if (!Xml::parse(entry, text.toUtf8())) {
        Log4Flex::error("The previewed theme entry is no XML");
        return;
    }
    // updateEntry() copies the entry, which ends with this method's document, and emits nothing,
    // hence the signal here.
    m_package->updateEntry(entry.document_element());
    emit changed();
}

Fill ThemeManager::read(const ThemeEntry &entry) const
{
    switch (entry.kind) {
    case ThemeEntry::Color:
        return m_package->parseColor(keyOf(entry), entry.value.entries.first().color);
    case ThemeEntry::Filled:
        return m_package->parseFill(keyOf(entry)).value_or(entry.value);
    case ThemeEntry::Fixed:
        return entry.value;
    case ThemeEntry::Hatching:
        return FlashShaderUtil::createShaderFilter(entry.value.entries.first().color);
    case ThemeEntry::SameAs:
        // Going through fill() applies the conditions and the theme to the named entry too.
        // Entries that name each other in a circle would never end.
        return fill(keyOf(entry));
    }
    Q_UNREACHABLE();
}

Fill ThemeManager::fill(const QString &name) const
{
    // In the main area "currentAreaFill" becomes "mainArea" + "Fill", so "mainAreaFill" is sought.
    const QString sought =
        name.startsWith(CURRENT_AREA) ? m_currentArea + name.mid(CURRENT_AREA.size()) : name;
    for (const ThemeGroup &group : themeCatalogue()) {
        for (const ThemeEntry &entry : group.entries) {
            if (sought == QLatin1String(entry.name) && holds(entry.condition))
                return read(entry);
        }
    }
    // Reached also when entries of that name exist but none of their conditions hold.
    throw std::logic_error("The theme has no entry " + name.toStdString());
}

QHash<QString, Fill> ThemeManager::entries() const
{
    QHash<QString, Fill> entries;
    for (const ThemeGroup &group : themeCatalogue()) {
        const auto current = currentEntries(group);
        for (const ThemeEntry *entry : current) {
            // insert() replaces, whereas fill() takes the first entry, so a name must stay within
            // one group for both to agree.
            entries.insert(QString::fromLatin1(entry->name), read(*entry));
        }
    }
    return entries;
}

quint32 ThemeManager::getProductFontColor(const QString &command)
{
    return getProductArrowFill(command).entries.first().color;
}

Fill ThemeManager::getProductFill(const QString &command)
{
    // Roadlens has a colour of its own only here; its arrow and font get 0x183E7A.
    return command == Enum::COMMAND_Roadlens ? Fill(0xA42F2D) : getProductArrowFill(command);
}

Fill ThemeManager::getProductArrowFill(const QString &command)
{
    const bool isForProfessionalDrivers = command == Enum::COMMAND_BrindleCheck ||
                                          command == Enum::COMMAND_FurtherTraining ||
                                          command == Enum::COMMAND_ProfessionalDriverNews;
    return isForProfessionalDrivers ? 0x75B62C : 0x183E7A;
}

void ThemeManager::traceTheme() const
{
    if (!Log4Flex::isDebugLogEnabled)
        return;
    pugi::xml_document document;
    pugi::xml_node theme = document.append_child("Theme");
    Xml::setAttribute(theme, "label", ThemePackage::currentTheme());
    for (const ThemeGroup &group : themeCatalogue()) {
        if (!group.key)
            continue;
        pugi::xml_node groupNode = theme.append_child("Group");
        Xml::setAttribute(groupNode, "key", QString::fromLatin1(group.key));
        const auto entries = currentEntries(group);
        for (const ThemeEntry *entry : entries) {
            const bool isColor = entry->kind == ThemeEntry::Color;
            const Fill fill = read(*entry);
            if (fill.type == Fill::Type::Radial) {
                Log4Flex::error("Not implemented!");
                return;
            }
            // The node's name follows the kind of entry, not the value: a single colour of a
            // Filled entry is a "Gradient" of type "solid", which parseFill() tells by that type.
            pugi::xml_node node = groupNode.append_child(isColor ? "Color" : "Gradient");
            Xml::setAttribute(node, "key", QString::fromLatin1(entry->name));
            if (isColor)
                Xml::setNumber(node, "value", fill.entries.first().color);
            else
                writeFill(node, fill);
        }
    }
    Log4Flex::debug(LogMessage::xml(Xml::toString(theme)));
}

#include "moc_ThemeManager.cpp"
