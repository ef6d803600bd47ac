#pragma once

#include "DataGroup.h"
#include "IconButton.h"
#include "ScaledSkinnablePopUpElement.h"

/// Lets the student tick the theory lessons attended. Each adds one to its topic.
class NewTheoryHourBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title CONSTANT)
    QML_ELEMENT

public:
    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override;
    PushButton *wayOut() const override { return btnClose; }

signals:
    /// The lessons have been added.
    void confirmed();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<IconButton> btnClose{this, "btnClose", SkinPartBase::Required};
    SkinPart<IconButton> btnSent{this, "btnSent", SkinPartBase::Required};
    SkinPart<DataGroup> topicClassGroup{this, "topicClassGroup", SkinPartBase::Required};

private:
    void showClasses();
    static void applySelection(bool apply);
};
