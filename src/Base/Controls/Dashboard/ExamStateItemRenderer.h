#pragma once

#include <memory>

#include "ExamSimulationResult.h"
#include "ExamState.h"
#include "ItemRenderer.h"

/// One exam of the list: when it was, its classes with their error points and marks, and a button that opens
/// it again.
class ExamStateItemRenderer : public ItemRenderer
{
    Q_OBJECT
    /// The list around the row, which has the columns; null for a row alone.
    Q_PROPERTY(ExamState *columns READ columns NOTIFY columnsChanged)
    Q_PROPERTY(QString date READ date NOTIFY dataChanged)
    Q_PROPERTY(QString time READ time NOTIFY dataChanged)
    Q_PROPERTY(bool isMockExam READ isMockExam NOTIFY dataChanged)
    Q_PROPERTY(bool isForcedExam READ isForcedExam NOTIFY dataChanged)
    /// The basic knowledge first: `name` (empty for the basic knowledge), `errorPoints`, and `result` as a
    /// ResultMark calls it (the basic knowledge has none of its own).
    Q_PROPERTY(QVariantList lines READ lines NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit ExamStateItemRenderer(QQuickItem *parent = nullptr);

    ExamState *columns() const;
    QString date() const;
    QString time() const { return identity().time; }
    bool isMockExam() const { return exam().isMockExam; }
    bool isForcedExam() const { return exam().isForcedExam; }
    virtual QVariantList lines() const;

signals:
    void columnsChanged();

protected:
    /// Which exam it was, and when.
    virtual const ExamResultBase &identity() const { return exam(); }
    void partAdded(const SkinPartBase &part) override;
    /// "online", or "offline" where no exam can be opened.
    QString currentSkinState() const override;
    void enterScreen() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    /// An empty one while the row has no item.
    const ExamSimulationResult &exam() const;

    SkinPart<PushButton> btnReview{this, "btnReview", SkinPartBase::Required};
};
