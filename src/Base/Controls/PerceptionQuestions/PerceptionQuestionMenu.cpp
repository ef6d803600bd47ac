/*
 * Asks for the questions on each entry and shows the main ones that SessionData holds.
 * updateList() runs when the request is done, when the container changes, and when the data group
 * arrives while questions are already held. The skin learns from isEmpty and hasFailed why there
 * is no list.
 */
#include "PerceptionQuestionMenu.h"

#include "Accessors.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "PerceptionQuestion.h"
#include "PerceptionQuestionContainer.h"
#include "RequestManager.h"
#include "ScrollMemory.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

void PerceptionQuestionMenu::resetScrollPosition()
{
    ScrollMemory::forget(u"PerceptionQuestionMenu"_s);
}

// With no questions held, isEmpty is left alone: before loading, an empty container says nothing
// about the account.
void PerceptionQuestionMenu::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    // After a visit of a question the others are still there.
    if (part == dgPerceptionQuestions && !SessionData::perceptionQuestions().mainQuestions().isEmpty())
        updateList();
}

void PerceptionQuestionMenu::enterScreen()
{
    SkinnedComponent::enterScreen();
    const PerceptionQuestionContainer &questions = SessionData::perceptionQuestions();
    subscribe(&questions, &PerceptionQuestionContainer::change, this, &PerceptionQuestionMenu::updateList);
    load();
}

void PerceptionQuestionMenu::load()
{
    // When this refuses, no request is made; the function passed along starts the loading over.
    if (status().refusesOffline(this, [this] { load(); }))
        return showFailure();
    const Request *request = requests().loadPerceptionQuestionData();
    connect(request, &Request::done, this, &PerceptionQuestionMenu::updateList);
    connect(request, &Request::failed, this, [this, request] {
        // The questions come without the answers that the service does not take.
        if (!request->isNotTaken())
            showFailure();
    });
}

void PerceptionQuestionMenu::leaveScreen()
{
    // Thumbnails still queued lose their priority once the menu is left.
    ImageCacheManager::instance().reprioritizeQueuedItems(Enum::IMAGE_TYPE_PerceptionQuestionThumbnail,
                                                          Enum::IMAGE_PRIORITY_None);
    SkinnedComponent::leaveScreen();
}

/// Questions of before are as good.
void PerceptionQuestionMenu::showFailure()
{
    setHasFailed(SessionData::perceptionQuestions().mainQuestions().isEmpty());
}

void PerceptionQuestionMenu::updateList()
{
    // A new list clears an earlier failure; an account without questions sets isEmpty instead.
    setHasFailed(false);
    const auto &questions = SessionData::perceptionQuestions().mainQuestions();
    setIsEmpty(questions.isEmpty());
    // The signals do not depend on the skin, so the group may not exist yet; partAdded() fills it
    // later.
    if (dgPerceptionQuestions)
        dgPerceptionQuestions->setDataProvider(DataGroup::items<PerceptionQuestion>(questions));
}

#include "moc_PerceptionQuestionMenu.cpp"
