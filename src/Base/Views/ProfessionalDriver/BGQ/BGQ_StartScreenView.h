#pragma once

#include "StartScreenBase.h"

/// The start screen of the professional drivers' initial qualification.
class BGQ_StartScreenView : public StartScreenBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using StartScreenBase::StartScreenBase;

protected:
    QString mainCommand() const override;
    QString secondaryCommand() const override;
    QString additionalCommand() const override;
};
