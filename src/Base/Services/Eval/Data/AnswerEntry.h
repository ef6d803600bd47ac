#pragma once

#include <QString>

/// What the student gave as one answer of a questionnaire, as the service takes it. Each kind of answer has a
/// field of its own.
struct AnswerEntry
{
    qint32 AnswerId = 0;
    /// A choice.
    bool Selected = false;
    /// The column of a row in a table; -1 for none.
    qint32 Value = -1;
    /// A comment; null for none.
    QString Text;

    /// There is something to send.
    bool isGiven() const { return Selected || Value > 0 || !Text.isEmpty(); }
};
