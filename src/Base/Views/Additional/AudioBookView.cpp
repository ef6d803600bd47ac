/*
 * Loads the audio book when the screen is entered, flattens its tree and plays the leaves one
 * after the other. The answer to the request leads through onLoaded of the base to
 * updateDataProvider, which builds the tree once. A chosen leaf and the signals of the player both
 * end in playEntry, which opens the chapters around the entry and hands the player duration and
 * address. playNext counts from m_currentEntry, and onFailure compares with it.
 */
#include "AudioBookView.h"

#include "Accessors.h"
#include "AudioBookEntry.h"
#include "Enum.h"
#include "ExtensionDataContainer.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

namespace {

// Goes depth first and leaves out the parent itself. A chapter A with 1 and 2, followed by B,
// gives A, 1, 2, B. playNext relies on this order.
void addEntries(const AudioBookEntry &parent, QList<AidTreeView::Node> &nodes)
{
    for (const auto &entry : parent.entries()) {
        nodes += entry;
        addEntries(*entry, nodes);
    }
}

const AudioBookEntry &entryOf(const INodeData &node)
{
    return static_cast<const AudioBookEntry &>(node);
}

// Climbs from the node to the root. A node counts as around itself; if outer is not met, the climb
// ends at null, which gives false.
bool isAround(const INodeData *outer, const INodeData *node)
{
    while (node && node != outer)
        node = node->parent();
    return node;
}

QUrl addressOf(const AudioBookEntry &entry)
{
    const QString base = SessionData::stringTable().activeLanguageKey() == "DE"_L1
                             ? settings().urlAudio()
                             : settings().urlAudioForeignLanguage();
    // Only the texts are in other languages; the folder is the same for all.
    const QString address = base + u"AudioBook/DE/"_s + entry.path();
    // The characters listed here stay as they are, others are encoded: a space becomes %20, and a
    // percent sign becomes %25, so the path must not be encoded already.
    return QUrl::fromEncoded(QUrl::toPercentEncoding(address, ";,/?:@&=+$-_.!~*'()#"));
}

} // namespace

void AudioBookView::partAdded(const SkinPartBase &part)
{
    AidTreeView::partAdded(part);
    if (part == audioGroup) {
        setGroup(audioGroup);
    } else if (part == mp3Player) {
        // Next and previous go round at the ends, but a recording that finishes does not, so
        // playing stops after the last one. With nothing chosen yet, playWanted starts the first.
        connect(mp3Player, &Mp3Player::playWanted, this, [this] { playNext(1, true); });
        connect(mp3Player, &Mp3Player::next, this, [this] { playNext(1, true); });
        connect(mp3Player, &Mp3Player::previous, this, [this] { playNext(-1, true); });
        connect(mp3Player, &Mp3Player::finished, this, [this] { playNext(1, false); });
        // The player may tell of it in the middle of a call.
        connect(mp3Player, &Mp3Player::failed, this, [this] {
            // The entry is captured now, so that onFailure can tell whether another was chosen
            // before the call runs.
            FrameClock::instance().callLater(this, [this, entry = m_currentEntry] { onFailure(entry); });
        });
    }
}

void AudioBookView::enterScreen()
{
    AidTreeView::enterScreen();
    load();
}

void AudioBookView::load()
{
    if (status().refusesOffline(this, [this] { load(); }))
        return;
    const Request *request = requests().loadAudioBookData();
    subscribe(request, &Request::done, this, &AudioBookView::onLoaded);
    subscribe(request, &Request::failed, this, &AudioBookView::onFailed);
}

void AudioBookView::leaveScreen()
{
    if (mp3Player) {
        mp3Player->pause();
        mp3Player->rewind();
    }
    AidTreeView::leaveScreen();
}

void AudioBookView::updateDataProvider()
{
    // The practical modules come in the same way.
    const ExtensionDataContainer &data = SessionData::extensionData();
    // Once built, the tree stays for the life of the view, with its chapters open as they were.
    if (m_root || data.key() != Enum::EXTENSIONDATA_AudioBook)
        return;
    const auto document = data.data();
    if (!document)
        return;
    m_root = std::make_shared<AudioBookEntry>(document->document_element(), -1);
    // The root has no row, but isListed asks the parent: unless the root is selected, the top
    // chapters would not show.
    m_root->setSelected(true);
    QList<Node> nodes;
    addEntries(*m_root, nodes);
    setNodes(nodes);
}

bool AudioBookView::isListed(const INodeData &node) const
{
    // The parent needs no null check, because addEntries does not put the root into the list.
    return node.parent()->selected();
}

bool AudioBookView::isLeaf(const INodeData &node) const
{
    return entryOf(node).entries().isEmpty();
}

QString AudioBookView::getItemRendererFactory(const INodeData &node) const
{
    return isLeaf(node) ? u"AudioLeafNodeItemRenderer"_s : u"NodeItemRenderer"_s;
}

void AudioBookView::playEntry(const Node &node)
{
    // The chapters around it open, all others close.
    for (const Node &other : nodes())
        other->setSelected(isAround(other.get(), node.get()));
    m_currentEntry = node;
    const AudioBookEntry &entry = entryOf(*node);
    writeLabel(lblLection, entry.parent()->text());
    writeLabel(lblEntry, entry.shortText());
    mp3Player->setDuration(entry.duration());
    mp3Player->setSource(addressOf(entry));
    updateList();
}

void AudioBookView::onFailure(const Node &entry)
{
    // The student may have chosen another one, or gone elsewhere.
    if (entry != m_currentEntry || !window())
        return;
    // The row loses its mark, but m_currentEntry stays, so next and previous still count from
    // here.
    entry->setSelected(false);
    updateList();
    showError(getText(u"Error.RecordingNotPlayable"_s));
}

void AudioBookView::playNext(int step, bool turns)
{
    QList<Node> entries;
    std::ranges::copy_if(nodes(), std::back_inserter(entries),
                         [this](const Node &node) { return isLeaf(*node); });
    if (entries.isEmpty())
        return;
    const qsizetype last = entries.size() - 1;
    const qsizetype current = entries.indexOf(m_currentEntry);
    // With nothing chosen, current is -1. A step of 1 then gives 0, the first; a step of -1 would
    // give -2 and is turned into the last. Among five recordings, a step of 1 from index 4 gives
    // 5, which becomes 0 or, without turns, ends here.
    qsizetype next = current < 0 && step < 0 ? last : current + step;
    if (next < 0 || next > last) {
        if (!turns)
            return;
        next = next < 0 ? last : 0;
    }
    playEntry(entries.at(next));
}

#include "moc_AudioBookView.cpp"
