#pragma once

#include "DataGroup.h"
#include "SkinnedComponent.h"

/// The pages of the textbook that a presenting host wants to show. A single one opens by itself.
class SyncBookPageSelectionView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SyncBookPageSelectionView(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<DataGroup> bookPageGroup{this, "bookPageGroup", SkinPartBase::Required};

private:
    void onBookPageSelected(int index);

    QStringList m_pages;
};
