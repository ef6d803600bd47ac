#pragma once

#include <functional>

class QObject;

/// Asks before what a student has typed in a window is lost. The question goes with the window.
void askToDiscard(QObject *window, const std::function<void()> &discard);
