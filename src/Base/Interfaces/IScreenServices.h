#pragma once

#include <QString>
#include <QUrl>

#include <functional>

/// A message for the student with one OK button, or with Yes and No when `yes` or `no` is set.
struct MessageRequest
{
    enum class Icon {
        None,
        Information,
        Question,
        Error,
        Attention,
        FuelGauge,
        FuelGaugeReserve,
        SadSmiley,
        Calendar
    };

    QString message;
    Icon icon = Icon::Information;
    QString title;
    /// Labels of the buttons; empty ones take the texts of the message box. `yesLabel` is also the OK label.
    QString yesLabel;
    QString noLabel;
    bool closesOnOutsideClick = false;

    /// At most one of these runs, once.
    std::function<void()> ok;
    std::function<void()> yes;
    std::function<void()> no;
};

/// What the layers without a window ask of the screen. The program installs the real one at start-up, a test
/// a recording one.
class IScreenServices
{
public:
    virtual ~IScreenServices() = default;

    virtual void showMessage(const MessageRequest &request) = 0;

    /// Opens a web address outside the app.
    virtual void openAddress(const QUrl &address) = 0;

    /// The installed services; one that does nothing while none is installed.
    static IScreenServices &instance();
    static void install(IScreenServices *services);
};
