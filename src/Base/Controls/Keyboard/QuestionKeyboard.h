#pragma once

#include "SimpleVirtualKeyboard.h"

/// Types numeric answers on the question screen of tablets.
class QuestionKeyboard : public SimpleVirtualKeyboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit QuestionKeyboard(QQuickItem *parent = nullptr);

protected:
    QList<KeyRecord> keyArray() const override;
};
