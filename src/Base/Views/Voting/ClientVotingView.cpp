/*
 * Leads a student through a vote: the login with a code, the wait, the question and the thanks
 * after an answer. Signals from the client manager, the courses and the texts either ask for a new
 * skin state or write the status anew. Input goes back to the same manager, and the open question
 * is read from there whenever it is needed, not kept here. A tick per frame ends questions and
 * thanks whose time is up.
 */
#include "ClientVotingView.h"

#include "Accessors.h"
#include "Application.h"
#include "BlendedLearningContainer.h"
#include "BlendedLearningElement.h"
#include "ClientVotingManager.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Texts.h"
#include "VotingImagePopUpElement.h"
#include "WriteLabel.h"

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr auto ThanksTime = 10s;

ClientVotingManager &client()
{
    return ClientVotingManager::instance();
}

} // namespace

void ClientVotingView::partAdded(const SkinPartBase &part)
{
    VotingView::partAdded(part);
    if (part == tiLoginCode)
        connect(tiLoginCode, &TextField::enter, this, &ClientVotingView::startVoting);
    onClick(part, btnLogin, &ClientVotingView::startVoting);
    onClick(part, btnZoomImage, &ClientVotingView::zoomImage);
    onClick(part, btnSendVote, [] { client().sendVote(); });
}

void ClientVotingView::enterScreen()
{
    VotingView::enterScreen();
    subscribe(&client(), &ClientVotingManager::loginCodeChanged, this,
              &ClientVotingView::invalidateSkinState);
    subscribe(&client(), &ClientVotingManager::loginCodeRefused, this, &ClientVotingView::forgetCode);
    subscribe(&SessionData::blendedLearning(), &BlendedLearningContainer::change, this,
              &ClientVotingView::invalidateSkinState);
    subscribe(&Texts::instance(), &Texts::changed, this, &ClientVotingView::showStatus);
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &ClientVotingView::onFrame);
    loadCourses();
}

void ClientVotingView::loadCourses() const
{
    // Hands itself over as the callback, so that a later attempt passes the same check before it
    // sends the request. The loading display is asked for just while no courses are there yet.
    if (!status().refusesOffline(this, [this] { loadCourses(); }))
        requests().loadBlendedLearning(Enum::BLENDED_LEARNING_Voting,
                                       {.showLoading = !SessionData::blendedLearning().isLoaded()});
}

QString ClientVotingView::currentSkinState() const
{
    // A vote may lead to any of the courses.
    if (!SessionData::blendedLearning().isLoaded())
        return u"loading"_s;
    // The courses come first: even with a code at hand the state stays "loading" until they are
    // there.
    return client().loginCode().isEmpty() ? u"login"_s : VotingView::currentSkinState();
}

void ClientVotingView::startVoting()
{
    // The thanks were for an answer in another lesson.
    m_thanksEnd.reset();
    showStatus();
    client().startListening(StringUtil::withLatinDigits(tiLoginCode->text()));
}

void ClientVotingView::forgetCode()
{
    tiLoginCode->setText({});
}

void ClientVotingView::onVotingElement()
{
    const auto element = client().votingElement();
    // A course returns before the base is called, so the question's parts and the thanks stay as
    // they are. A null element fails the cast and goes on below, where it means that no question
    // is open.
    if (const auto course = std::dynamic_pointer_cast<BlendedLearningElement>(element)) {
        Application::instance().courses().startBlendedLearning(course->rootDocument(), course->id(),
                                                               client().loginCode());
        return;
    }
    VotingView::onVotingElement();
    if (btnZoomImage)
        btnZoomImage->setEnabled(element && !element->image().isNull());
    m_thanksEnd.reset();
    // Thanks are due when the question is gone but a vote is still there. If that happens at 40 s
    // on the clock, they stay until 50 s; a new question ends them sooner through the reset above.
    if (!element && client().currentVote())
        m_thanksEnd = ElapsedClock::now() + ThanksTime;
    showStatus();
    // Reads the label back, so it has to follow showStatus, or the old text would be spoken.
    if (!element && !client().loginCode().isEmpty())
        ScreenReader::say(this, statusDisplay->property("text").toString());
    showTimer();
    // The two frames give the skin time to follow the new state before the focus looks for its
    // first control.
    if (element && isKeyboardAtWork())
        FrameClock::instance().callInFrames(2, this, [this] { beginAnswer(); });
}

/// Its time runs, and the keyboard may have gone far away while there was nothing to do.
void ClientVotingView::beginAnswer()
{
    // Within those two frames the question may have ended or a pop-up may have opened; then the
    // focus stays where it is.
    if (client().votingElement() && !screen().isPopUpVisible())
        skin()->focusBeginning();
}

void ClientVotingView::onFrame()
{
    // Asking for the element first keeps a timeout without a question from clearing it again in
    // every frame.
    if (client().votingElement() && client().timeout())
        client().setVotingElement(nullptr);
    if (m_thanksEnd && *m_thanksEnd <= ElapsedClock::now()) {
        m_thanksEnd.reset();
        showStatus();
    }
    showTimer();
}

void ClientVotingView::showTimer()
{
    // 125 seconds become "2:05": the minutes are not padded, the seconds have two digits. A value
    // that is no number gives "0:00".
    const int seconds = client().timer().toInt();
    writeLabel(timerDisplay, u"%1:%2"_s.arg(seconds / 60).arg(seconds % 60, 2, 10, QLatin1Char('0')));
}

void ClientVotingView::showStatus()
{
    writeLabel(statusDisplay, getText(m_thanksEnd ? u"Voting.LoadingWithThanks"_s : u"Voting.Loading"_s));
}

void ClientVotingView::zoomImage()
{
    const auto element = client().votingElement();
    // A picture that fades is to be seen only as long as it stays.
    if (element && !element->image().isNull() && std::isnan(element->fade()))
        PopUpStack::instance().showPopUp(new VotingImagePopUpElement(*element));
}

#include "moc_ClientVotingView.cpp"
