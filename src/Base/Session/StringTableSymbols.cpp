/*
 * Serves the XML string tables that are built into the program as Qt resources. Each constructor
 * hands the base class a path pattern and a list of language keys with versions, and
 * getStringTable() answers from these two alone. The derived sets add data but no behaviour, so
 * list and resource files have to change together. Nothing is cached here: each successful call
 * reads the resource again.
 */
#include "StringTableSymbols.h"

#include <QFile>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

// These numbers reach callers through versions() and are not read from the XML, so a changed table
// needs its number raised here by hand.
constexpr int QMV = 23;
constexpr int REVISION = 2;
constexpr int MR_QMV = 1;
constexpr int MR_REVISION = 29;
constexpr int GEARLING_QMV = 12;
constexpr int GEARLING_REVISION = 1;
constexpr int BRINDLECHECK_QMV = 7;
constexpr int BRINDLECHECK_REVISION = 0;

} // namespace

// All 13 languages share one pair, so raising REVISION announces a new table for each of them. A
// language that changes alone needs numbers of its own.
StringTableSymbols::StringTableSymbols()
    : StringTableSymbols(u":/texts/main/StringTable_%1.xml"_s, {{u"AR"_s, QMV, REVISION},
                                                                {u"DE"_s, QMV, REVISION},
                                                                {u"EN"_s, QMV, REVISION},
                                                                {u"FR"_s, QMV, REVISION},
                                                                {u"GR"_s, QMV, REVISION},
                                                                {u"IT"_s, QMV, REVISION},
                                                                {u"KR"_s, QMV, REVISION},
                                                                {u"PL"_s, QMV, REVISION},
                                                                {u"PO"_s, QMV, REVISION},
                                                                {u"RM"_s, QMV, REVISION},
                                                                {u"RU"_s, QMV, REVISION},
                                                                {u"SP"_s, QMV, REVISION},
                                                                {u"TU"_s, QMV, REVISION}})
{
}

QByteArray StringTableSymbols::getStringTable(const QString &languageKey) const
{
    // The list decides, not the resources: a file without an entry is not served. The comparison
    // is exact, so "de" does not find "DE".
    const bool held = std::any_of(m_versions.begin(), m_versions.end(),
                                  [&](const auto &version) { return version.languageKey == languageKey; });
    // The key becomes part of the file name: "GR" in the main set gives
    // ":/texts/main/StringTable_GR.xml". A listed file that cannot be opened gives a null array,
    // just as an unlisted language does.
    QFile file(m_path.arg(languageKey));
    return held && file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// Arabic and English hold only a few texts here. Their version must not keep the service from sending its
// whole tables.
MeridanSymbols::MeridanSymbols()
    : StringTableSymbols(u":/texts/edition/MR_%1.xml"_s, {{u"AR"_s, 0, 0},
                                                          {u"BN"_s, MR_QMV, MR_REVISION},
                                                          {u"EN"_s, 0, 0},
                                                          {u"HI"_s, MR_QMV, MR_REVISION},
                                                          {u"TA"_s, MR_QMV, MR_REVISION},
                                                          {u"UR"_s, MR_QMV, MR_REVISION}})
{
}

GearlingSymbols::GearlingSymbols()
    : StringTableSymbols(u":/texts/edition/Gearling_%1.xml"_s, {{u"DE"_s, GEARLING_QMV, GEARLING_REVISION},
                                                                {u"EN"_s, GEARLING_QMV, GEARLING_REVISION},
                                                                {u"FR"_s, GEARLING_QMV, GEARLING_REVISION},
                                                                {u"IT"_s, GEARLING_QMV, GEARLING_REVISION}})
{
}

BrindleCheckSymbols::BrindleCheckSymbols()
    : StringTableSymbols(u":/texts/edition/BrindleCheck_%1.xml"_s,
                         {{u"DE"_s, BRINDLECHECK_QMV, BRINDLECHECK_REVISION}})
{
}
