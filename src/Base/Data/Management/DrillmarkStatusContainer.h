#pragma once

#include "DelayedActionCollector.h"

#include <pugixml.hpp>

#include <limits>

/// The training videos of one region, and how many of them the student has seen.
class DrillmarkRegion
{
public:
    static DrillmarkRegion fromXml(const pugi::xml_node &element);

    QString name() const { return m_name; }
    int videosTotal() const { return m_videosTotal; }
    int videosSeen() const { return m_videosSeen; }
    /// As the service counts it.
    int progress() const { return m_progress; }

private:
    QString m_name;
    int m_videosTotal = 0;
    int m_videosSeen = 0;
    int m_progress = 0;
};

class DrillmarkRegionCollection
{
public:
    static DrillmarkRegionCollection fromXml(const pugi::xml_node &student);

    const QList<DrillmarkRegion> &regions() const { return m_regions; }
    int count() const { return int(m_regions.size()); }

private:
    QList<DrillmarkRegion> m_regions;
};

/// The student's progress in the client edition's course of training videos.
class DrillmarkStatusContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using DelayedActionCollector::DelayedActionCollector;

    /// Reads "DrillmarkStatus".
    void fromXml(const pugi::xml_node &element);
    void cleanup();

    const DrillmarkRegionCollection &regions() const { return m_regions; }
    /// Percent of all videos, with its fraction.
    double drillmarkProgress() const;
    /// 0 while it is not known.
    double examsPercentage() const;

private:
    DrillmarkRegionCollection m_regions;
    double m_examsPercentage = std::numeric_limits<double>::quiet_NaN();
};
