#include "ISocialManager.h"

#include <stdexcept>

namespace {
[[noreturn]] void refuse()
{
    throw std::logic_error("Not supported!");
}
} // namespace

void DefaultSocialManager::authenticateWithFacebook()
{
    refuse();
}

void DefaultSocialManager::logoutFacebook()
{
    refuse();
}

void DefaultSocialManager::showFacebookShareDialog(const QString &)
{
    refuse();
}
