#include "QuestionVideoPopUpElement.h"

void QuestionVideoPopUpElement::setUpPlayer()
{
    connect(videoPlayer, &VideoPlayer::started, this, [this] {
        if (const auto tell = std::exchange(m_started, {}))
            tell();
    });
    VideoPopUpElement::setUpPlayer();
}

#include "moc_QuestionVideoPopUpElement.cpp"
