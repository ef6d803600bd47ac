#pragma once

#include <QString>

/// The social network, where a platform offers one: log-in and sharing. Ask isFacebookSupported() first, the
/// operations throw std::logic_error without it.
///
/// No profile is handed out: a profile's id alone proves nobody's identity, so no log-in may rest on it.
class ISocialManager
{
public:
    virtual ~ISocialManager() = default;

    virtual bool isFacebookSupported() const = 0;
    virtual bool isFacebookAuthenticated() const = 0;
    virtual void authenticateWithFacebook() = 0;
    virtual void logoutFacebook() = 0;
    virtual void showFacebookShareDialog(const QString &url) = 0;
};

/// Stands in where there is no social network.
class DefaultSocialManager : public ISocialManager
{
public:
    bool isFacebookSupported() const override { return false; }
    bool isFacebookAuthenticated() const override { return false; }
    void authenticateWithFacebook() override;
    void logoutFacebook() override;
    void showFacebookShareDialog(const QString &url) override;
};
