#pragma once

#include "ContinueDefaultButton.h"
#include "VideoMenuElement.h"

/// A place in the picture of a film that waits for the student's choice.
class VideoMenuEntryButton : public ContinueDefaultButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ContinueDefaultButton::ContinueDefaultButton;

    /// The layer has the size of the picture.
    void init(QQuickItem *layer, const VideoMenuEntry &entry);
    const VideoMenuEntry &entry() const { return m_entry; }

private:
    Q_SLOT void place();

    VideoMenuEntry m_entry{};
};
