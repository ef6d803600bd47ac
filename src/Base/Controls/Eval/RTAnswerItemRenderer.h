#pragma once

#include "ItemRenderer.h"
#include "RadioButtonGroup.h"

/// A statement of a questionnaire, which the student rates in one of six columns.
class RTAnswerItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit RTAnswerItemRenderer(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<RadioButtonGroup> radioGroup{this, "radioGroup", SkinPartBase::Required};

private:
    void readRating();
};
