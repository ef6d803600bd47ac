#pragma once

#include "StartScreenBase.h"

/// The start screen of those who have only the driving school's calendar.
class CalendarStartScreenView : public StartScreenBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using StartScreenBase::StartScreenBase;

protected:
    QString mainCommand() const override;
    QString secondaryCommand() const override;
    QString additionalCommand() const override { return {}; }
    bool isDimmed(const QString &command) const override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
};
