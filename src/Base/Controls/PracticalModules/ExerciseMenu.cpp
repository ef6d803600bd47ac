/*
 * Loads a menu from the service when the screen is entered, shows it in the list of the subclass,
 * and opens the exercise whose row was clicked. Subclasses supply the requests and turn the data
 * into groups; this class decides when they are called. An exercise is loaded first, and
 * exerciseState() then names the screen to go to.
 */
#include "ExerciseMenu.h"

#include "Accessors.h"
#include "DataGroup.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "Texts.h"
#include "WhileHere.h"

using namespace Qt::StringLiterals;

void ExerciseMenu::componentComplete()
{
    SkinnedComponent::componentComplete();
    connect(this, &SkinnedComponent::bubbling, this, [this](BubblingEvent *event) {
        if (event->type != "openExercise"_L1)
            return;
        event->consumed = true;
        open(event->data.toString());
    });
}

void ExerciseMenu::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &ExerciseMenu::updateDisplay);
    loadMenu();
}

void ExerciseMenu::loadMenu()
{
    setHasFailed(status().refusesOffline(this, [this] { loadMenu(); }));
    if (hasFailed())
        return;
    const Request *request = load();
    connect(request, &Request::done, this, [this] {
        m_isLoaded = true;
        onLoaded();
        updateDisplay();
    });
    // A failed reload leaves a menu that was loaded before in place; only without one is the
    // failure reported.
    connect(request, &Request::failed, this, [this, request] {
        // The results that it carried wait for the next log-in.
        if (request->isNotTaken())
            loadMenu();
        else
            setHasFailed(!m_isLoaded);
    });
}

void ExerciseMenu::updateDisplay()
{
    // Data and list can come in either order, so subclasses call this again when their list part
    // is added.
    if (!list() || !m_isLoaded)
        return;
    list()->setDataProvider(DataGroup::items<ExerciseGroup>(groups()));
    setIsEmpty(list()->dataProvider().isEmpty());
}

void ExerciseMenu::open(const QString &key)
{
    if (m_isOpening || status().refusesOffline(this, [this, key] { open(key); }))
        return;
    m_isOpening = true;
    const Request *request = loadExercise(key);
    // Tied to the end of the request itself, so that both success and failure allow the next tap.
    connect(request, &QObject::destroyed, this, [this] { m_isOpening = false; });
    const auto start = whileHere([this] {
        const QString state = exerciseState();
        if (!state.isNull())
            status().goToState(state);
        else
            showError(getText(u"Error.InternalServer"_s));
    });
    connect(request, &Request::done, this, start);
}

#include "moc_ExerciseMenu.cpp"
