#pragma once

#include <QRandomGenerator>

/// Chance, for whatever need not be secret.
class RandomUtil
{
public:
    /// The one that the app draws from, on its main thread. Tests seed it to see the same each time.
    static QRandomGenerator &generator();
};
