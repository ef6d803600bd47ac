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
    bool isObligatory() const override;
    void upgrade() override;
    void skip() override;
};
