#pragma once

#include <QString>

/// Leads to the external trainer with driving videos.
class RoadlensUtil
{
public:
    /// Opens the trainer in the browser, at an address that the service gives for this one visit.
    static void startRoadlens();
    /// The address belongs to the student who logs off.
    static void forgetAddress();

    /// Asks the student, with the text of that key, whether to start it now.
    static void offerRoadlens(const QString &key);
};
