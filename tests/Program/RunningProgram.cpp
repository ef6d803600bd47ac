#include "RunningProgram.h"

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"

#include <QTest>

using namespace Qt::StringLiterals;

RunningProgram::RunningProgram()
{
    m_service = std::make_unique<LearningService>(m_folder.path());
    if (!m_service->start())
        qFatal("The learning service does not start");
    SessionData::config().loadFromApplicationParameters(
        {{u"applicationKey"_s, Enum::ApplicationKey_ZUKT},
         {u"mobile"_s, u"true"_s},
         {u"httpServiceUrl"_s, m_service->descriptionAddress()}});
}

void RunningProgram::start(MobileApplication::Form form)
{
    m_program = std::make_unique<WheelhouseAndroid>(form);
    m_program->startup(&keychain);
}

void RunningProgram::logIn(const QString &login, const QString &password)
{
    StatusManager::instance().resetLastError();
    RequestManager::instance().performLogin(login, password, true);
}

bool RunningProgram::tap(const QString &textKey)
{
    const QString name = SessionData::stringTable().getText(textKey);
    if (!QTest::qWaitFor([&] { return ComponentTest::find(window(), name); }))
        return false;
    // A picture needs everything in its place.
    window().grabWindow();
    QTest::mouseClick(&window(), Qt::LeftButton, {},
                      ComponentTest::center(ComponentTest::find(window(), name)));
    return true;
}

void RunningProgram::press(Qt::Key key)
{
    QTest::keyClick(&window(), key);
}

QString RunningProgram::state()
{
    return StatusManager::instance().currentState();
}
