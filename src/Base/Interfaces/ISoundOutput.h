#pragma once

#include <QObject>
#include <QUrl>

#include <functional>
#include <memory>

/// The device's loudspeaker.
class ISoundOutput
{
public:
    virtual ~ISoundOutput() = default;

    /// Loads a sound ahead. The answer comes later, unless the returned object is deleted before.
    virtual std::unique_ptr<QObject> load(const QUrl &address, std::function<void(bool success)> done) = 0;

    /// Plays a sound from its start, beside those that play already. The volume goes from 0 to 1. Deleting
    /// the returned object stops the sound; otherwise the callback runs later, at its end.
    virtual std::unique_ptr<QObject> play(const QUrl &address, double volume,
                                          std::function<void()> finished) = 0;
};
