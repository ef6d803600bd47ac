#pragma once

#include <QString>

/// The one host of screens, as the rest of the app sees it.
class IViewer
{
public:
    IViewer() { s_instance = this; }
    virtual ~IViewer() { s_instance = nullptr; }
    IViewer(const IViewer &) = delete;
    IViewer &operator=(const IViewer &) = delete;

    /// Null while there is none.
    static IViewer *instance() { return s_instance; }

    /// Fits the screens into the window.
    virtual void resize() = 0;
    /// The menu slides in from the side, as on phones.
    virtual bool hasSidemenu() const = 0;
    /// The screen has the window for itself: neither the menu nor the progress can be seen.
    virtual bool isFullscreen() const = 0;
    /// There is a screen for the state.
    virtual bool hasScreen(const QString &state) const = 0;
    /// The student's progress can be laid over the screen.
    virtual bool hasDashboard() const = 0;
    /// How much room a screen has, in design units.
    virtual double contentAreaWidth() const = 0;

private:
    static inline IViewer *s_instance = nullptr;
};
