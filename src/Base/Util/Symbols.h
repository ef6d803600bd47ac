#pragma once

#include <QString>

/// Which of the app's pictures stands for what.
namespace Symbols {

/// The large icon of a menu command; null for a command without one.
QString getTileIcon(const QString &command);
/// The icon of a command on a tile of one line; null for a command without one.
QString getTinyTileIcon(const QString &command);
/// The sign of a product by the command that leads to it; null for any other command.
QString getProductIcon(const QString &command);
/// The icon of a screen by its state, else that of its area; null for a screen without one.
QString currentIcon(const QString &state, int area);
/// The flag of a language by its key; null for a language without one.
QString getFlag(const QString &key);

} // namespace Symbols
