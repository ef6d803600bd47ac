/*
 * Wires the two buttons to opening the certificate or asking for the course, each closing the
 * pop-up.
 */
#include "BlendedLearningCertificatePopUpElement.h"

#include "Application.h"

void BlendedLearningCertificatePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    onClick(part, btnExportCertificate, [this] {
        Application::instance().courses().openCertificate(m_course.key);
        closePopUp();
    });
    onClick(part, btnStartCourse, [this] {
        // Goes out before closing: the listener in BlendedLearningView is tied to the pop-up and
        // ends with it.
        emit courseWanted();
        closePopUp();
    });
}

#include "moc_BlendedLearningCertificatePopUpElement.cpp"
