#pragma once

#include "AlertPopUpElement.h"
#include "Guide.h"
#include "MultipleChoiceAnswer.h"
#include "TouchButton.h"

/// Asks which news the student wants to see: those for trucks, for buses or both.
class NewsFilterBox : public AlertPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AlertPopUpElement::AlertPopUpElement;

    /// On phones it is a window like others, which fills the screen.
    bool isAlert() const override { return !Guide::instance().isPhone(); }
    QString title() const override;
    QString icon() const override { return QStringLiteral("iconSettings"); }
    PushButton *wayOut() const override { return btnBack; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<MultipleChoiceAnswer> btnFilterLKW{this, "btnFilterLKW", SkinPartBase::Required};
    SkinPart<MultipleChoiceAnswer> btnFilterBus{this, "btnFilterBus", SkinPartBase::Required};
    SkinPart<QQuickItem> commandGroup{this, "commandGroup", SkinPartBase::Required};
    SkinPart<TouchButton> btnSave{this, "btnSave"};
    SkinPart<TouchButton> btnBack{this, "btnBack"};

private:
    void save();
};
