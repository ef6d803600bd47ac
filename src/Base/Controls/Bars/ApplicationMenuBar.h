#pragma once

#include "ApplicationMenuButton.h"

/// The app's menu: a row below the screens, or the side menu of phones. Each entry shows while the screen,
/// the account and the edition offer it.
class ApplicationMenuBar : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(QString programVersion READ programVersion NOTIFY textsChanged)
    /// Where the bar is the lower end of a card: the card's corners.
    OBSERVABLE(double, cornerRadius, CornerRadius, 0)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// The current state offers what belongs to an account.
    static bool showOptions();
    static bool showMail();
    /// The mailbox is there and has something new.
    static bool showNotification();

    QString programVersion() const;

signals:
    void textsChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;

    virtual bool showSettings() const;
    virtual bool showVoting() const;
    virtual bool showHelp() const;
    virtual bool showDisconnect() const;

private:
    void updateToolBar();
    void updateToolBarTexts();
    void updateMail();
    QString getMailText() const;

    void onMailboxClick();
    void onVotingClick();
    void onHelpClick();
    void onLanguageClick();

    SkinPart<ApplicationMenuButton> btnMail{this, "btnMail"};
    SkinPart<PushButton> btnMailInfo{this, "btnMailInfo"};
    SkinPart<QQuickItem> divMail{this, "divMail"};
    SkinPart<ApplicationMenuButton> btnVoting{this, "btnVoting"};
    SkinPart<QQuickItem> divVoting{this, "divVoting"};
    SkinPart<ApplicationMenuButton> btnSettings{this, "btnSettings"};
    SkinPart<QQuickItem> divSettings{this, "divSettings"};
    SkinPart<ApplicationMenuButton> btnImprint{this, "btnImprint", SkinPartBase::Required};
    SkinPart<QQuickItem> divImprint{this, "divImprint"};
    SkinPart<ApplicationMenuButton> btnTarnwickDE{this, "btnTarnwickDE"};
    SkinPart<ApplicationMenuButton> btnHelp{this, "btnHelp", SkinPartBase::Required};
    SkinPart<QQuickItem> divHelp{this, "divHelp"};
    SkinPart<ApplicationMenuButton> btnDisconnect{this, "btnDisconnect"};
    SkinPart<QQuickItem> divDisconnect{this, "divDisconnect"};
    SkinPart<ApplicationMenuButton> btnLanguage{this, "btnLanguage", SkinPartBase::Required};
    SkinPart<QQuickItem> divLanguage{this, "divLanguage"};
    SkinPart<QQuickItem> lblVersionInfo{this, "lblVersionInfo"};
};
