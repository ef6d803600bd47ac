#pragma once

#include "MaterialUpgradeView.h"

/// The gate that offers newer questions for the theory test.
class QMVUpgradeView : public MaterialUpgradeView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MaterialUpgradeView::MaterialUpgradeView;

protected:
    bool isOffered() const override;
    bool isObligatory() const override;
    const Request *upgrade() override;
    void skip() override;
};
