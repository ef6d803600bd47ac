#pragma once

#include <QString>

/// Writes out the licence classes of a mask, as the running edition names them.
class LicenseClassUtility
{
public:
    /// Without a label, basic knowledge (G and MOFAG) is left out.
    static QString formatClasses(quint32 mask, const QString &separator, const QString &labelG = {},
                                 const QString &labelMOFA = {}, const QString &labelMOFAG = {});

    /// The classes that the running edition knows.
    static quint32 getMaskForApplicationMode();
};
