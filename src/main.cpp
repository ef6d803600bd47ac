#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "EventLoop.h"
#include "Preloader.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "WheelhouseAndroid.h"
#include "Xml.h"

#include <QCommandLineParser>
#include <QFile>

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

/// False when the file is missing or no configuration.
bool loadConfiguration(const QString &path)
{
    QFile file(path);
    const auto document = file.open(QIODevice::ReadOnly) ? Xml::parseShared(file.readAll()) : nullptr;
    if (document)
        SessionData::config().loadFromXML(document->document_element());
    return document != nullptr;
}

} // namespace

int main(int argc, char **argv)
{
    const QStringList arguments(argv + 1, argv + argc);
    const bool selfTest = arguments.contains("--self-test"_L1);
    if (selfTest)
        qputenv("QT_QPA_PLATFORM", "offscreen");
    s_defaultHandler = qInstallMessageHandler(countWarnings);
    EventLoop application(argc, argv);

    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({
        {u"form"_s, u"The form of the screens: tablet or phone."_s, u"form"_s},
        {u"platform"_s, u"The operating system to stand in for, such as Android."_s, u"name"_s},
        {u"language"_s, u"The language by its key, such as EN or AR."_s, u"key"_s},
        {u"user"_s, u"Log in at once, with the password."_s, u"login"_s},
        {u"password"_s, u"The password of the user."_s, u"password"_s},
        {u"config"_s, u"Another configuration file."_s, u"file"_s, u":/config.xml"_s},
        {u"param"_s, u"A value of the configuration; can be repeated."_s, u"name=value"_s},
        {u"self-test"_s, u"Show the first screen without a display. Fails on any warning."_s},
        {u"screenshot"_s, u"Write a picture of the first screen and end."_s, u"file"_s},
    });
    options.process(application);

    if (!loadConfiguration(options.value(u"config"_s)))
        qFatal("%s is no configuration", qPrintable(options.value(u"config"_s)));
    QList<std::pair<QString, QString>> parameters{{u"username"_s, options.value(u"user"_s)},
                                                  {u"encryptedPassword"_s, options.value(u"password"_s)}};
    const QStringList values = options.values(u"param"_s);
    for (const QString &value : values)
        parameters.append({value.section(u'=', 0, 0), value.section(u'=', 1)});
    SessionData::config().loadFromApplicationParameters(parameters);
    if (options.isSet(u"platform"_s))
        DeviceCapabilities::device.operatingSystem = options.value(u"platform"_s);

    const QString form = options.value(u"form"_s);
    using Form = MobileApplication::Form;
    WheelhouseAndroid program(form == "phone"_L1    ? Form::Phone
                              : form == "tablet"_L1 ? Form::Tablet
                                                    : Form::Any);
    QObject::connect(&program, &Application::layoutChanged, &program, [&] {
        if (options.isSet(u"language"_s))
            SessionData::stringTable().setActiveLanguageKey(options.value(u"language"_s));
    });
    program.startup();

    if (selfTest || options.isSet(u"screenshot"_s)) {
        QObject::connect(program.preloader(), &QObject::destroyed, &program, [&] {
            // What the first frames put off has happened then.
            program.callInXFrames(10, &program, [&] {
                const QImage picture = program.window().grabWindow();
                const bool saved = selfTest || picture.save(options.value(u"screenshot"_s));
                QGuiApplication::exit(saved && s_warningCount == 0 ? 0 : 1);
            });
        });
    }
    return application.exec();
}
