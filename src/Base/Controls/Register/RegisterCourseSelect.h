#pragma once

#include <QQmlComponent>
#include <QStringList>

#include "HClassSelectIconButton.h"
#include "IValidate.h"
#include "LicenseClassInfo.h"

/// Base of the steps in which professional drivers choose their courses.
class RegisterCourseSelect : public IValidate
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Basic qualification and further training have steps of their own")

public:
    using IValidate::IValidate;

    /// The service's keys with ";" between them; empty when nothing is chosen.
    QString selectedClasses() const { return m_classes.isEmpty() ? QStringLiteral("") : m_classes.join(u';'); }
    bool dataEntered() const override { return !m_classes.isEmpty(); }

protected:
    void partAdded(const SkinPartBase &part) override;

    virtual QList<LicenseClassInfo> courses() const = 0;
    /// What the service calls the course; it may take two keys.
    virtual QStringList keys(const LicenseClassInfo &course) const { return {course.licenseClass}; }
    virtual int maximum() const = 0;
    /// The key of what a student is told who chooses more than that.
    virtual QString refusalKey() const = 0;

    SkinPart<QQmlComponent> fctClassButton{this, "fctClassButton", SkinPartBase::Required};
    SkinPart<QQuickItem> buttonContainer{this, "buttonContainer", SkinPartBase::Required};

private:
    void onClick(HClassSelectIconButton *button, const QStringList &keys);

    /// Courses, each of which may have more than one key.
    int m_count = 0;
    QStringList m_classes;
};
