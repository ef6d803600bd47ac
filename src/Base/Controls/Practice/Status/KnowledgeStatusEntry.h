/*
 * Declares one entry of the list that KnowledgeStatus builds. It shares its record with the
 * container of the fields instead of copying the figures.
 */
#pragma once

#include "PercentageDisplayBase.h"
#include "SkinnedComponent.h"
#include "TouchButton.h"

class KnowledgeStatusData;

/// One field of knowledge: how many of its questions are answered, and a button that practises them.
class KnowledgeStatusEntry : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Status = std::shared_ptr<KnowledgeStatusData>;

    using SkinnedComponent::SkinnedComponent;

    const Status &data() const { return m_data; }
    // Has to be called before the entry is used, as KnowledgeStatus::addEntry does right after
    // making it.
    void setData(const Status &data);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> percentageDisplay{this, "percentageDisplay", SkinPartBase::Required};
    SkinPart<TouchButton> btnContinue{this, "btnContinue", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTotalCount{this, "lblTotalCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectCount{this, "lblCorrectCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongCount{this, "lblWrongCount", SkinPartBase::Required};
    SkinPart<QQuickItem> lblNotAnsweredCount{this, "lblNotAnsweredCount", SkinPartBase::Required};

private:
    void updateTexts();
    // The name of the field, used for the label and for the button's accessible name.
    QString title() const;
    /// The answers of a load replace all records.
    void onKnowledgeChange();
    void practise() const;

    // Null until the first setData. updateTexts checks for that, but title, practise and
    // onKnowledgeChange read it unchecked.
    Status m_data;
};
