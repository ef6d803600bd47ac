#pragma once

#include "INodeData.h"

/// A node that holds nothing but its text and its place, the base of the simple trees.
class BaseNodeData : public INodeData
{
public:
    BaseNodeData(const QString &text, int level, INodeData *parent)
        : m_text(text), m_level(level), m_parent(parent)
    {
    }

    QString text() const override { return m_text; }
    int level() const override { return m_level; }
    INodeData *parent() const override { return m_parent; }
    /// Only while every node above is selected too.
    bool selected() const override { return m_selected && (!m_parent || m_parent->selected()); }
    void setSelected(bool selected) override { m_selected = selected; }

private:
    QString m_text;
    int m_level;
    INodeData *m_parent;
    bool m_selected = false;
};
