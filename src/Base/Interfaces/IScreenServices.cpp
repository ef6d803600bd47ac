#include "IScreenServices.h"

namespace {

class NoScreen : public IScreenServices
{
    void showMessage(const MessageRequest &) override {}
    void openAddress(const QUrl &) override {}
};

IScreenServices *s_services = nullptr;

} // namespace

IScreenServices &IScreenServices::instance()
{
    static NoScreen none;
    return s_services ? *s_services : none;
}

void IScreenServices::install(IScreenServices *services)
{
    s_services = services;
}

void showMessage(const QString &message, const std::function<void()> &ok)
{
    IScreenServices::instance().showMessage({.message = message, .ok = ok});
}

void showError(const QString &message)
{
    IScreenServices::instance().showMessage({.message = message, .icon = MessageRequest::Icon::Error});
}
