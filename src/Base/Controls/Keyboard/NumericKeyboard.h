#pragma once

#include "SimpleVirtualKeyboard.h"

/// The ten digits, for phones; the CommandKeyboard stands beside it.
class NumericKeyboard : public SimpleVirtualKeyboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit NumericKeyboard(QQuickItem *parent = nullptr);

    /// 1 to 9, then 0.
    static QList<KeyRecord> digits();

protected:
    QList<KeyRecord> keyArray() const override { return digits(); }
};
