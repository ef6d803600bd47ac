#pragma once

#include <QString>

/// The version labels of the editions.
class TWBaseVersion
{
public:
    /// The label of the running edition, for display.
    static QString versionString();

    /// The label that the service is told. The further-training app goes by the base edition's.
    static QString deviceInfoVersionString();
};
