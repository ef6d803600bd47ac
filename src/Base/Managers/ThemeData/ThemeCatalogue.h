#pragma once

#include <QList>

#include "Fill.h"

/// A colour or fill that the skins use, with its value while no theme gives another.
struct ThemeEntry
{
    enum Kind {
        /// One colour without transparency.
        Color,
        Filled,
        /// The same in every theme.
        Fixed,
        /// A pattern of lines over a surface, which mobile devices leave out.
        Hatching,
        /// The value of the entry that the key names.
        SameAs
    };

    /// When this value holds. Of several entries of a name the first that holds counts.
    enum Condition { Always, ProfessionalDriver, Edition };

    const char *name;
    Kind kind;
    Fill value;
    /// The name in theme files where it is another one. For the professional-driver products the files have
    /// entries of their own.
    const char *key = nullptr;
    Condition condition = Always;
};

struct ThemeGroup
{
    /// Its name in theme files; null for the entries that the app does not write into one.
    const char *key;
    QList<ThemeEntry> entries;
};

/// All colours and fills of the app, in the order of a theme file. Those of an area or of a kind of info
/// button begin with its name.
const QList<ThemeGroup> &themeCatalogue();
