#pragma once

#include "Mp3Player.h"

/// Reads the audio book beside its chapters.
class AudioBookPlayer : public Mp3Player
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Mp3Player::Mp3Player;
};
