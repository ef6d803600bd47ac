#pragma once

#include "ISocialManager.h"

/// Opens the pages of the social network that the configuration names, in the browser.
class SocialManager : public ISocialManager
{
public:
    bool isFacebookSupported() const override;
    SocialLogin *authenticateWithFacebook(QObject *parent) override;
    void showFacebookShareDialog(const QString &url) override;
};
