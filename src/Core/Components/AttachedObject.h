#pragma once

class QObject;

/// The object that QML attaches to an item for `Accessible` or `LayoutMirroring`. Qt keeps these classes to
/// itself, but not their properties and signals.
QObject *accessibleObject(QObject *item);
QObject *layoutMirroringObject(QObject *item);
