/*
 * Turns a bit mask of licence classes into a label such as "B, C1", worded as the edition demands.
 * formatClasses() first tries the short moped labels, then walks through Flags in order and lets
 * Label join the pieces. What a class is called comes from partnerPiece(), meridanPiece() or the
 * flag's own name, depending on the edition's classNames. The order of Flags is thus the order of
 * the label, and exchangeFAndG() relies on it.
 */
#include "LicenseClassUtility.h"

#include "Account.h"
#include "Edition.h"
#include "FSGroupClass.h"
#include "GetText.h"
#include "SessionData.h"

#include <algorithm>
#include <bit>

using namespace Qt::StringLiterals;
using namespace FSGroupClass;

namespace {

struct Flag
{
    quint32 bit;
    QLatin1String name;
};

/// The classes that a label can name, in its order.
constexpr Flag Flags[] = {{A, "A"_L1},
                          {A1, "A1"_L1},
                          {B, "B"_L1},
                          {C1, "C1"_L1},
                          {C, "C"_L1},
                          {CE, "CE"_L1},
                          {D, "D"_L1},
                          {D1, "D1"_L1},
                          {DE, "DE"_L1},
                          {L, "L"_L1},
                          {AM, "AM"_L1},
                          {T, "T"_L1},
                          {G, "G"_L1},
                          {F, "F"_L1},
                          {MOFA, "MOFA"_L1},
                          {Personentransport, "Personentransport"_L1},
                          {Guetertransport, "Guetertransport"_L1},
                          {TAXI, "TAXI"_L1}};

// Joins pieces with the separator. An empty piece adds neither text nor separator, which is how
// the helpers leave a class out.
class Label
{
public:
    explicit Label(const QString &separator) : m_separator(separator) {}

    void add(const QString &piece)
    {
        if (!piece.isEmpty() && !text.isEmpty())
            text += m_separator;
        text += piece;
    }

    QString text;

private:
    // Only a reference: the separator has to outlive the label, so no temporary may be passed.
    const QString &m_separator;
};

/// The classes that share a name in this edition.
struct Group
{
    quint32 classes;
    QLatin1String textKey;
    QLatin1String name;
};

constexpr Group Groups[] = {{A | A1, "FSGroups.A"_L1, "A/A2"_L1},
                            {B, "FSGroups.B"_L1, "B"_L1},
                            {C | C1 | CE, "FSGroups.C"_L1, "C"_L1},
                            {D | D1, "FSGroups.D"_L1, "D"_L1},
                            {TAXI, "FSGroups.TAXI"_L1, "TAXI"_L1}};

/// This edition names groups of classes; a class outside them shows only while nothing else does. Whoever has
/// several of a group could not tell them apart, and reads their own names.
QString meridanPiece(const Flag &flag, quint32 mask, bool isFirst, const QString &labelG)
{
    if (flag.bit == G)
        return labelG;
    const auto group =
        std::ranges::find_if(Groups, [&flag](const Group &group) { return group.classes & flag.bit; });
    // If L and AM are the only classes shown, L is named and AM, coming second, is left out.
    if (group == std::end(Groups))
        return isFirst ? QString(flag.name) : QString();
    // The account's classes count as well. A label for A alone reads "A" if the account also has
    // A1, but has the group's text if it does not.
    const quint32 all = mask | quint32(SessionData::account().licenseClasses());
    if (std::popcount(all & group->classes) > 1)
        return flag.name;
    const QString text = getText(group->textKey);
    // A group without a text falls back to its built-in name only at the start of the label;
    // further on it is left out.
    return text.isEmpty() && isFirst ? QString(group->name) : text;
}

QString partnerPiece(const Flag &flag, quint32 mask, const QString &separator, const QString &labelMOFA)
{
    switch (flag.bit) {
    case A1:
        return mask & A ? QString() : u"A/A2"_s;
    case C1:
        return mask & D1 ? QString() : u"C1"_s + separator + u"D1"_s;
    case MOFA:
        return labelMOFA.isEmpty() ? u"M"_s : labelMOFA;
    case Guetertransport:
        return u"CZV C"_s;
    case Personentransport:
        return u"CZV D"_s;
    default:
        return flag.name;
    }
}

/// The partner edition names F before G, but only behind another class.
void exchangeFAndG(QString &text)
{
    // Flags has G before F, so with ", " between them "B, G, F" has g = 3 and f = 6 and becomes
    // "B, F, G". "G, F" has g = 0 and stays as it is, as does a text that lacks one of the
    // letters.
    const qsizetype g = text.indexOf(u'G');
    const qsizetype f = text.indexOf(u'F');
    if (g > 0 && f > 0) {
        text[g] = u'F';
        text[f] = u'G';
    }
}

} // namespace

QString LicenseClassUtility::formatClasses(quint32 mask, const QString &separator, const QString &labelG,
                                           const QString &labelMOFA, const QString &labelMOFAG)
{
    const auto names = SessionData::edition().classNames;
    // The short labels apply only if nothing else within GROUPMASK is set; bits outside it do not
    // matter. Without a label the classes are named one by one below.
    if (names != Edition::ClassNames::PlainWithMopeds) {
        if ((mask & GROUPMASK) == MOFA && !labelMOFA.isEmpty())
            return labelMOFA;
        if ((mask & GROUPMASK) == MOFAG && !labelMOFAG.isEmpty())
            return labelMOFAG;
    }

    Label label(separator);
    // The mode limits which classes get a piece, but the helpers receive the full mask and let the
    // other classes influence the wording.
    const quint32 shown = mask & getMaskForApplicationMode();
    for (const Flag &flag : Flags) {
        if (!(shown & flag.bit))
            continue;
        if (names == Edition::ClassNames::Swiss)
            label.add(partnerPiece(flag, mask, separator, labelMOFA));
        else if (names == Edition::ClassNames::Grouped)
            label.add(meridanPiece(flag, mask, label.text.isEmpty(), labelG));
        else if (flag.bit == G)
            label.add(labelG);
        else
            label.add(flag.bit == A ? u"A/A2"_s : QString(flag.name));
    }
    // Tests the full mask, so the mopeds are named even where the mode's mask does not have them.
    if ((mask & MOFAG) && names == Edition::ClassNames::PlainWithMopeds)
        label.add(labelMOFAG);
    if (names == Edition::ClassNames::Swiss)
        exchangeFAndG(label.text);
    return label.text;
}

quint32 LicenseClassUtility::getMaskForApplicationMode()
{
    switch (SessionData::edition().classNames) {
    case Edition::ClassNames::Swiss:
        return BrindleCH;
    case Edition::ClassNames::Grouped:
        return BrindleMR;
    // Both plain ways of naming, with and without mopeds, share this mask.
    default:
        return BrindleDE;
    }
}
