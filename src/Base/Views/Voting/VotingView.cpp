/*
 * Draws the question that the shared client manager holds at the moment. The signal for a new one
 * is just a prompt: the element is read from the manager again at each step, also when a picture
 * arrives late. Text and answer area are set at once, while the pictures follow on their own, and
 * the completed question picture starts the fade that uncovers the solution.
 */
#include "VotingView.h"

#include "ClientVotingManager.h"
#include "ElementBase.h"
#include "GetText.h"
#include "ScreenReader.h"
#include "VotingType.h"
#include "WriteLabel.h"

#include <cmath>

using namespace Qt::StringLiterals;

void VotingView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == statusDisplay)
        writeLabel(statusDisplay, getText(u"Voting.Loading"_s));
    else if (part == imageDisplay)
        connect(imageDisplay, &FailsafeImage::complete, this, &VotingView::startFade);
}

void VotingView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&ClientVotingManager::instance(), &ClientVotingManager::votingElementReceived, this,
              &VotingView::onVotingElement);
    // The question may be older than the screen.
    onVotingElement();
}

QString VotingView::currentSkinState() const
{
    return ClientVotingManager::instance().votingElement() ? u"question"_s : u"loading"_s;
}

void VotingView::onVotingElement()
{
    invalidateSkinState();
    // What was there stays in its place, hidden, until the next question comes.
    const auto element = ClientVotingManager::instance().votingElement();
    // Nothing is drawn while the skin has no answer area; the parts below are used without a test
    // of their own.
    if (!element || !answerArea)
        return;
    writeLabel(questionDisplay, element->question());
    ScreenReader::say(this, element->question());
    // The last question may have left its fade running or its picture transparent, and the new
    // picture would inherit that. The part is known just as a QObject, hence the call by name.
    QMetaObject::invokeMethod(fadeImage, "stop");
    imageDisplay->setOpacity(1);
    // Behind the question's picture, so that it must not be there first.
    updateImage(imageDisplay, element->image());
    // NaN stands for a question without a fade. Its solution must not lie ready underneath, so the
    // null name merely clears the display.
    updateImage(imageSolutionDisplay, std::isnan(element->fade()) ? QString() : element->solutionImage());
    updateAnswerArea(*element);
}

void VotingView::updateImage(FailsafeImage *display, const QString &name)
{
    // Cleared at once, so that the previous picture is not seen while the next one loads.
    display->setSource({});
    if (name.isNull())
        return;
    ClientVotingManager &client = ClientVotingManager::instance();
    // A file that arrives after the question has changed is dropped. The captured pointer keeps
    // its element alive, so a newer one cannot have the same address and pass for it.
    client.images().load(name, display, [display, element = client.votingElement()](const QUrl &file) {
        if (ClientVotingManager::instance().votingElement() == element)
            display->setSource(file);
    });
}

void VotingView::startFade()
{
    const auto element = ClientVotingManager::instance().votingElement();
    if (!element || std::isnan(element->fade()))
        return;
    // The delay counts from the completed picture, not from the arrival of the question: with a
    // fade of 3000 the picture is seen for three seconds, however long it took to load.
    fadeImage->setProperty("startDelay", element->fade());
    QMetaObject::invokeMethod(fadeImage, "restart");
}

QQmlComponent *VotingView::getAnswerAreaElement(int type) const
{
    switch (type) {
    case VotingType::MultipleChoice:
        return fctMultipleChoice;
    case VotingType::SingleChoice:
        return fctSingleChoice;
    case VotingType::Sort:
        return fctSort;
    case VotingType::Text:
        return fctText;
    case VotingType::Numeric:
        return fctNumeric;
    default:
        return nullptr;
    }
}

void VotingView::updateAnswerArea(const ElementBase &element)
{
    // A list of its own, since taking an area out changes the children of answerArea during the
    // loop. The area leaves the screen at once but is deleted later, as one of its own handlers
    // may still be running.
    const auto old = answerArea->childItems();
    for (QQuickItem *area : old) {
        area->setParentItem(nullptr);
        area->deleteLater();
    }
    QQmlComponent *factory = getAnswerAreaElement(element.type());
    if (!factory)
        return;
    auto *area = qobject_cast<QQuickItem *>(factory->create(qmlContext(factory)));
    // Both parents are needed: the first owns the area and deletes it along with answerArea, the
    // second makes it visible there.
    area->setParent(answerArea);
    area->setParentItem(answerArea);
}

#include "moc_VotingView.cpp"
