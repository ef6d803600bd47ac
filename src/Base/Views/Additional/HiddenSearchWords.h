#pragma once

#include <QString>

class QQuickWindow;

/// Words that developers and the support type into the question search to try something out.
namespace HiddenSearchWords {

/// Does what the word stands for. False when the question search shall look for it.
bool run(const QString &word, const QQuickWindow *window);

} // namespace HiddenSearchWords
