#pragma once

#include <QString>

/// A node of a tree that is shown as an indented list.
class INodeData
{
public:
    virtual ~INodeData() = default;

    virtual QString text() const = 0;
    virtual int level() const = 0;
    /// Null for a top node.
    virtual INodeData *parent() const = 0;

    /// The node is opened in the list.
    virtual bool selected() const = 0;
    virtual void setSelected(bool selected) = 0;
};
