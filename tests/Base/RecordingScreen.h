#pragma once

#include "IScreenServices.h"

#include <QStringList>

/// A screen that remembers what it was asked for, while it exists.
class RecordingScreen : public IScreenServices
{
public:
    RecordingScreen() { install(this); }
    ~RecordingScreen() override { install(nullptr); }

    void showMessage(const MessageRequest &request) override { messages.append(request); }
    bool showPopUp(const QString &element, const QVariantMap &properties) override
    {
        popUps.append({element, properties});
        return true;
    }
    void openAddress(const QUrl &address) override { addresses.append(address); }
    void showLoading(bool refuelling) override
    {
        loading = refuelling ? Loading::Refuelling : Loading::Shown;
    }
    void hideLoading(bool) override { loading = Loading::Hidden; }
    bool showQuestionNotFound() override { return isSearchOpen; }
    void exit(bool logOff) override { exits.append(logOff); }
    bool isClosing() const override { return closing; }
    void finishExit() override { hasExited = true; }

    enum class Loading { Hidden, Shown, Refuelling };

    QList<MessageRequest> messages;
    QList<std::pair<QString, QVariantMap>> popUps;
    QList<QUrl> addresses;
    /// Each with the question whether to log off.
    QList<bool> exits;
    Loading loading = Loading::Hidden;
    bool isSearchOpen = false;
    bool closing = false;
    bool hasExited = false;
};
