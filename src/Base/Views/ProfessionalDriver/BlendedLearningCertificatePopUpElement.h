/*
 * Offers the certificate or a new start of one course. The pop-up opens the certificate itself but
 * leaves the starting to its creator, which must listen to courseWanted.
 */
#pragma once

#include "Course.h"
#include "PushButton.h"
#include "SkinnablePopUpElement.h"

/// What a student can do with a finished course: open its certificate, or the course once more.
class BlendedLearningCertificatePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;
    explicit BlendedLearningCertificatePopUpElement(const Course &course) : m_course(course) {}

    QString title() const override { return m_course.title; }
    bool showCloseButton() const override { return true; }
    // NaN is no number, so none of the four edges names a position.
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }

signals:
    void courseWanted();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<PushButton> btnExportCertificate{this, "btnExportCertificate", SkinPartBase::Required};
    SkinPart<PushButton> btnStartCourse{this, "btnStartCourse", SkinPartBase::Required};

private:
    // A copy, so that the pop-up does not depend on the list the course came from.
    Course m_course;
};
