#pragma once

#include <QQmlEngine>
#include <QValidator>

#include "Observable.h"

/// Leaves only the number of what is typed or pasted: the digits 0 to 9 in place of those of other scripts, a
/// minus sign before them and a decimal comma.
class NumberValidator : public QValidator
{
    Q_OBJECT
    /// Digits alone.
    OBSERVABLE(bool, isWhole, IsWhole, false)
    QML_ELEMENT

public:
    using QValidator::QValidator;

    /// What has no place in a number is taken out. Only where that is all, the number before it stays.
    State validate(QString &text, int &caret) const override;

private:
    QString numberIn(const QString &text) const;
};
