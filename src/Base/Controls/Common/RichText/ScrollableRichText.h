#pragma once

#include "IQuestionContainer.h"
#include "RichText.h"
#include "SkinnedComponent.h"

/// Shows the solution of the current open question.
class ScrollableRichText : public SkinnedComponent
{
    Q_OBJECT
    /// The run whose question it is; to be set before the component comes on the screen.
    OBSERVABLE(IQuestionContainer *, questions, Questions, nullptr)
    QML_ELEMENT

public:
    explicit ScrollableRichText(QQuickItem *parent = nullptr);

protected:
    void enterScreen() override;
    void partAdded(const SkinPartBase &part) override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Paragraph; }
    QString accessibleText() const override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    SkinPart<RichText> richText{this, "richText", SkinPartBase::Required};

private:
    void showSolution();
    void saySoon();
};
