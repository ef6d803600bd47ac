#pragma once

#include "DocumentPanel.h"

/// The request for the licence, which needs all documents.
class DocumentExamTaskRequestComponent : public DocumentPanel
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DocumentPanel::DocumentPanel;

protected:
    void update() override;
    QString picture() const override { return QStringLiteral("decoExamTaskRequest.jpg"); }
    QString infoKey() const override { return QStringLiteral("Info.Documents.LicenseRequest"); }
    void chooseDate(const QDateTime &previous) const override;
    QDateTime previousDate() const override;
    std::function<void()> revert() const override;

    SkinPart<QQuickItem> lblFeedback{this, "lblFeedback", SkinPartBase::Required};
};
