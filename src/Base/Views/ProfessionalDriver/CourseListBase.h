#pragma once

#include "CourseItemRenderer.h"
#include "DataGroup.h"
#include "FailsafeImage.h"
#include "TouchButton.h"

#include <QHash>

class BlendedLearningContainer;

/// Base of the screens that list courses. A tap opens the course in the browser; when the student comes back,
/// the app asks for the courses anew.
class CourseListBase : public SkinnedComponent
{
    Q_OBJECT

signals:
    void listed();

protected:
    CourseListBase(const BlendedLearningContainer &container, QQuickItem *parent);

    virtual QList<Course> courses() const = 0;
    virtual void start(const Course &course) const = 0;
    virtual QString decoImageName() const = 0;
    /// The text behind the info button.
    virtual QString infoKey() const = 0;
    void updateList();

    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    /// "loading", "failed", "empty" or "normal".
    QString currentSkinState() const override;

    SkinPart<DataGroup> courseGroup{this, "courseGroup", SkinPartBase::Required};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<TouchButton> btnInfo{this, "btnInfo"};

private:
    void load();

    const BlendedLearningContainer &m_container;
    /// What has become of the request; null while it is on its way.
    QString m_outcome;
    /// By key: a course that has changed keeps its row.
    QHash<QString, std::shared_ptr<CourseEntry>> m_entries;
};
