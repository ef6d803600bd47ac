#include "LanguageSelectPopUpElement.h"

#include "GetText.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

QString LanguageSelectPopUpElement::spokenTitle() const
{
    return getText(u"LanguageSelect.Title"_s);
}

void LanguageSelectPopUpElement::partAdded(const SkinPartBase &part)
{
    OwnTitlePopUpElement::partAdded(part);
    onClick(part, btnSave, &LanguageSelectPopUpElement::save);
    if (part == languagesGroup) {
        const QStringList keys = SessionData::stringTable().allLanguageKeys();
        for (const QString &key : keys)
            addLanguage(key);
    }
}

void LanguageSelectPopUpElement::addLanguage(const QString &key)
{
    auto *button = qobject_cast<TouchButton *>(fctLanguageButton->create(qmlContext(fctLanguageButton)));
    button->setLabel(SessionData::stringTable().getLanguageText(key));
    button->setParent(languagesGroup);
    button->setParentItem(languagesGroup);
    if (key == SessionData::stringTable().activeLanguageKey())
        select(button, key);
    connect(button, &PushButton::clicked, this, [this, button, key] { select(button, key); });
}

void LanguageSelectPopUpElement::select(TouchButton *button, const QString &key)
{
    if (m_selectedButton)
        m_selectedButton->setSelected(false);
    button->setSelected(true);
    m_selectedButton = button;
    m_selectedKey = key;
}

void LanguageSelectPopUpElement::save()
{
    StringTableContainer &texts = SessionData::stringTable();
    if (m_selectedKey != texts.activeLanguageKey())
        texts.setActiveLanguageKey(m_selectedKey);
    closePopUp();
}

#include "moc_LanguageSelectPopUpElement.cpp"
