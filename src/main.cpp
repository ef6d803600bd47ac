#include "ConfigContainer.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "ScreenServices.h"
#include "Screens.h"
#include "SessionData.h"
#include "Skins.h"
#include "SmartphoneLayoutMR.h"
#include "StatusManager.h"
#include "StringTableCache.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "TabletLayoutMR.h"
#include "VarnApplication.h"
#include "Xml.h"

#include <QCommandLineParser>
#include <QFile>
#include <QGuiApplication>
#include <QQmlEngine>
#include <QQuickWindow>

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

/// The running app, as its other parts see it, with the window that shows it.
class Program : public VarnApplication
{
public:
    explicit Program(const QString &form)
    {
        Screens::prepare(m_engine);
        m_window.resize(1064, 600);
        m_layout = std::make_unique<TabletLayoutMR>(m_window);
        if (form == "phone"_L1 || (form.isEmpty() && !m_layout->isPossible()))
            m_layout = std::make_unique<SmartphoneLayoutMR>(m_window);
        m_window.resize(int(m_layout->layoutWidth()), int(m_layout->layoutHeight()));
        m_layout->initialize();

        m_viewer.reset(Skins::createItem(u"Viewer"_s));
        m_popUps = std::make_unique<PopUpStack>(m_window.contentItem());
        m_popUps->setCurrentLayout(m_layout.get());
        m_popUps->setScreen(m_viewer.get());
        m_services = std::make_unique<ScreenServices>(*m_popUps);
        const auto fillWindow = [this] { m_viewer->setSize(m_window.size()); };
        QObject::connect(&m_window, &QWindow::widthChanged, m_viewer.get(), fillWindow);
        QObject::connect(&m_window, &QWindow::heightChanged, m_viewer.get(), fillWindow);
        fillWindow();
        m_viewer->setParentItem(m_window.contentItem());
    }

    QQuickWindow &window() { return m_window; }

    QString clientType() const override { return u"Mobile;"_s + QSysInfo::prettyProductName(); }
    double scaleFactor() const override { return m_layout->scaleFactor(); }
    void showErrorMessage(const QString &message) override { m_popUps->showErrorMessage(message); }

private:
    QQmlEngine m_engine;
    QQuickWindow m_window;
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<QQuickItem> m_viewer;
    std::unique_ptr<PopUpStack> m_popUps;
    std::unique_ptr<ScreenServices> m_services;
};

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
    QGuiApplication application(argc, argv);

    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({
        {u"form"_s, u"The form of the screens: tablet or phone."_s, u"form"_s},
        {u"language"_s, u"The language by its key, such as EN or AR."_s, u"key"_s},
        {u"config"_s, u"Another configuration file."_s, u"file"_s, u":/config.xml"_s},
        {u"param"_s, u"A value of the configuration; can be repeated."_s, u"name=value"_s},
        {u"self-test"_s, u"Show the first screen without a display. Fails on any warning."_s},
        {u"screenshot"_s, u"Write a picture of the first screen and end."_s, u"file"_s},
    });
    options.process(application);

    if (!loadConfiguration(options.value(u"config"_s)))
        qFatal("%s is no configuration", qPrintable(options.value(u"config"_s)));
    QList<std::pair<QString, QString>> parameters;
    const QStringList values = options.values(u"param"_s);
    for (const QString &value : values)
        parameters.append({value.section(u'=', 0, 0), value.section(u'=', 1)});
    SessionData::config().loadFromApplicationParameters(parameters);
    SessionData::reset(false);
    StringTableCache texts(StringTableSymbols(), false);
    StringTableCache editionTexts(MeridanSymbols(), true);
    SessionData::stringTable().setStringTableCache(&texts);
    SessionData::stringTable().setStringTableOverrideCache(&editionTexts);
    SessionData::registerEventListener();

    Program program(options.value(u"form"_s));
    SessionData::stringTable().cleanup(true);
    if (options.isSet(u"language"_s))
        SessionData::stringTable().setActiveLanguageKey(options.value(u"language"_s));
    StatusManager::instance().goToState(Enum::STATE_Login);
    program.window().show();

    if (selfTest || options.isSet(u"screenshot"_s)) {
        // What the first frames put off has happened then.
        program.callInXFrames(10, &program, [&] {
            const QImage picture = program.window().grabWindow();
            const bool saved = selfTest || picture.save(options.value(u"screenshot"_s));
            QGuiApplication::exit(saved && s_warningCount == 0 ? 0 : 1);
        });
    }
    return application.exec();
}
