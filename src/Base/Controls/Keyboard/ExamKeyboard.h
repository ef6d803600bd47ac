#pragma once

#include "SimpleVirtualKeyboard.h"

/// Types numeric answers on the exam screen of tablets.
class ExamKeyboard : public SimpleVirtualKeyboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit ExamKeyboard(QQuickItem *parent = nullptr);

    /// Empties the input, for a key that stands outside the keyboard.
    Q_INVOKABLE void deleteAll() { execute(QStringLiteral("DELETEALL")); }

protected:
    QList<KeyRecord> keyArray() const override;
};
