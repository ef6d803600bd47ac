#pragma once

#include "AidTreeView.h"
#include "EmbeddedVideoPlayer.h"
#include "FailsafeImage.h"
#include "Request.h"

/// The learning videos. They play beside the list where there is room for it, else in a pop-up.
class VideoListView : public AidTreeView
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
    void play(const Node &node) override;

    SkinPart<FixedDataGroup> videoGroup{this, "videoGroup", SkinPartBase::Required};
    SkinPart<EmbeddedVideoPlayer> videoPlayer{this, "videoPlayer"};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};

private:
    void loadLearningAidData();
    void onLanguageChanged();

    /// The list is in another language than the app.
    bool m_isOutdated = false;
    /// Keeps the tree, whose items know those around them.
    std::shared_ptr<INodeData> m_root;
    QPointer<const Request> m_request;
};
