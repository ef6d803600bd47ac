#pragma once

#include "HelpTreeItem.h"

/// The learning videos of the account. A log-off empties them.
class LearningAidContainer
{
public:
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();

    /// "Video" for the list of videos; null while there is none.
    const QString &type() const { return m_type; }
    /// The root, which is not shown; null while there is none.
    const std::shared_ptr<HelpTreeItem> &helpTree() const { return m_helpTree; }

private:
    QString m_type;
    std::shared_ptr<HelpTreeItem> m_helpTree;
};
