#pragma once

#include <QString>

/// Which of the app's pictures stands for what.
namespace Symbols {

/// The large icon of a menu command; null for a command without one.
QString getTileIcon(const QString &command);

} // namespace Symbols
