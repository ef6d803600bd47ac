#pragma once

#include <QQmlComponent>
#include <QStringList>

#include "CustomLanguageSelectIconButton.h"
#include "IValidate.h"

/// Lets a new student choose further languages of the questions.
class RegisterLanguageSelect : public IValidate
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IValidate::IValidate;

    /// The keys of the languages as they were chosen.
    const QStringList &languages() const { return m_languages; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQmlComponent> fctLanguageButton{this, "fctLanguageButton", SkinPartBase::Required};
    SkinPart<QQuickItem> buttonContainer{this, "buttonContainer", SkinPartBase::Required};

private:
    void onClick(CustomLanguageSelectIconButton *button);

    QStringList m_languages;
};
