#pragma once

/// Leads to the quick training on the web.
class HopscotUtil
{
public:
    /// Opens the training in the browser, at an address that the service gives for this one visit.
    static void startHopscot();
};
