/*
 * Turns one CourseEntry into a row: its title, whether it is enabled, whether it is the next one,
 * and a remark on its status. New data comes in through onDataChange(), and the getters read the
 * entry afresh on each call.
 */
#include "CourseItemRenderer.h"

#include "DateUtil.h"
#include "GetText.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

bool CourseItemRenderer::isCompleted() const
{
    return entry() && entry()->course.completed;
}

bool CourseItemRenderer::isNext() const
{
    return entry() && entry()->isNext;
}

QString CourseItemRenderer::remark() const
{
    if (!entry())
        return {};
    const Course &course = entry()->course;
    const StringTableContainer &texts = SessionData::stringTable();
    // A finished course says so even if it is locked.
    if (course.completed)
        return getText(u"Course.Finished"_s);
    if (course.enabled)
        return {};
    if (!course.opensOn.isValid())
        return getText(u"Course.Locked"_s);
    const QDateTime day = course.opensOn.startOfDay();
    // Opening in 6 days shows the weekday, in 7 the date, since the weekday name would then be the
    // same as today's.
    const bool isThisWeek = DateUtil::now().date().daysTo(course.opensOn) < 7;
    return getText(u"Course.Opens"_s,
                   isThisWeek ? texts.getLongWeekdayString(day) : texts.getShortDateString(day));
}

QString CourseItemRenderer::accessibleRemark() const
{
    // That it is locked is said anyway.
    const bool tellsMore = entry() && (entry()->course.completed || entry()->course.opensOn.isValid());
    return tellsMore ? remark() : QString();
}

void CourseItemRenderer::onDataChange()
{
    // A row may have no entry; the getters then give false or an empty text.
    if (!entry())
        return;
    setLabel(entry()->course.title);
    setEnabled(entry()->course.enabled);
    setSelected(isNext());
    updateAccessible();
}

#include "moc_CourseItemRenderer.cpp"
