/*
 * Adds the length of a recording to its row and lets a tap on the selected row start it again. The
 * length is written together with the row's other texts, so both follow the item.
 */
#include "AudioLeafNodeItemRenderer.h"

#include "AudioBookEntry.h"
#include "StringUtil.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void AudioLeafNodeItemRenderer::partAdded(const SkinPartBase &part)
{
    NodeDataItemRenderer::partAdded(part);
    // The label can arrive after the item, so the texts are written again.
    if (part == labelDuration)
        updateText();
}

void AudioLeafNodeItemRenderer::updateText()
{
    NodeDataItemRenderer::updateText();
    const auto *entry = dynamic_cast<const AudioBookEntry *>(nodeData());
    if (!entry)
        return;
    const double duration = entry->duration();
    if (qIsNaN(duration)) {
        // Clears the length of the recording that the row showed before.
        writeLabel(labelDuration, {});
        return;
    }
    // 125 seconds give 2 and 5, written as 2:05.
    const double minutes = std::floor(duration / 60);
    const double seconds = duration - 60 * minutes;
    writeLabel(labelDuration, StringUtil::fromNumber(minutes) + (seconds < 10 ? ":0"_L1 : ":"_L1) +
                                  StringUtil::fromNumber(seconds));
}

void AudioLeafNodeItemRenderer::onDataChange()
{
    NodeDataItemRenderer::onDataChange();
    // Another item can bring another selection without setSelected() being called, so isPlaying
    // has to be announced here.
    emit selectedChanged();
}

// The inherited tap would turn a selected row off; this one stays selected and only reports the
// change.
void AudioLeafNodeItemRenderer::onMouseClick()
{
    // A tap on the one that plays begins it anew.
    if (selected())
        tellChange();
    else
        NodeDataItemRenderer::onMouseClick();
}

#include "moc_AudioLeafNodeItemRenderer.cpp"
