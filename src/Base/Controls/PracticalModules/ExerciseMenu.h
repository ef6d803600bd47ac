#pragma once

#include "Exercise.h"
#include "SkinnedComponent.h"

class DataGroup;
class Request;

/// Base of the menus of practical exercises. The service says each time anew what there is, and what the
/// student has reached.
class ExerciseMenu : public SkinnedComponent
{
    Q_OBJECT
    /// The service has no exercises for the account.
    OBSERVABLE(bool, isEmpty, IsEmpty, false)
    /// It did not arrive.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ANONYMOUS

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void componentComplete() override;
    void enterScreen() override;

    virtual Request *load() const = 0;
    /// What there is has arrived.
    virtual void onLoaded() {}
    /// None while nothing is loaded.
    virtual QList<std::shared_ptr<ExerciseGroup>> groups() const = 0;
    virtual DataGroup *list() const = 0;
    /// Shows what is loaded, in the active language.
    virtual void updateDisplay();

    virtual Request *loadExercise(const QString &key) const = 0;
    /// The screen of an exercise that was loaded; null when there is nothing in it to do.
    virtual QString exerciseState() const = 0;

    bool isLoaded() const { return m_isLoaded; }

private:
    void loadMenu();
    void open(const QString &key);

    bool m_isLoaded = false;
    bool m_isOpening = false;
};
