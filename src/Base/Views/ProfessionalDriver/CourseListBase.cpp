/*
 * Fills a list of courses, keeps it up to date and passes a tapped course to the derived class.
 * enterScreen() subscribes to the container and the texts and then requests the courses; a change
 * in either runs updateList(), which rebuilds the rows from courses(). The skin state follows from
 * those courses, the container and the outcome of the request.
 */
#include "CourseListBase.h"

#include "Accessors.h"
#include "BlendedLearningContainer.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

CourseListBase::CourseListBase(const BlendedLearningContainer &container, QQuickItem *parent)
    : SkinnedComponent(parent), m_container(container)
{
}

void CourseListBase::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnInfo, [this] { showMessage(getText(infoKey())); });
    if (part == courseGroup) {
        courseGroup->setItemRenderer(u"CourseItemRenderer"_s);
        connect(courseGroup, &DataGroup::bubbling, this, [this](const BubblingEvent *event) {
            if (event->type != "change"_L1)
                return;
            const int index = event->data.value<IndexChange>().newIndex;
            start(courseGroup->dataProvider().at(index).value<std::shared_ptr<CourseEntry>>()->course);
        });
        // The data may have been there before the group was, and updateList() does nothing without
        // the group.
        updateList();
    } else if (part == decoImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, decoImageName(), decoImage);
    }
}

void CourseListBase::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&m_container, &BlendedLearningContainer::change, this, &CourseListBase::updateList);
    subscribe(&Texts::instance(), &Texts::changed, this, &CourseListBase::updateList);
    load();
}

// Offline with loaded courses the first test ends it, so refusesOffline() is asked only otherwise;
// it is given load() itself as the callback.
void CourseListBase::load()
{
    // What is there can be seen offline, too.
    if ((status().offlineMode() && m_container.isLoaded()) ||
        status().refusesOffline(this, [this] { load(); }))
        return;
    // A new day may have opened others.
    const Request *request = requests().loadBlendedLearning(Enum::BLENDED_LEARNING_ProfessionalDriver,
                                                            {.showLoading = !m_container.isLoaded()});
    const auto end = [this](const QString &outcome) {
        m_outcome = outcome;
        invalidateSkinState();
    };
    connect(request, &Request::done, this, [end] { end(u"empty"_s); });
    connect(request, &Request::failed, this, [end] { end(u"failed"_s); });
}

void CourseListBase::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

QString CourseListBase::currentSkinState() const
{
    // Courses that are there stay in sight, even if a new request fails.
    if (!courses().isEmpty())
        return u"normal"_s;
    return m_container.isLoaded() ? u"empty"_s : m_outcome.isNull() ? u"loading"_s : m_outcome;
}

void CourseListBase::updateList()
{
    if (!courseGroup)
        return;
    QVariantList items;
    int next = -1;
    for (const Course &course : courses()) {
        // The pointer for a key stays the same and only its content is replaced, which keeps the
        // row.
        std::shared_ptr<CourseEntry> &entry = m_entries[course.key];
        if (!entry)
            entry = std::make_shared<CourseEntry>();
        // The first course that is enabled and not completed: with done, locked, open, open it is
        // index 2.
        const bool isNext = next < 0 && course.enabled && !course.completed;
        *entry = {course, isNext};
        if (isNext)
            next = int(items.size());
        items += QVariant::fromValue(entry);
    }
    // Read before the new rows go in: only a filling of the empty list scrolls, so a later update
    // leaves the student's place. Index 0 needs no scrolling, and -1 means there is no next
    // course.
    const bool isFirst = courseGroup->dataProvider().isEmpty();
    courseGroup->setDataProvider(items);
    // A book may have hundreds of chapters.
    if (isFirst && next > 0)
        FrameClock::instance().callInFrames(2, courseGroup, [this, next] { courseGroup->scrollTo(next); });
    emit listed();
    invalidateSkinState();
}

#include "moc_CourseListBase.cpp"
