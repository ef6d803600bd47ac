#pragma once

#include <QQmlComponent>

#include "OwnTitlePopUpElement.h"

/// Lets the student choose the language of the app from all that the edition offers.
class LanguageSelectPopUpElement : public OwnTitlePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OwnTitlePopUpElement::OwnTitlePopUpElement;

    QString spokenTitle() const override;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<IconButton> btnSave{this, "btnSave", SkinPartBase::Required};
    /// Makes the button of a language.
    SkinPart<QQmlComponent> fctLanguageButton{this, "fctLanguageButton", SkinPartBase::Required};
    SkinPart<QQuickItem> languagesGroup{this, "languagesGroup", SkinPartBase::Required};

private:
    void addLanguage(const QString &key);
    void select(TouchButton *button, const QString &key);
    void save();

    /// None while the active language is not offered.
    QPointer<TouchButton> m_selectedButton;
    QString m_selectedKey;
};
