#pragma once

#include "TextField.h"
#include "TouchButton.h"
#include "VotingView.h"

#include <chrono>
#include <optional>

/// Where a student takes part in the votes of a lesson: asks for its code, waits for questions and sends the
/// answers. A course that the instructor opens starts in the browser.
class ClientVotingView : public VotingView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VotingView::VotingView;

    /// Shows the question's picture as large as the screen.
    Q_INVOKABLE void zoomImage();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    /// "login" as well.
    QString currentSkinState() const override;
    void onVotingElement() override;

    SkinPart<TextField> tiLoginCode{this, "tiLoginCode", SkinPartBase::Required};
    SkinPart<PushButton> btnLogin{this, "btnLogin", SkinPartBase::Required};
    SkinPart<PushButton> btnZoomImage{this, "btnZoomImage"};
    SkinPart<PushButton> btnSendVote{this, "btnSendVote"};
    SkinPart<QQuickItem> timerDisplay{this, "timerDisplay"};

private:
    void loadCourses() const;
    void startVoting();
    /// It was wrong. Whoever types next begins another one.
    void forgetCode();
    void beginAnswer();
    void onFrame();
    void showTimer();
    void showStatus();

    /// Until then the student is thanked for an answer.
    std::optional<std::chrono::milliseconds> m_thanksEnd;
};
