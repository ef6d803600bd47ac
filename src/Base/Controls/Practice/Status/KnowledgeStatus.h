/*
 * Declares the list of the fields of knowledge. It holds only the container and the component that
 * entries are made from; the figures and the practising belong to KnowledgeStatusEntry.
 */
#pragma once

#include <QQmlComponent>

#include "IStatusComponent.h"
#include "KnowledgeStatusEntry.h"

/// The fields of knowledge, the basic one first, each with its questions.
class KnowledgeStatus : public IStatusComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IStatusComponent::IStatusComponent;

    void updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle) override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<TouchButton> btnInfo{this, "btnInfo", SkinPartBase::Required};
    // Parent of the entries, both as their owner and as their visual item.
    SkinPart<QQuickItem> knowledgeContainer{this, "knowledgeContainer", SkinPartBase::Required};
    /// Makes an entry.
    SkinPart<QQmlComponent> fctEntry{this, "fctEntry", SkinPartBase::Required};

private:
    void addEntry(const KnowledgeStatusEntry::Status &status);
};
