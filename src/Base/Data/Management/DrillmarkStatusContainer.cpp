/*
 * Reads the video counts per region and the exam percentage from the service's XML and works out
 * the overall progress from them. fromXml() replaces the earlier state as a whole and queues the
 * change event, while cleanup() empties it without one.
 */
#include "DrillmarkStatusContainer.h"

#include "StringUtil.h"
#include "Xml.h"

#include <cmath>

DrillmarkRegion DrillmarkRegion::fromXml(const pugi::xml_node &element)
{
    DrillmarkRegion region;
    region.m_name = Xml::text(element, "name");
    region.m_videosTotal = Xml::integer(element, "videosTotal");
    region.m_videosSeen = Xml::integer(element, "videosSeen");
    region.m_progress = Xml::integer(element, "progress");
    return region;
}

DrillmarkRegionCollection DrillmarkRegionCollection::fromXml(const pugi::xml_node &student)
{
    DrillmarkRegionCollection result;
    // The list element and its entries share the name "region", hence the two levels.
    for (const pugi::xml_node region : student.child("region").children("region"))
        result.m_regions.append(DrillmarkRegion::fromXml(region));
    return result;
}

void DrillmarkStatusContainer::fromXml(const pugi::xml_node &element)
{
    const pugi::xml_node student = element.child("student");
    m_regions = DrillmarkRegionCollection::fromXml(student);
    const pugi::xml_node exams = student.child("examProgressPercentage");
    // NaN marks a missing element, which examsPercentage() later turns into 0.
    m_examsPercentage =
        exams ? StringUtil::toNumber(Xml::content(exams)) : std::numeric_limits<double>::quiet_NaN();
    enqueueDelayedChangeEvent();
}

void DrillmarkStatusContainer::cleanup()
{
    m_regions = {};
    m_examsPercentage = std::numeric_limits<double>::quiet_NaN();
}

// Regions weigh by their number of videos: 3 of 10 and 30 of 40 seen make 33 of 50, so 66. Without
// videos the result is 0 instead of a division by zero.
double DrillmarkStatusContainer::drillmarkProgress() const
{
    double total = 0;
    double seen = 0;
    for (const DrillmarkRegion &region : m_regions.regions()) {
        total += region.videosTotal();
        seen += region.videosSeen();
    }
    return total != 0 ? 100 / total * seen : 0;
}

double DrillmarkStatusContainer::examsPercentage() const
{
    return std::isnan(m_examsPercentage) ? 0 : m_examsPercentage;
}

#include "moc_DrillmarkStatusContainer.cpp"
