/*
 * Takes keys and values from the configuration file or the launch options, sets up logging by them
 * and derives what depends on the edition or on the markers of the log-in. checkPrefix() cuts the
 * markers off a typed name and setPrefix() records them. From then on the first marker steers the
 * service addresses and turns on the beta functions, while the second turns on message boxes and
 * the rf mode. Null means that there is no marker; the accessors test for null, so empty text
 * would count as one.
 */
#include "ConfigContainer.h"

#include "Edition.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "MessageBoxLogger.h"
#include "StatusData.h"
#include "TraceLogger.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

namespace {

// Each entry must be a single character, because names are compared with them one character at a
// time.
const QStringList LoginPrefixes{Enum::LOGIN_PREFIX_LOCALHOST, Enum::LOGIN_PREFIX_DEBUG,
                                Enum::LOGIN_PREFIX_VARN_PRODUCTIVE, Enum::LOGIN_PREFIX_STAGING};

// Kept apart from the path because the address for videos puts another path after it.
constexpr QLatin1String LocalService = "http://localhost:8080"_L1;
constexpr QLatin1String ServicePath = "/Service.asmx?WSDL"_L1;

} // namespace

void ConfigContainer::loadFromXML(const pugi::xml_node &config)
{
    QList<std::pair<QString, QString>> parameters;
    // A missing value reads like an empty one.
    for (const pugi::xml_node &parameter : config.children())
        parameters.append({QString::fromUtf8(parameter.attribute("key").value()),
                           QString::fromUtf8(parameter.attribute("value").value())});
    const qsizetype count = load(parameters);
    Log4Flex::info(u"%1 configuration parameter(s) loaded from xml!"_s.arg(count));
}

void ConfigContainer::loadFromApplicationParameters(const QList<std::pair<QString, QString>> &parameters)
{
    load(parameters);
}

qsizetype ConfigContainer::load(const QList<std::pair<QString, QString>> &parameters)
{
    QStringList unknown;
    for (const auto &[key, value] : parameters)
        if (!set(key, value))
            unknown.append(key);
    // Logging comes after the whole list and before the warnings, so that these follow the new
    // switches wherever they stand in the list.
    setUpLogging();
    for (const QString &key : unknown)
        Log4Flex::warn(u"Unknown parameter '%1' detected!"_s.arg(key));
    StatusData::instance().checkProduct();
    enqueueDelayedChangeEvent();
    // With ten parameters and two unknown keys this gives 8. A known key that comes twice counts
    // twice.
    return parameters.size() - unknown.size();
}

void ConfigContainer::setUpLogging() const
{
    Log4Flex::isDebugLogEnabled = debugLogEnabled();
    Log4Flex::isInfoLogEnabled = infoLogEnabled;
    Log4Flex::isWarningLogEnabled = warningLogEnabled;
    Log4Flex::isErrorLogEnabled = errorLogEnabled;
    // This runs after each load and each change of markers; without the removal, loggers would
    // pile up and write every line several times.
    Log4Flex::removeAllLoggers();
    if (traceLoggerEnabled())
        Log4Flex::addLogger(std::make_shared<TraceLogger>());
    if (messageBoxLoggerEnabled())
        Log4Flex::addLogger(std::make_shared<MessageBoxLogger>());
}

bool ConfigContainer::tarnwickMR() const
{
    return applicationKey() == Enum::ApplicationKey_ZUKT;
}

bool ConfigContainer::gearling() const
{
    const QString &key = applicationKey();
    return key == Enum::ApplicationKey_BDLZ || key == Enum::ApplicationKey_HJMV ||
           key == Enum::ApplicationKey_BDLW;
}

bool ConfigContainer::corvelAskgrid() const
{
    return applicationKey() == Enum::ApplicationKey_GPYK || applicationKey() == Enum::ApplicationKey_GPYR;
}

QString ConfigContainer::checkPrefix(const QString &userName)
{
    // An empty name leaves the markers of the last log-in in force.
    if (userName.isEmpty())
        return userName;
    // Records the name as typed, with its markers.
    m_loginUserName = userName;
    const QString name = withoutPrefix(userName);
    // Cuts the bare name's length off the end, which leaves the markers: eight characters with a
    // bare name of six leave two.
    const QString markers = userName.chopped(name.size());
    // Of three or more markers the first and the last count. A missing one must be a null string,
    // not an empty one.
    setPrefix(markers.isEmpty() ? QString() : markers.first(1),
              markers.size() < 2 ? QString() : markers.last(1));
    return name;
}

QString ConfigContainer::withoutPrefix(const QString &userName)
{
    QString name = userName;
    // Takes off any number of markers, so a name made of nothing else becomes empty.
    while (LoginPrefixes.contains(name.left(1)))
        name.remove(0, 1);
    return name;
}

void ConfigContainer::setPrefix(const QString &first, const QString &second)
{
    m_loginPrefix = first;
    m_secondPrefix = second;
    // The second marker decides about the message box logger, so the loggers must be built anew.
    setUpLogging();
    enqueueDelayedChangeEvent();
}

QString ConfigContainer::httpServiceUrl() const
{
    // Without a marker the configured address holds. With one, the edition must offer the service
    // that it asks for, except for the local one, which any edition may use.
    if (m_loginPrefix.isNull())
        return m_httpServiceUrl;
    if (m_loginPrefix == Enum::LOGIN_PREFIX_LOCALHOST)
        return LocalService + ServicePath;

    const Edition &edition = Edition::of(*this);
    if (m_loginPrefix == Enum::LOGIN_PREFIX_DEBUG)
        return "https://development."_L1 + edition.name + ".example"_L1 + ServicePath;
    if (m_loginPrefix == Enum::LOGIN_PREFIX_STAGING && edition.stagingService)
        return "https://staging."_L1 + edition.name + ".example"_L1 + ServicePath;
    if (m_loginPrefix == Enum::LOGIN_PREFIX_VARN_PRODUCTIVE && edition.commonServices)
        return "https://productive.varn.example"_L1 + ServicePath;

    // Reached by a marker that the edition does not support. The message comes with each call, and
    // the configured address serves instead.
    showError(u"The prefix '%1' is not supported in this edition."_s.arg(m_loginPrefix));
    return m_httpServiceUrl;
}

QString ConfigContainer::httpEvalServiceUrl() const
{
    if (m_loginPrefix.isNull())
        return m_httpEvalServiceUrl;
    // Any marker leads to the common service, whichever it is; an edition without common services
    // gets a null address.
    return Edition::of(*this).commonServices ? "https://evaluation.varn.example"_L1 + ServicePath : QString();
}

QString ConfigContainer::httpVotingServiceUrl() const
{
    if (m_loginPrefix.isNull())
        return m_httpVotingServiceUrl;
    return Edition::of(*this).commonServices ? "https://voting.varn.example"_L1 + ServicePath : QString();
}

QString ConfigContainer::httpVimeoApiUrl() const
{
    const Edition &edition = Edition::of(*this);
    const QString host = edition.filmService;
    QString service;
    if (m_loginPrefix == Enum::LOGIN_PREFIX_LOCALHOST)
        service = LocalService;
    else if (m_loginPrefix == Enum::LOGIN_PREFIX_DEBUG)
        service = "https://development"_L1 + host.sliced(host.indexOf(u'.'));
    else if (euBkfApp && edition.professionalDrivers)
        service = u"https://training.brindlecheck.example"_s;
    else
        service = "https://"_L1 + host;
    return service + "/INetService/vimeo/{0}"_L1;
}

bool ConfigContainer::debugLogEnabled() const
{
    return VarnApplication::isDebugBuild();
}

bool ConfigContainer::traceLoggerEnabled() const
{
    return debugLogEnabled();
}

bool ConfigContainer::messageBoxLoggerEnabled() const
{
    return m_messageBoxLoggerEnabled || !m_secondPrefix.isNull();
}

bool ConfigContainer::rfMode() const
{
    // A second marker keeps the mode on, even after setRfMode(false).
    return m_rfMode || !m_secondPrefix.isNull();
}

void ConfigContainer::setRfMode(bool value)
{
    // The change is announced only if assign() returns true.
    if (assign(m_rfMode, value))
        enqueueDelayedChangeEvent();
}

void ConfigContainer::setAnswerShuffle(bool value)
{
    if (assign(answerShuffle, value))
        enqueueDelayedChangeEvent();
}

void ConfigContainer::setStartWithRegister(bool value)
{
    if (assign(startWithRegister, value))
        enqueueDelayedChangeEvent();
}

bool ConfigContainer::betaFeatures() const
{
    return m_betaFeatures || !m_loginPrefix.isNull();
}

QString ConfigContainer::page(const QString &configured, const QString &path) const
{
    // An empty path gives the start page of the edition's site. The name of the edition becomes
    // part of the host, so it has to be valid there.
    return configured.isEmpty() ? u"https://www."_s + Edition::of(*this).name + u".example"_s + path
                                : configured;
}

QStringList ConfigContainer::ebookLanguages() const
{
    // The test for empty text lets the edition's own list through; splitting it would give one
    // language without a name.
    return m_ebookLanguages().isEmpty() ? Edition::of(*this).ebookLanguages : m_ebookLanguages().split(u';');
}

#include "moc_ConfigContainer.cpp"
