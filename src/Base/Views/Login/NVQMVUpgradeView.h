#pragma once

#include "MaterialUpgradeView.h"

/// The gate that offers newer questions for professional drivers.
class NVQMVUpgradeView : public MaterialUpgradeView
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
