#pragma once

#include <QString>

class QObject;
class SocialLogin;

/// The social network: log-in and sharing. Ask isFacebookSupported() first.
///
/// No profile is handed out: a profile's id alone proves nobody's identity, so no log-in may rest on it.
class ISocialManager
{
public:
    virtual ~ISocialManager() = default;

    virtual bool isFacebookSupported() const = 0;
    /// Leads the student to the network's log-in page. Deleting the log-in ends it.
    virtual SocialLogin *authenticateWithFacebook(QObject *parent) = 0;
    virtual void showFacebookShareDialog(const QString &url) = 0;
};
