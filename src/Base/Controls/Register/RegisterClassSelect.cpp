/*
 * Lets the user choose licence classes and keeps the choice free of combinations that exclude each
 * other. partAdded() creates a disabled button for each entry of classInfos(), and
 * onDriverLicenceClick() opens those that fit the answer about an existing licence. After that
 * onClassClick() records each click in m_classes and lets onChosen() or onRemoved() adjust the
 * other buttons. The list and the selected state of the buttons have to change together, which
 * unselect() sees to. removeUnavailableClasses() follows the rules, because they enable classes
 * without asking whether these are on offer.
 */
#include "RegisterClassSelect.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "FSGroups.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RegistrationDataContainer.h"
#include "SessionData.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

const QList<LicenseClassInfo> &classInfos()
{
    // Built on the first call and then kept, so the configuration must be settled by then. B, for
    // instance, gets the icon scale 0.85 on a mobile device and 0.7 elsewhere.
    static const QList<LicenseClassInfo> infos = [] {
        struct
        {
            FSGroup group;
            QLatin1String symbol;
            bool heavy;
            double mobileScale;
            double scale;
        } const rows[]{
            {FSGroups::B, "licenseClassB"_L1, false, 0.85, 0.7},
            {FSGroups::A, "licenseClassA2"_L1, false, 0.75, 0.55},
            {FSGroups::A1, "licenseClassA1"_L1, false, 0.85, 0.65},
            {FSGroups::AM, "licenseClassM"_L1, false, 1.75, 1.55},
            {FSGroups::Mofa, "licenseClassMofa"_L1, false, 1.75, 1.55},
            {FSGroups::L, "licenseClassL"_L1, false, 1.75, 1.55},
            {FSGroups::C, "licenseClassC"_L1, true, 0.7, 0.6},
            {FSGroups::C1, "licenseClassC1"_L1, true, 0.7, 0.6},
            {FSGroups::CE, "licenseClassCE"_L1, true, 1.75, 1.35},
            {FSGroups::D, "licenseClassD"_L1, true, 0.85, 0.65},
            {FSGroups::D1, "licenseClassD1"_L1, true, 0.85, 0.65},
            {FSGroups::T, "licenseClassT"_L1, false, 1.75, 1.55},
        };
        const bool isMobile = config().mobile() && !config().desktop();
        QList<LicenseClassInfo> result;
        for (const auto &row : rows)
            result += {row.symbol, row.group.key, row.group.label,
                       {},         row.heavy,     isMobile ? row.mobileScale : row.scale};
        return result;
    }();
    return infos;
}

void showInformation(const QString &key, int count = 0)
{
    // A text without the placeholder stays as it is, so callers without a number can leave out the
    // count.
    QString message = getText(key);
    showMessage(message.replace("{count}"_L1, QString::number(count)));
}

constexpr QLatin1String A = FSGroups::A.key;
constexpr QLatin1String A1 = FSGroups::A1.key;
constexpr QLatin1String AM = FSGroups::AM.key;
constexpr QLatin1String B = FSGroups::B.key;
constexpr QLatin1String C = FSGroups::C.key;
constexpr QLatin1String C1 = FSGroups::C1.key;
constexpr QLatin1String CE = FSGroups::CE.key;
constexpr QLatin1String D = FSGroups::D.key;
constexpr QLatin1String D1 = FSGroups::D1.key;
constexpr QLatin1String L = FSGroups::L.key;
constexpr QLatin1String Mofa = FSGroups::Mofa.key;
constexpr QLatin1String T = FSGroups::T.key;

} // namespace

QString RegisterClassSelect::selectedClasses() const
{
    // Works on a copy, because m_classes is counted against the maximum and must hold nothing but
    // clicked classes. A and B without a licence give the keys of A, B and A2, then ERSTERWERB,
    // joined by semicolons. Mofa gets no such ending.
    QStringList keys = m_classes;
    if (keys.contains(A))
        keys += FSGroups::A2.key;
    if (!keys.isEmpty() && !keys.contains(Mofa))
        keys += hasLicence() ? u"ERWEITERUNG"_s : u"ERSTERWERB"_s;
    return keys.isEmpty() ? u""_s : keys.join(u';');
}

void RegisterClassSelect::partAdded(const SkinPartBase &part)
{
    IValidate::partAdded(part);
    onClick(part, btnClassInfo, [] { showInformation(u"CreateAccount.info.classSelect"_s); });
    onClick(part, grpButtonContainerOver, [] { showInformation(u"CreateAccount.error.ClassSelect"_s); });
    onClick(part, yesDriverLicenceSelectionRdBtn, &RegisterClassSelect::onDriverLicenceClick);
    onClick(part, noDriverLicenceSelectionRdBtn, &RegisterClassSelect::onDriverLicenceClick);
    if (part == buttonContainer)
        for (const LicenseClassInfo &info : classInfos()) {
            // The factory part must already be there when buttonContainer is added.
            auto *button =
                qobject_cast<VClassSelectIconButton *>(fctClassButton->create(qmlContext(fctClassButton)));
            // Stays so until the question about the licence is answered; the overlay in front
            // explains this when clicked.
            button->setEnabled(false);
            button->setToggleIconSource(info.licenseClassSymbol);
            button->setIconScale(info.iconScale);
            button->setKey(QVariant::fromValue(info));
            button->setLabel(info.label);
            connect(button, &PushButton::clicked, this,
                    [this, button, key = info.licenseClass] { onClassClick(button, key); });
            // The first parent owns the button and deletes it; the second makes it visible and
            // lets button() find it.
            button->setParent(buttonContainer);
            button->setParentItem(buttonContainer);
        }
}

// Finds a button by the class stored in its key. The rules use the result without a test, so each
// key they name needs a row in classInfos().
VClassSelectIconButton *RegisterClassSelect::button(QLatin1String key) const
{
    for (QQuickItem *item : buttonContainer->childItems()) {
        auto *button = qobject_cast<VClassSelectIconButton *>(item);
        if (button && button->key().value<LicenseClassInfo>().licenseClass == key)
            return button;
    }
    return nullptr;
}

void RegisterClassSelect::onDriverLicenceClick()
{
    // Not all that is heavy is open to beginners, nor the moped to those who may drive more.
    if (hasLicence()) {
        unselect({Mofa});
        enable({B, A, A1, AM, L, C, C1, CE, D, D1, T}, true);
        enable({Mofa}, false);
    } else {
        enable({B, A, A1, AM, Mofa, L, T}, true);
        // Without a licence the heavy classes depend on B. If B is already chosen, they keep their
        // state.
        if (!isSelected(B)) {
            unselect({C, C1, CE, D, D1});
            enable({C, C1, CE, D, D1}, false);
        }
    }
    // Has to come last, since the lines above enable classes that may not be on offer.
    removeUnavailableClasses();
    grpButtonContainerOver->setShown(false);
}

void RegisterClassSelect::onClassClick(VClassSelectIconButton *button, const QString &key)
{
    // The button has already toggled when the click arrives, so an unselected one has just been
    // given up.
    if (!button->selected()) {
        m_classes.removeOne(key);
        emit dataChanged();
        onRemoved(key);
    } else if (const int maximum = SessionData::registrationData().maxChoosableClasses();
               m_classes.size() >= maximum) {
        // Takes back the toggle. m_classes has not changed, so the rules are skipped: with a
        // maximum of 2 and two classes chosen, a third click leaves everything as it was.
        button->setSelected(false);
        return showInformation(u"CreateAccount.error.maxClassSelect"_s, maximum);
    } else {
        m_classes += key;
        emit dataChanged();
        onChosen(key);
    }
    removeUnavailableClasses();
}

void RegisterClassSelect::onChosen(const QString &key)
{
    // Each pair stands on both sides: B names L and L names B. A new pair must be entered twice,
    // or the result would depend on the order of the clicks.
    static const QHash<QString, Keys> excluded{
        {B, {AM, Mofa, L}},
        {A, {A1, AM, Mofa}},
        {A1, {A, AM, Mofa}},
        {AM, {B, A, A1, L, T, Mofa}},
        {L, {B, AM, T, Mofa}},
        {T, {L, AM, CE, Mofa}},
        {C, {C1}},
        {CE, {T, C1}},
        {C1, {C, CE}},
        {D, {D1}},
        {D1, {D}},
        {Mofa, {A, A1, B, L, T, AM}},
    };
    unselect(excluded[key]);
    if (key == B)
        enable({C, C1, D, D1}, true);
    else if (key == C)
        enable({CE}, true);
    else if (key == Mofa)
        enable({C, C1, CE, D, D1}, false);
    // For holders of a licence other choices decide about CE, too: D without C bars it, while D in
    // addition to C leaves it open.
    const bool leavesTrailer = key == C || key == CE || key == C1 || key == Mofa;
    if (key == B || (hasLicence() && !leavesTrailer))
        allowTrailer(isSelected(C));
}

void RegisterClassSelect::onRemoved(const QString &key)
{
    if (key == CE || key == Mofa)
        return;
    if (hasLicence()) {
        // A holder may take CE together with C or with nothing else chosen. If C is given up while
        // D remains, CE is barred; if D goes as the last one, CE opens again. C and CE themselves
        // do not count as others.
        const auto all = buttonContainer->childItems();
        const bool isOtherChosen = std::ranges::any_of(all, [this](QQuickItem *item) {
            const auto *other = qobject_cast<VClassSelectIconButton *>(item);
            return other && other->selected() && other != button(C) && other != button(CE);
        });
        allowTrailer(isSelected(C) || !isOtherChosen);
    } else if (key == B) {
        // For beginners B is the basis of these classes, so they go with it.
        unselect({C, C1, D, D1, CE});
        enable({C, C1, D, D1, CE}, false);
    } else if (key == C) {
        allowTrailer(false);
    } else if (key == A1 && !(button(B)->isEnabled() && isSelected(B))) {
        unselect({T});
        enable({T}, false);
    }
}

// Keeps button and list in step and reports a change only if the class had really been chosen. It
// does not call onRemoved(), so callers have to name dependent classes themselves.
void RegisterClassSelect::unselect(const Keys &keys)
{
    for (const QLatin1String key : keys) {
        button(key)->setSelected(false);
        if (m_classes.removeOne(key))
            emit dataChanged();
    }
}

void RegisterClassSelect::enable(const Keys &keys, bool enabled)
{
    for (const QLatin1String key : keys)
        button(key)->setEnabled(enabled);
}

void RegisterClassSelect::allowTrailer(bool allowed)
{
    enable({CE}, allowed);
    // A barred class must not remain in the choice. Allowing CE, on the other hand, does not
    // choose it.
    if (!allowed)
        unselect({CE});
}

void RegisterClassSelect::removeUnavailableClasses()
{
    // Takes away what the registration data does not offer and enables nothing, so it can be
    // repeated at will. A class added to classInfos() has to be added to this list as well.
    const QStringList available = SessionData::registrationData().licenseClasses();
    for (const QLatin1String key : {A, A1, B, L, T, AM, C, C1, CE, D, D1, Mofa}) {
        if (available.contains(key))
            continue;
        unselect({key});
        enable({key}, false);
    }
}

#include "moc_RegisterClassSelect.cpp"
