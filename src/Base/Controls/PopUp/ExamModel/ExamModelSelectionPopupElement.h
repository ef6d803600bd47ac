#pragma once

#include "AlertPopUpElement.h"
#include "DataGroup.h"

/// Lets the student choose the form of an exam, which then begins.
class ExamModelSelectionPopupElement : public AlertPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AlertPopUpElement::AlertPopUpElement;

    QString spokenTitle() const override;
    bool showCloseButton() const override { return true; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<DataGroup> examModelGroup{this, "examModelGroup", SkinPartBase::Required};

private:
    void onExamModelSelected(int index);

    bool m_isSelected = false;
};
