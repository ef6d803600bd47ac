#pragma once

#include "DocumentPanel.h"

/// The exam task: whether there is one, and how long it is valid.
class DocumentExamTaskComponent : public DocumentPanel
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DocumentPanel::DocumentPanel;

protected:
    void update() override;
    QString picture() const override { return QStringLiteral("decoExamTask.jpg"); }
    QString infoKey() const override { return QStringLiteral("Info.Documents.ExamTask"); }
    void chooseDate(const QDateTime &previous) const override;
    QDateTime previousDate() const override;
    std::function<void()> revert() const override;
};
