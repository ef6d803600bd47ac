/*
 * Fills the rows for a theory topic, for the dates of its coming lessons, and for a topic that can
 * be ticked. Each row unpacks its data when asked and copes with having none. A topic row passes
 * its upcoming lessons to a nested group of date rows, while the tickable row writes the choice
 * back into the shared TopicItem.
 */
#include "TheoryLessonRenderer.h"

#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

TheoryLessonRenderer::TheoryLessonRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

QString TheoryLessonRenderer::times() const
{
    // A count of 3 gives "3 ×"; 0 and 1 both give an empty string, and attended() tells those two
    // apart.
    return topicItem() && topicItem()->lessonCount() > 1
               ? StringUtil::fromNumber(topicItem()->lessonCount()) + u" \u00d7"_s
               : QString();
}

void TheoryLessonRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == dateGroup) {
        dateGroup->setItemRenderer(u"TheoryLessonDateRenderer"_s);
        showDates();
    }
}

void TheoryLessonRenderer::onDataChange()
{
    if (topicItem())
        setLabel(topicItem()->name());
    showDates();
}

void TheoryLessonRenderer::showDates()
{
    // Runs from partAdded and from onDataChange, since either the group or the topic may come
    // first.
    if (dateGroup && topicItem())
        dateGroup->setDataProvider(
            DataGroup::items<CalendarEventData>(topicItem()->upcomingTheoreticalLessons()));
}

TheoryLessonDateRenderer::TheoryLessonDateRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

QString TheoryLessonDateRenderer::time() const
{
    return appointment() ? SessionData::stringTable().getTimeRangeString(appointment()->startTimestamp(),
                                                                         appointment()->endTimestamp())
                         : QString();
}

void TheoryLessonDateRenderer::onDataChange()
{
    if (appointment())
        setLabel(SessionData::stringTable().getShortDateString(appointment()->startTimestamp()));
}

void TheoryLessonHourSelectionRenderer::onDataChange()
{
    if (!topicItem())
        return;
    setLabel(topicItem()->name());
    // The tick comes from the topic, so a row that is given another topic does not keep the old
    // one's state.
    setSelected(topicItem()->selected());
}

void TheoryLessonHourSelectionRenderer::onMouseClick()
{
    if (!topicItem())
        return;
    setSelected(!selected());
    // Takes the row's state after the flip, so that row and topic agree.
    topicItem()->setSelected(selected());
}

void TheoryLessonHourSelectionRenderer::describe(QObject &accessible) const
{
    accessible.setProperty("checkable", true);
    accessible.setProperty("checked", selected());
}

#include "moc_TheoryLessonRenderer.cpp"
