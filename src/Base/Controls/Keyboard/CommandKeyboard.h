#pragma once

#include "SimpleVirtualKeyboard.h"

/// What phones need beside the digits: dismiss, comma, delete and enter.
class CommandKeyboard : public SimpleVirtualKeyboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit CommandKeyboard(QQuickItem *parent = nullptr);

    /// Numbers are written with a decimal comma.
    static KeyRecord comma();

protected:
    QList<KeyRecord> keyArray() const override;
};
