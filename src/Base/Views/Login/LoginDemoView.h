#pragma once

#include <QQmlComponent>

#include "LanguageButton.h"
#include "VClassSelectIconButton.h"

/// The way in without an account, at exam terminals: licence classes, where the skin offers them, and a
/// language.
class LoginDemoView : public SkinnedComponent
{
    Q_OBJECT
    /// How many languages there are to choose from.
    Q_PROPERTY(int languageCount READ languageCount CONSTANT)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    static int languageCount();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString currentSkinState() const override;

    SkinPart<QQmlComponent> fctLanguageButton{this, "fctLanguageButton", SkinPartBase::Required};
    SkinPart<QQuickItem> grpLanguage{this, "grpLanguage", SkinPartBase::Required};

    // A skin has all of these or none.
    SkinPart<QQmlComponent> fctClassButton{this, "fctClassButton"};
    SkinPart<QQuickItem> grpClasses{this, "grpClasses"};
    /// Only exams ask whether there is a licence already.
    SkinPart<QQuickItem> grpType{this, "grpType"};
    SkinPart<TouchButton> rbErsterwerb{this, "rbErsterwerb"};
    SkinPart<PushButton> btnContinue{this, "btnContinue"};
    /// From the languages to the classes.
    SkinPart<PushButton> btnBack{this, "btnBack"};

private:
    void onContinueClick();
    void onLanguageClick(const QString &key);

    /// Null until they are chosen.
    QString m_licenseClasses;
};
