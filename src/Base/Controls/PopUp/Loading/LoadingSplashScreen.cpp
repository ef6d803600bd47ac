#include "LoadingSplashScreen.h"

#include "Accessors.h"
#include "ElapsedClock.h"
#include "PopUpStack.h"
#include "StatusManager.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

namespace {
/// How long the student sees that the allowance is full again.
constexpr double SECONDS_REFUELLED = 1.5;
} // namespace

LoadingSplashScreen::~LoadingSplashScreen()
{
    if (s_instance != this)
        return;
    // The stage is gone, and with it whoever waited.
    s_instance = nullptr;
    s_waitCount = 0;
}

void LoadingSplashScreen::show(QQuickItem *stage, bool refuelling)
{
    if (s_waitCount++ == 0)
        s_start = ElapsedClock::now();
    if (s_instance || !stage)
        return;
    s_instance = new LoadingSplashScreen;
    s_instance->setParent(stage);
    s_instance->setRefuelling(refuelling);
    // As high as the pop-ups: what opened last lies on top.
    s_instance->setZ(1);
    s_instance->open(stage);
    PopUpStack::instance().setCover(s_instance);
}

void LoadingSplashScreen::cover(QQuickItem *stage)
{
    if (s_waitCount == 0 || s_instance)
        return;
    --s_waitCount;
    show(stage, false);
}

void LoadingSplashScreen::hide(bool success)
{
    if (s_waitCount == 0 || --s_waitCount > 0 || !s_instance)
        return;
    if (!success || !s_instance->refuelling() || !s_instance->animRefuelComplete)
        s_instance->finish();
    else if (!std::exchange(s_instance->m_isCompleting, true))
        QMetaObject::invokeMethod(s_instance->animRefuelComplete, "start");
}

void LoadingSplashScreen::partAdded(const SkinPartBase &part)
{
    FailsafeSkinnablePopUpContainer::partAdded(part);
    if (part == chrome)
        fillStage();
    else if (part == animRefuelComplete)
        connect(animRefuelComplete, SIGNAL(finished()), this, SLOT(onRefuelled()));
    onClick(part, btnCancel, [] { status().stopLoading(); });
}

void LoadingSplashScreen::enterScreen()
{
    FailsafeSkinnablePopUpContainer::enterScreen();
    subscribe(parentItem(), &QQuickItem::widthChanged, this, &LoadingSplashScreen::fillStage);
    subscribe(parentItem(), &QQuickItem::heightChanged, this, &LoadingSplashScreen::fillStage);
    fillStage();
    followTime();
}

/// Requests that follow one another are one wait.
void LoadingSplashScreen::followTime()
{
    if (!isOpen())
        return;
    setCancellable(status().isLoading() && ElapsedClock::now() - s_start >= patience);
    FrameClock::instance().callInSeconds(0.5, this, [this] { followTime(); });
}

void LoadingSplashScreen::fillStage()
{
    if (!chrome || !parentItem())
        return;
    chrome->setScale(VarnApplication::instance().scaleFactor());
    setSize(parentItem()->size());
}

void LoadingSplashScreen::finish()
{
    s_instance = nullptr;
    setWaiting(false);
    connect(this, &LoadingSplashScreen::hidden, this, &QObject::deleteLater);
    close();
}

void LoadingSplashScreen::onRefuelled()
{
    VarnApplication::instance().callInXSeconds(SECONDS_REFUELLED, this, [this] { onCompleted(); });
}

void LoadingSplashScreen::onCompleted()
{
    if (s_instance != this)
        return;
    m_isCompleting = false;
    // Somebody else has begun to wait in the meantime.
    if (s_waitCount > 0)
        setRefuelling(false);
    else
        finish();
}

#include "moc_LoadingSplashScreen.cpp"
