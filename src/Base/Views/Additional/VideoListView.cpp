/*
 * Lists the help tree of the videos and plays the chosen one, in the player of the skin or,
 * without one, through the films of the application. Entering the screen and a change of language
 * both load the data; the answer leads through onLoaded of the base to updateDataProvider, which
 * replaces the nodes when there are none yet or m_isOutdated is set.
 */
#include "VideoListView.h"

#include "Accessors.h"
#include "Application.h"
#include "Enum.h"
#include "ImageCacheManager.h"
#include "LearningAidContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

namespace {

// Puts each item before those inside it, as the base expects, and leaves out the root.
void addItems(const HelpTreeItem &parent, QList<AidTreeView::Node> &nodes)
{
    for (const auto &item : parent.items()) {
        nodes += item;
        addItems(*item, nodes);
    }
}

const HelpTreeItem &itemOf(const INodeData &node)
{
    return static_cast<const HelpTreeItem &>(node);
}

} // namespace

void VideoListView::partAdded(const SkinPartBase &part)
{
    AidTreeView::partAdded(part);
    if (part == videoGroup) {
        setGroup(videoGroup);
        // From the last visit, with its groups open as they were.
        updateDataProvider();
    } else if (part == decoImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, u"decoCockpit.jpg"_s,
                                                     decoImage);
    }
}

void VideoListView::enterScreen()
{
    AidTreeView::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &VideoListView::onLanguageChanged);
    loadLearningAidData();
}

void VideoListView::leaveScreen()
{
    // The skin may come without a player.
    if (videoPlayer)
        videoPlayer->stop();
    ImageCacheManager::instance().clearImage(decoImage);
    AidTreeView::leaveScreen();
}

void VideoListView::loadLearningAidData()
{
    if (status().refusesOffline(this, [this] { loadLearningAidData(); }))
        return;
    // The answer to the last one may still come, in another language.
    if (m_request)
        disconnect(m_request, nullptr, this, nullptr);
    m_request = requests().loadLearningAid(u"Video"_s);
    subscribe(m_request.data(), &Request::done, this, &VideoListView::onLoaded);
    subscribe(m_request.data(), &Request::failed, this, &VideoListView::onFailed);
}

// Without the flag, updateDataProvider would keep the old list, because it is not empty.
void VideoListView::onLanguageChanged()
{
    // The videos of the last language stay in sight until those of the new one have come.
    m_isOutdated = true;
    loadLearningAidData();
}

void VideoListView::updateDataProvider()
{
    const LearningAidContainer &aids = SessionData::learningAids();
    // The container is shared by several kinds of learning aids, so its type is checked before the
    // tree is taken. While it holds another kind, the list and m_isOutdated stay as they are.
    if ((!nodes().isEmpty() && !m_isOutdated) || aids.type() != "Video"_L1)
        return;
    m_isOutdated = false;
    m_root = aids.helpTree();
    QList<Node> nodes;
    addItems(*aids.helpTree(), nodes);
    setNodes(nodes);
}

bool VideoListView::isListed(const INodeData &node) const
{
    // Nodes up to level 0 show in any case; one of level 1 shows while its parent is selected.
    return node.level() <= 0 || node.parent()->selected();
}

bool VideoListView::isLeaf(const INodeData &node) const
{
    return itemOf(node).items().isEmpty();
}

QString VideoListView::getItemRendererFactory(const INodeData &node) const
{
    // No grandparent means that the node lies directly below the root. This is asked first, so a
    // top node without items gets the root row too.
    if (!node.parent()->parent())
        return u"RootNodeItemRenderer"_s;
    return isLeaf(node) ? u"VideoLeafNodeItemRenderer"_s : u"NodeItemRenderer"_s;
}

void VideoListView::play(const Node &node)
{
    // The next tap plays it again.
    node->setSelected(false);
    const qint64 id = itemOf(*node).mediaItemLanguageId();
    if (!videoPlayer) {
        Application::instance().films().playVideo(id, {.title = node->text()});
        return;
    }
    // The last video stops at once, not only when the new address has come.
    videoPlayer->stop();
    // The answer comes later, and the skin may have lost its player by then, so it is checked
    // again.
    requests().loadURL(id, this, [this](const QUrl &address) {
        if (videoPlayer)
            videoPlayer->setSource(address);
    });
}

#include "moc_VideoListView.cpp"
