#pragma once

#include "Course.h"
#include "ItemRenderer.h"

/// A course as a list shows it.
struct CourseEntry
{
    Course course;
    /// The student goes on with this one.
    bool isNext = false;
};

/// A course or a chapter with its number: done, open, or locked and when it opens.
class CourseItemRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(bool completed READ isCompleted NOTIFY dataChanged)
    Q_PROPERTY(bool next READ isNext NOTIFY dataChanged)
    /// What stands at the row's end; empty for a course that can be started.
    Q_PROPERTY(QString remark READ remark NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    bool isCompleted() const;
    bool isNext() const;
    QString remark() const;

protected:
    void onDataChange() override;
    void onMouseClick() override { tellChange(); }
    QString accessibleRemark() const override;

private:
    std::shared_ptr<CourseEntry> entry() const { return data().value<std::shared_ptr<CourseEntry>>(); }
};
