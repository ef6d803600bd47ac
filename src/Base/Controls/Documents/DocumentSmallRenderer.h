#pragma once

#include <memory>

#include "ItemRenderer.h"

class Document;

/// A document of the driving school in one line. A tap leads to its next step.
class DocumentSmallRenderer : public ItemRenderer
{
    Q_OBJECT
    /// The school has it, or gets it.
    OBSERVABLE(bool, isUploaded, IsUploaded, false)
    OBSERVABLE(bool, showSubTitle, ShowSubTitle, false)
    OBSERVABLE(QString, subTitle, SubTitle, {})
    /// The student has not opened it yet.
    OBSERVABLE(bool, isNew, IsNew, false)
    OBSERVABLE(bool, isInvoice, IsInvoice, false)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

protected:
    void onDataChange() override;
    void onMouseClick() override;

    std::shared_ptr<Document> document() const { return data().value<std::shared_ptr<Document>>(); }
};
