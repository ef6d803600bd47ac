#pragma once

#include "TileBase.h"

/// Ends the offline mode, and tells how many questions are left in it.
class OnlineTile : public TileBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit OnlineTile(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<QQuickItem> lblQuestionsLeft{this, "lblQuestionsLeft", SkinPartBase::Required};

private:
    void showQuestionsLeft();
};
