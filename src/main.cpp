#include "Accessors.h"
#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "Edition.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FileUtil.h"
#include "GetText.h"
#include "HttpCall.h"
#include "IKeychain.h"
#include "IScreenServices.h"
#include "IViewer.h"
#include "Preloader.h"
#include "Screens.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "WheelhouseAndroid.h"
#include "Xml.h"

#include <QCommandLineParser>
#include <QFile>
#include <QRegularExpression>
#include <QStandardPaths>
#include <QUrl>

#include <cstdio>

using namespace Qt::StringLiterals;

namespace {

/// The warnings of the QML files so far; each names its file.
int s_warningCount = 0;
QtMessageHandler s_defaultHandler = nullptr;

void countWarnings(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    if (type != QtDebugMsg && type != QtInfoMsg && message.contains("qrc:/"_L1))
        ++s_warningCount;
    s_defaultHandler(type, context, message);
}

/// Any program could read it in the list of processes, so it is no option; nor do programs that this one
/// starts get it.
QString takePassword()
{
    const QString password = qEnvironmentVariable("APP_PASSWORD");
    qunsetenv("APP_PASSWORD");
    return password;
}

/// Tablets show these in a window.
bool isWindow(const QString &state)
{
    return QStringList{u"SmartQuestionHelp"_s, Enum::STATE_Documents, Enum::STATE_TheoryLesson,
                       Enum::STATE_Calendar}
        .contains(state);
}

/// Once the session is there, leads to the screen of that state.
void showScreen(const QString &state, WheelhouseAndroid &program)
{
    auto *wait = new QObject(&program);
    QObject::connect(&status(), &StatusManager::stateChanged, wait, [wait, state, &program] {
        if (!SessionData::isLoaded())
            return;
        wait->deleteLater();
        program.callInXFrames(1, &program, [state] {
            if (!isWindow(state) && !IViewer::instance()->hasScreen(state)) {
                qCritical("There is no screen %s", qPrintable(state));
                return QGuiApplication::exit(1);
            }
            // The learning progress does not open above the offer to download pictures.
            if (status().isAt(Screen::WayIn))
                status().returnToStartScreen();
            Screens::open(state);
        });
    });
}

bool isShown(const QString &state)
{
    if (state == "Dashboard"_L1)
        return status().showDashboard();
    return status().isIn({state}) || (isWindow(state) && screen().isPopUpVisible());
}

/// Writes a picture of that screen, or of the first one, and ends the program; without a file it only looks
/// whether all is well.
void photograph(const QString &state, const QString &file, WheelhouseAndroid &program, int looks = 10)
{
    // What the first frames put off has happened then, and the first pictures have come.
    program.callInXFrames(file.isEmpty() ? 10 : 60, &program, [=, &program] {
        const bool hasArrived = state.isEmpty() || isShown(state);
        // It may need an answer of the service.
        if (!hasArrived && SessionData::isLoaded() && looks > 0)
            return photograph(state, file, program, looks - 1);
        if (!hasArrived && SessionData::isLoaded())
            qCritical("This student cannot open the screen %s", qPrintable(state));
        else if (!hasArrived)
            qCritical("The log-in did not succeed.");
        const QImage picture = program.window().grabWindow();
        const bool isWell = (file.isEmpty() || picture.save(file)) && hasArrived && s_warningCount == 0;
        if (file.isEmpty() && isWell)
            puts("All is well");
        QGuiApplication::exit(isWell ? 0 : 1);
    });
}

const QString OwnConfiguration = u"sandreef/config.xml"_s;

/// What an administrator or the user has set for the installed program; null where nobody has.
QString findConfiguration()
{
    return QStandardPaths::locate(QStandardPaths::GenericConfigLocation, OwnConfiguration);
}

/// The addresses that the program ships with belong to nobody: without others no log-in can succeed. Nor can
/// it with one that would send the password for everybody to read.
void checkService()
{
    const QUrl service(config().httpServiceUrl());
    const QString folder = QStandardPaths::writableLocation(QStandardPaths::GenericConfigLocation);
    if (service.host().endsWith(".example"_L1)) {
        screen().showMessage({.message = getText(u"Error.NoService"_s, folder + u'/' + OwnConfiguration)});
    } else if (service.scheme() == "http"_L1 && !HttpCall::isProtected(service)) {
        qCritical("The address of the learning service has to begin with https://");
        // A log-in at the start has failed with the same message.
        if (!screen().isPopUpVisible())
            showError(getText(u"Error.ServiceNotProtected"_s));
    }
}

/// False when the file is missing or no configuration.
bool loadConfiguration(const QString &path)
{
    QFile file(path);
    const auto document = file.open(QIODevice::ReadOnly) ? Xml::parseShared(file.readAll()) : nullptr;
    if (document)
        config().loadFromXML(document->document_element());
    return document != nullptr;
}

} // namespace

int main(int argc, char **argv)
{
    const QStringList arguments(argv + 1, argv + argc);
    const bool selfTest = arguments.contains("--self-test"_L1);
    if (selfTest || !arguments.filter(QRegularExpression(u"^(-h|--help.*)$"_s)).isEmpty())
        qputenv("QT_QPA_PLATFORM", "offscreen");
    s_defaultHandler = qInstallMessageHandler(countWarnings);
    EventLoop application(argc, argv);
    // Desktops find the window's icon by it.
    QGuiApplication::setDesktopFileName(u"sandreef"_s);

    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({
        {u"form"_s, u"The form of the screens: tablet, phone or desktop."_s, u"form"_s},
        {u"system"_s, u"The operating system to stand in for, such as Android."_s, u"name"_s},
        {u"language"_s, u"The language by its key, such as EN or AR."_s, u"key"_s},
        {u"user"_s, u"Log in at once, with the password in the environment variable APP_PASSWORD."_s,
         u"login"_s},
        {u"screen"_s, u"Go to this screen after the log-in, such as MediaItemCache: a state of the app."_s,
         u"state"_s},
        {u"config"_s,
         u"A file with the addresses of the services and other values of the configuration. Without this option it is sandreef/config.xml in ~/.config or /etc/xdg."_s,
         u"file"_s, findConfiguration()},
        {u"param"_s, u"A value of the configuration; can be repeated."_s, u"name=value"_s},
        {u"self-test"_s, u"Show the first screen without a display. Fails on any warning."_s},
        {u"screenshot"_s, u"Write a picture of the first screen, or that of --screen, and end."_s, u"file"_s},
    });
    options.process(application);

    loadConfiguration(u":/config.xml"_s);
    const QString ownValues = options.value(u"config"_s);
    if (!ownValues.isEmpty() && !loadConfiguration(ownValues)) {
        qCritical("%s is no configuration", qPrintable(ownValues));
        // Without the option somebody may have started it from the menu, and is told in the window.
        if (options.isSet(u"config"_s))
            return 1;
    }
    const QString password = takePassword();
    QList<std::pair<QString, QString>> parameters;
    if (options.isSet(u"user"_s))
        parameters = {{u"username"_s, options.value(u"user"_s)}, {u"encryptedPassword"_s, password}};
    const QStringList values = options.values(u"param"_s);
    for (const QString &value : values)
        parameters.append({value.section(u'=', 0, 0), value.section(u'=', 1)});
    config().loadFromApplicationParameters(parameters);
    FileUtil::nameApplication(edition().title);
    if (options.isSet(u"system"_s))
        DeviceCapabilities::device.operatingSystem = options.value(u"system"_s);

    const QString form = options.value(u"form"_s);
    using Form = MobileApplication::Form;
    WheelhouseAndroid program(form == "phone"_L1     ? Form::Phone
                              : form == "tablet"_L1  ? Form::Tablet
                              : form == "desktop"_L1 ? Form::Desktop
                                                     : Form::Any);
    if (options.isSet(u"language"_s)) {
        // The account has a language of its own.
        const auto choose = [&] {
            SessionData::stringTable().setActiveLanguageKey(options.value(u"language"_s));
        };
        QObject::connect(&status(), &StatusManager::stateChanged, &program, choose, Qt::SingleShotConnection);
    }
    if (options.isSet(u"screen"_s))
        showScreen(options.value(u"screen"_s), program);
    const bool isShow = selfTest || options.isSet(u"screenshot"_s);
    NoKeychain noKeychain;
    // A picture shows no focus.
    if (isShow)
        SkinnedComponent::setKeyboardAtWork(false);
    program.startup(isShow ? &noKeychain : nullptr);

    if (isShow) {
        QObject::connect(program.preloader(), &QObject::destroyed, &program, [&] {
            photograph(options.value(u"screen"_s), selfTest ? QString() : options.value(u"screenshot"_s),
                       program);
        });
    } else {
        QObject::connect(program.preloader(), &QObject::destroyed, &program, checkService);
    }
    return application.exec();
}
