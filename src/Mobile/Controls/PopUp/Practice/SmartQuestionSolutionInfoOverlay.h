#pragma once

#include "SmartQuestionHelpInfoOverlay.h"

/// The solution of the picture help on phones. Its button is also the one that uncovers the whole picture.
class SmartQuestionSolutionInfoOverlay : public SmartQuestionHelpInfoOverlay
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SmartQuestionSolutionInfoOverlay(QQuickItem *parent = nullptr);

protected:
    /// Bubbles as "click".
    void onInfoClick() override;
};
