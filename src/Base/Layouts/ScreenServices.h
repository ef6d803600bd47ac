#pragma once

#include "IScreenServices.h"

class PopUpStack;

/// Carries out what the layers without a window ask of the screen, for as long as it exists.
class ScreenServices : public IScreenServices
{
public:
    explicit ScreenServices(PopUpStack &popUps);
    ~ScreenServices() override;

    void showMessage(const MessageRequest &request) override;
    /// Addresses come from the service too: nothing but web pages opens.
    void openAddress(const QUrl &address) override;

private:
    PopUpStack &m_popUps;
};
