#pragma once

#include "DelayedActionCollector.h"

#include <pugixml.hpp>

#include <memory>
#include <optional>

class Interactive360Video;

/// The account's videos to look round in.
class Interactive360VideosContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;
    using Videos = QList<std::shared_ptr<Interactive360Video>>;

    void loadFromXML(const pugi::xml_node &element);
    void cleanup() { m_videos.reset(); }
    /// Also without any video.
    bool isLoaded() const { return m_videos.has_value(); }
    Videos videoCollection() const { return m_videos.value_or(Videos()); }
    void notifyChange() { enqueueDelayedChangeEvent(); }

private:
    std::optional<Videos> m_videos;
};
