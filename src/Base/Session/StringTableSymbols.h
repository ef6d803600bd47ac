#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

/// The version of a language's string table: the question material that it belongs to, and its revision.
struct StringTableVersion
{
    QString languageKey;
    int qmv = 0;
    int revision = 0;
};

/// A set of string tables that ships with the app: the main one, with every text in 13 languages.
class StringTableSymbols
{
public:
    StringTableSymbols();

    /// The path has "%1" in the place of the language key.
    StringTableSymbols(const QString &path, const QList<StringTableVersion> &versions)
        : m_path(path), m_versions(versions)
    {
    }

    const QList<StringTableVersion> &versions() const { return m_versions; }

    /// The table's document; null for a language that the set does not hold.
    QByteArray getStringTable(const QString &languageKey) const;

private:
    QString m_path;
    QList<StringTableVersion> m_versions;
};

/// What this edition words differently, and its further languages.
class MeridanSymbols : public StringTableSymbols
{
public:
    MeridanSymbols();
};

/// What the partner edition words differently.
class GearlingSymbols : public StringTableSymbols
{
public:
    GearlingSymbols();
};

/// What professional drivers read in other words. Their products speak German only.
class BrindleCheckSymbols : public StringTableSymbols
{
public:
    BrindleCheckSymbols();
};
