/*
 * Leads to a demo or exam session without an account. The buttons are made in code from component
 * factories once their groups are added: one for each offered language and one for each licence
 * class. Where the skin has a class selection, the classes are chosen first and kept in
 * m_licenseClasses; whether that is null decides which step is shown. A click on a language then
 * starts the loading with both choices.
 */
#include "LoginDemoView.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "DataProviderBase.h"
#include "Edition.h"
#include "Enum.h"
#include "FSGroups.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StudentTime.h"

using namespace Qt::StringLiterals;

namespace {

bool isExamTerminal()
{
    return edition().isExamTerminal;
}

struct Language
{
    QString key;
    /// As those write it who speak it.
    QString name;
};

QList<Language> languages()
{
    // The keys are the program's own and not ISO codes: KR is Croatian here and SP is Spanish.
    static const QList<Language> all{
        {u"DE"_s, u"Deutsch"_s},  {u"EN"_s, u"English"_s},   {u"FR"_s, u"Français"_s},
        {u"GR"_s, u"Ελληνικά"_s}, {u"IT"_s, u"Italiano"_s},  {u"KR"_s, u"Hrvatski"_s},
        {u"PL"_s, u"Polski"_s},   {u"PO"_s, u"Português"_s}, {u"RM"_s, u"Română"_s},
        {u"RU"_s, u"Русский"_s},  {u"SP"_s, u"Español"_s},   {u"TU"_s, u"Türkçe"_s},
        {u"AR"_s, u"العربية"_s},
    };
    const QStringList &offered = edition().demoLanguages;
    QList<Language> result = all;
    // An empty list in the edition means no restriction. Otherwise the order above is kept: with
    // TU and DE offered, German still comes first.
    if (!offered.isEmpty())
        result.removeIf([&](const Language &language) { return !offered.contains(language.key); });
    return result;
}

} // namespace

int LoginDemoView::languageCount()
{
    return int(languages().size());
}

void LoginDemoView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnContinue, &LoginDemoView::onContinueClick);
    onClick(part, btnBack, [this] {
        // Has to be a null string, since currentSkinState() tests isNull(); a string that is
        // merely empty would keep the languages on screen.
        m_licenseClasses = QString();
        invalidateSkinState();
    });
    if (part == grpLanguage) {
        for (const Language &language : languages()) {
            auto *button =
                qobject_cast<LanguageButton *>(fctLanguageButton->create(qmlContext(fctLanguageButton)));
            button->setLanguageKey(language.key);
            button->setLabel(language.name);
            // The key is captured by value, because the loop's list is gone by the time of the
            // click.
            connect(button, &PushButton::clicked, this, [this, key = language.key] { onLanguageClick(key); });
            // Both parents are needed: this one owns the button and deletes it with the group, the
            // parent item makes it appear there.
            button->setParent(grpLanguage);
            button->setParentItem(grpLanguage);
        }
    } else if (part == grpClasses) {
        static constexpr std::pair<FSGroup, QLatin1String> classes[]{
            {FSGroups::A, "A2"_L1},      {FSGroups::A1, "A1"_L1}, {FSGroups::AM, "M"_L1},
            {FSGroups::Mofa, "Mofa"_L1}, {FSGroups::B, "B"_L1},   {FSGroups::C, "C"_L1},
            {FSGroups::C1, "C1"_L1},     {FSGroups::CE, "CE"_L1}, {FSGroups::D, "D"_L1},
            {FSGroups::D1, "D1"_L1},     {FSGroups::L, "L"_L1},   {FSGroups::T, "T"_L1},
        };
        for (const auto &[group, symbol] : classes) {
            auto *button =
                qobject_cast<VClassSelectIconButton *>(fctClassButton->create(qmlContext(fctClassButton)));
            // The key is what onContinueClick() collects; the label is only for reading.
            button->setKey(QString(group.key));
            // The exam knows A2 as a class of its own.
            button->setLabel(group.key == FSGroups::A.key ? group.key : group.label);
            // The symbol can differ from the group's name: group A gets "licenseClassA2" and AM
            // gets "licenseClassM".
            button->setToggleIconSource("licenseClass"_L1 + symbol);
            button->setParent(grpClasses);
            button->setParentItem(grpClasses);
        }
    } else if (part == grpType) {
        grpType->setVisible(isExamTerminal());
    }
}

void LoginDemoView::enterScreen()
{
    SkinnedComponent::enterScreen();
    // The last attempt has ended here.
    if (const int code = status().lastErrorCode()) {
        // Reset after the code has been read, so that the same error is not shown again at the
        // next entry.
        status().resetLastError();
        showError(status().getErrorMessage(code));
    }
}

QString LoginDemoView::currentSkinState() const
{
    // The classes come first only if the skin has that state. Without a skin, or with one that
    // offers languages alone, the language step is shown at once.
    return m_licenseClasses.isNull() && skin() && skin()->hasState(u"classSelection"_s)
               ? u"classSelection"_s
               : u"languageSelection"_s;
}

void LoginDemoView::onContinueClick()
{
    QStringList keys;
    for (const QQuickItem *item : grpClasses->childItems()) {
        const auto *button = qobject_cast<const VClassSelectIconButton *>(item);
        // Children of the group that are not class buttons fail the cast and are passed over.
        if (button && button->selected())
            keys += button->key().toString();
    }
    if (keys.isEmpty())
        return showError(getText(u"LoginDemo.NoClass"_s));
    if (isExamTerminal())
        keys += rbErsterwerb->selected() ? u"Ersterwerb"_s : u"Erweiterung"_s;
    // A non-null string moves the view on to the languages, so this comes before the state is
    // invalidated.
    m_licenseClasses = keys.join(u';');
    invalidateSkinState();
}

void LoginDemoView::onLanguageClick(const QString &key)
{
    // German is always loaded and comes first: DE gives "DE", EN gives "DE;EN". Arabic brings
    // English along as "DE;EN;AR", but at exam terminals it gives "DE;AR".
    QString languageKeys = u"DE"_s;
    if (key == "AR"_L1 && !isExamTerminal())
        languageKeys += ";EN;AR"_L1;
    else if (key != "DE"_L1)
        languageKeys += u';' + key;

    // The session goes on in it.
    SessionData::stringTable().setActiveLanguageKey(key);
    StudentTime::instance().end();
    if (config().pretestSystem)
        requests().dataProvider()->initialize({}, {}, false, u"DEMO"_s);
    if (isExamTerminal())
        requests().dataProvider()->initialize({}, {}, false, u"EXAM"_s);
    // The classes are still null here if the skin has no class selection.
    requests().loadTarnwickDemoData(languageKeys, m_licenseClasses, {});
}

#include "moc_LoginDemoView.cpp"
