/*
 * Declares a course list with two optional tabs, whose filter counts only while licensed courses
 * of both kinds are there. The base class calls courses() to fill the rows and start() for a tap,
 * while listed tells bindings to read hasBothKinds again.
 */
#pragma once

#include "CourseListBase.h"

/// The student's online courses. Who has both kinds chooses between them; a finished course also has a
/// certificate.
class BlendedLearningView : public CourseListBase
{
    Q_OBJECT
    Q_PROPERTY(bool hasBothKinds READ hasBothKinds NOTIFY listed)
    QML_ELEMENT

public:
    explicit BlendedLearningView(QQuickItem *parent = nullptr);

    bool hasBothKinds() const;

protected:
    void partAdded(const SkinPartBase &part) override;
    QList<Course> courses() const override;
    void start(const Course &course) const override;
    QString decoImageName() const override { return QStringLiteral("decoFurtherTraining.jpg"); }
    QString infoKey() const override { return QStringLiteral("Help.ProductSelection.FurtherTraining"); }

    SkinPart<TouchButton> tabAdditionalQualification{this, "tabAdditionalQualification"};
    SkinPart<TouchButton> tabFurtherTraining{this, "tabFurtherTraining"};

private:
    void showKind(bool isFurtherTraining);
    static void open(const Course &course);

    // Has no effect on the list while hasBothKinds() is false.
    bool m_showsFurtherTraining = false;
};
