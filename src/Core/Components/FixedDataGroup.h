#pragma once

#include "DataGroup.h"

/// A list that new data leave at the same scroll position, for trees whose branches open and close.
class FixedDataGroup : public DataGroup
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DataGroup::DataGroup;

protected:
    bool followsRows() const override { return false; }
};
