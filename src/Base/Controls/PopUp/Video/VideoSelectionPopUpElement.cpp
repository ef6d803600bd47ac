/*
 * Hands the labels of the help videos to a list in a pop-up and plays the one that the student
 * picks, together with the id of the question.
 */
#include "VideoSelectionPopUpElement.h"

#include "Application.h"
#include "GetText.h"

using namespace Qt::StringLiterals;

VideoSelectionPopUpElement::VideoSelectionPopUpElement(const QList<HelpVideo> &videos, qint64 questionId)
    : m_videos(videos), m_questionId(questionId)
{
}

QString VideoSelectionPopUpElement::spokenTitle() const
{
    return getText(u"ToolBar.Video"_s);
}

void VideoSelectionPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != videoGroup)
        return;
    QVariantList labels;
    // The labels keep the order of m_videos, so the newIndex of a "change" event is also the
    // position of the video: newIndex 1 plays m_videos.at(1). Sorting or filtering only the labels
    // would start the wrong film.
    for (const HelpVideo &video : std::as_const(m_videos))
        labels += video.label;
    videoGroup->setDataProvider(labels);
    connect(videoGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "change"_L1)
            play(m_videos.at(event->data.value<IndexChange>().newIndex));
    });
}

void VideoSelectionPopUpElement::play(const HelpVideo &video) const
{
    Application::instance().films().playVideo(qint64(video.mediaItemLanguageId),
                                              {.title = video.label, .questionId = m_questionId});
}

#include "moc_VideoSelectionPopUpElement.cpp"
