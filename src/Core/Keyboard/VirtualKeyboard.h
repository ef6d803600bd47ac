#pragma once

#include "VirtualKeyboardBase.h"

/// The full keyboard: five rows in the German order, with keys for web addresses, and a return key as high as
/// two rows.
class VirtualKeyboard : public VirtualKeyboardBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VirtualKeyboardBase::VirtualKeyboardBase;

protected:
    /// The five rows.
    virtual QList<QList<KeyRecord>> keyArray() const;
    virtual double keyWidth() const { return 40; }
    virtual double keyHeight() const { return 40; }

    void createKeys() override;
    void placeKeys() override;

private:
    double rowWidth(qsizetype row) const;

    QList<QList<VirtualKeyboardButton *>> m_rows;
    VirtualKeyboardButton *m_returnKey = nullptr;
};
