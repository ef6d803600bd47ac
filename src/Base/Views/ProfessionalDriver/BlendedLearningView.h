#pragma once

#include "CourseListBase.h"

/// The student's online courses.
class BlendedLearningView : public CourseListBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit BlendedLearningView(QQuickItem *parent = nullptr);

protected:
    QList<Course> courses() const override;
    void start(const Course &course) const override;
    QString decoImageName() const override { return QStringLiteral("decoFurtherTraining.jpg"); }
    QString infoKey() const override { return QStringLiteral("Help.ProductSelection.FurtherTraining"); }
};
