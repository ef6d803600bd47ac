#pragma once

#include "ISoundOutput.h"

/// Plays sounds through the system's media framework, which is loaded with the first of them.
class SoundOutput : public ISoundOutput
{
public:
    std::unique_ptr<QObject> load(const QUrl &address, std::function<void(bool success)> done) override;
    std::unique_ptr<QObject> play(const QUrl &address, double volume,
                                  std::function<void()> finished) override;
};
