#pragma once

class QObject;

/// The object that QML attaches to an item for `Accessible` or `LayoutMirroring`. Qt keeps these classes to
/// itself, but not their properties and signals.
/// Null where there is none yet, unless it is to be created.
QObject *accessibleObject(QObject *item, bool create = true);
QObject *layoutMirroringObject(QObject *item);
