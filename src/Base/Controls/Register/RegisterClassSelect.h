#pragma once

#include <QQmlComponent>
#include <QStringList>

#include "CustomRadioButton.h"
#include "IValidate.h"
#include "LicenseClassInfo.h"
#include "VClassSelectIconButton.h"

/// Lets a new student choose licence classes. Which of them go together depends on whether there is a licence
/// already.
class RegisterClassSelect : public IValidate
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IValidate::IValidate;

    /// The keys with ";" between them, and what kind of licence it is; empty when nothing is chosen.
    QString selectedClasses() const;
    bool dataEntered() const override { return !m_classes.isEmpty(); }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQmlComponent> fctClassButton{this, "fctClassButton", SkinPartBase::Required};
    SkinPart<QQuickItem> buttonContainer{this, "buttonContainer", SkinPartBase::Required};
    SkinPart<PushButton> btnClassInfo{this, "btnClassInfo", SkinPartBase::Required};
    SkinPart<CustomRadioButton> yesDriverLicenceSelectionRdBtn{this, "yesDriverLicenceSelectionRdBtn",
                                                               SkinPartBase::Required};
    SkinPart<CustomRadioButton> noDriverLicenceSelectionRdBtn{this, "noDriverLicenceSelectionRdBtn",
                                                              SkinPartBase::Required};
    /// Takes the taps on the classes until the question about the licence is answered.
    SkinPart<PushButton> grpButtonContainerOver{this, "grpButtonContainerOver", SkinPartBase::Required};

private:
    using Keys = QList<QLatin1String>;

    bool hasLicence() const { return yesDriverLicenceSelectionRdBtn->selected(); }
    VClassSelectIconButton *button(QLatin1String key) const;
    bool isSelected(QLatin1String key) const { return button(key)->selected(); }

    void onDriverLicenceClick();
    void onClassClick(VClassSelectIconButton *button, const QString &key);
    void onChosen(const QString &key);
    void onRemoved(const QString &key);
    void unselect(const Keys &keys);
    void enable(const Keys &keys, bool enabled);
    /// CE needs class C beside it, or a licence that has it.
    void allowTrailer(bool allowed);
    void removeUnavailableClasses();

    QStringList m_classes;
};
