#include "RegisterLanguageSelect.h"

#include "GetText.h"
#include "IScreenServices.h"
#include "RegistrationDataContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Symbols.h"

using namespace Qt::StringLiterals;

void RegisterLanguageSelect::partAdded(const SkinPartBase &part)
{
    IValidate::partAdded(part);
    if (part != buttonContainer)
        return;
    const StringTableContainer &texts = SessionData::stringTable();
    for (const QString &languageKey : texts.allLanguageKeys()) {
        const QString key = languageKey.first(2).toUpper();
        auto *button = qobject_cast<CustomLanguageSelectIconButton *>(
            fctLanguageButton->create(qmlContext(fctLanguageButton)));
        button->setKey(key);
        button->setToggleIconSource(Symbols::getFlag(key));
        button->setLabel(texts.getLanguageText(key));
        button->setSelected(m_languages.contains(key));
        connect(button, &PushButton::clicked, this, [this, button] { onClick(button); });
        button->setParent(buttonContainer);
        button->setParentItem(buttonContainer);
    }
}

void RegisterLanguageSelect::onClick(CustomLanguageSelectIconButton *button)
{
    const QString key = button->key().toString();
    const bool isArabic = key == "AR"_L1;
    const bool isFull = m_languages.size() >= SessionData::registrationData().maxChoosableForeignLanguages();
    if (m_languages.removeOne(key)) {
        button->setSelected(false);
    } else if (isFull && !(isArabic && m_languages.contains("EN"_L1))) {
        button->setSelected(false);
        showMessage(getText(u"CreateAccount.error.languageSelect"_s));
    } else {
        // Not all questions are there in Arabic.
        for (QQuickItem *item : isArabic ? buttonContainer->childItems() : QList<QQuickItem *>()) {
            auto *english = qobject_cast<CustomLanguageSelectIconButton *>(item);
            if (!english || english->key() != u"EN"_s)
                continue;
            english->setSelected(true);
            if (!m_languages.contains("EN"_L1))
                m_languages += u"EN"_s;
        }
        m_languages += key;
        button->setSelected(true);
    }
}

#include "moc_RegisterLanguageSelect.cpp"
