#include "UiTest.h"

#include <QTest>

#include <algorithm>

#include "ApplicationFeatureContainer.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "DemoSession.h"
#include "Enum.h"
#include "FrameClock.h"
#include "ImageCacheManager.h"
#include "LoadingSplashScreen.h"
#include "MessageBox.h"
#include "PopUpStack.h"
#include "ScreenServices.h"
#include "Screens.h"
#include "SettingContainer.h"
#include "SmartphoneLayoutMR.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "Student.h"
#include "TabletLayoutMR.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;

UiTest::UiTest(bool phone, const QString &login) : m_login(login)
{
    setEdition(Enum::ApplicationKey_ZUKT);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    SessionData::stringTable().loadFromXML(u"EN"_s, StringTableSymbols().getStringTable(u"EN"_s));
    SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
    ImageCacheManager::instance().initialize(&m_images);
    Screens::prepare(engine());
    m_popUps = std::make_unique<PopUpStack>(window().contentItem());
    if (phone)
        setLayout(std::make_unique<SmartphoneLayoutMR>(window()));
    else
        setLayout(std::make_unique<TabletLayoutMR>(window()));
    m_services = std::make_unique<ScreenServices>(*m_popUps);
}

UiTest::~UiTest()
{
    // A screen goes before the data that it shows.
    if (m_session)
        show("Item {}");
}

void UiTest::setLayout(std::unique_ptr<ILayout> layout)
{
    layout->initialize();
    m_popUps->setCurrentLayout(layout.get());
    m_layout = std::move(layout);
}

void UiTest::loadAccount(const QString &account)
{
    QByteArray student;
    const QStringList entries = account.split(u' ', Qt::SkipEmptyParts);
    for (const QString &entry : entries) {
        const QString key = entry.section(u'=', 0, 0);
        const QString value = entry.section(u'=', 1);
        if (!SessionData::settings().set(key, value) && !SessionData::applicationFeatures().set(key, value))
            student += ' ' + key.toUtf8() + "='" + value.toUtf8() + '\'';
    }
    SessionData::student().loadFromXML(TestXml("<S AccountId='7'" + student + "/>"));
}

void UiTest::showScreen(const QString &state, const QVariant &param)
{
    if (!m_session) {
        m_session = std::make_unique<DemoSession>(m_login);
        // The demo accounts have none of their own.
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        window().resize(int(m_layout->layoutWidth()), int(m_layout->layoutHeight()));
        show("Viewer { anchors.fill: parent }");
    }
    Screens::open(state, param);
    frame();
    if (state != Enum::STATE_ExamSimulationResult)
        return;
    // The exam comes first, with its pictures, unless it asks for a password.
    const auto isThere = [&] {
        while (!m_images.queue.isEmpty())
            m_images.finishNext(false);
        frame();
        return popUps().isPopUpVisible() || StatusManager::instance().isIn({state});
    };
    QVERIFY(QTest::qWaitFor(isThere, 20000));
}

static bool isCovered(const QQuickItem &stage)
{
    const auto items = stage.childItems();
    return qobject_cast<const LoadingSplashScreen *>(&stage) || stage.property("shields").toBool() ||
           std::ranges::any_of(items, [](const QQuickItem *item) { return isCovered(*item); });
}

bool UiTest::isCovered()
{
    // What has been closed stays for some frames, each of which would cost a waiting test a pause of its own.
    const QQuickItem &stage = *window().contentItem();
    for (int frames = 20; frames > 0 && ::isCovered(stage); --frames)
        FrameClock::instance().advance();
    return ::isCovered(stage);
}

QStringList UiTest::messages() const
{
    QStringList texts;
    for (const MessageBox *box : m_popUps->findChildren<MessageBox *>())
        texts.append(box->request().message);
    return texts;
}

void UiTest::dismissMessage()
{
    // The loading cover still fades out above it.
    QVERIFY(QTest::qWaitFor([this] { return frame(), !isCovered(); }));
    picture(); // has everything in its place
    tap(part<TouchButton>("btnOk"));
    QVERIFY(QTest::qWaitFor([this] { return frame(), messages().isEmpty() && !isCovered(); }));
}

void UiTest::waitUntilUncovered()
{
    QVERIFY(QTest::qWaitFor([this] { return frame(), !popUps().isPopUpVisible() && !isCovered(); }, 20000));
}

LearningService &UiTest::service()
{
    return m_session->service();
}
