#include "VarnApplication.h"

#include <stdexcept>
#include <utility>

namespace {
VarnApplication *s_instance = nullptr;
}

VarnApplication::VarnApplication(QObject *parent) : QObject(parent)
{
    s_instance = this;
}

VarnApplication::~VarnApplication()
{
    if (s_instance == this)
        s_instance = nullptr;
}

bool VarnApplication::isInitialized()
{
    return s_instance != nullptr;
}

VarnApplication &VarnApplication::instance()
{
    if (!s_instance)
        throw std::logic_error("Application instance not initialized!");
    return *s_instance;
}

void VarnApplication::callInXFrames(double frames, const QObject *context, FrameClock::Call call)
{
    FrameClock::instance().callInFrames(frames, context, std::move(call));
}

void VarnApplication::callInXSeconds(double seconds, const QObject *context, FrameClock::Call call)
{
    FrameClock::instance().callInSeconds(seconds, context, std::move(call));
}

#include "moc_VarnApplication.cpp"
