#pragma once

#include <QString>

#include <functional>

/// The surface on which films play, with the media framework behind it.
class IVideoDisplay
{
public:
    virtual ~IVideoDisplay() = default;

    virtual void setBufferTime(double seconds) = 0;
    /// Whether a film goes back to its first picture at its end.
    virtual void setAutoRewind(bool rewind) = 0;

    /// Adds a kind of streams to the media framework; the answer may come at once.
    virtual void loadPlugin(const QString &plugin, std::function<void(bool success)> done) = 0;
};
