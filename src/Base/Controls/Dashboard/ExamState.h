#pragma once

#include "DashboardBlock.h"
#include "DataGroup.h"
#include "InfoButton.h"

/// All exams of the student, the newest first. The captions above the list and the columns of its rows share
/// their widths.
class ExamState : public DashboardBlock
{
    Q_OBJECT
    Q_PROPERTY(int dateColumnWidth READ dateColumnWidth NOTIFY columnsChanged)
    Q_PROPERTY(int classColumnWidth READ classColumnWidth NOTIFY columnsChanged)
    Q_PROPERTY(int typeColumnWidth READ typeColumnWidth CONSTANT)
    Q_PROPERTY(int errorPointColumnWidth READ errorPointColumnWidth NOTIFY columnsChanged)
    Q_PROPERTY(int resultColumnWidth READ resultColumnWidth NOTIFY columnsChanged)
    QML_ELEMENT

public:
    using DashboardBlock::DashboardBlock;

    /// The one in sight, or the last that was; null without one.
    static ExamState *instance();

    virtual int dateColumnWidth() const { return m_freeColumnWidth; }
    virtual int classColumnWidth() const { return m_freeColumnWidth; }
    static int typeColumnWidth() { return ColumnWidth; }
    virtual int errorPointColumnWidth() const;
    virtual int resultColumnWidth() const;

signals:
    void columnsChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void refresh() override;
    /// The items of the list.
    virtual QVariantList exams() const;
    /// The text that explains the list.
    virtual QString infoKey() const;

    SkinPart<DataGroup> dataGroup{this, "dataGroup", SkinPartBase::Required};
    SkinPart<InfoButton> btnInfo{this, "btnInfo"};

private:
    static constexpr int ColumnWidth = 95;

    void updateColumns();

    int m_freeColumnWidth = ColumnWidth;
};
