#pragma once

#include "AidTreeView.h"
#include "Mp3Player.h"

class AudioBookEntry;

/// The audio book: its chapters, and a player that goes on from one recording to the next.
class AudioBookView : public AidTreeView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AidTreeView::AidTreeView;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    void updateDataProvider() override;

    bool isListed(const INodeData &node) const override;
    bool isLeaf(const INodeData &node) const override;
    QString getItemRendererFactory(const INodeData &node) const override;
    void play(const Node &node) override { playEntry(node); }

    SkinPart<FixedDataGroup> audioGroup{this, "audioGroup", SkinPartBase::Required};
    SkinPart<Mp3Player> mp3Player{this, "mp3Player", SkinPartBase::Required};
    SkinPart<QQuickItem> lblLection{this, "lblLection"};
    SkinPart<QQuickItem> lblEntry{this, "lblEntry"};

private:
    void load();
    void playEntry(const Node &node);
    void onFailure(const Node &entry);
    /// The recording so many places behind the current one. From the end it begins anew where `turns`.
    void playNext(int step, bool turns);

    /// Keeps the tree, whose entries know those around them.
    std::shared_ptr<AudioBookEntry> m_root;
    /// The one that was given to the player last.
    Node m_currentEntry;
};
