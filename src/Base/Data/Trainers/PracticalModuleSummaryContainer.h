#pragma once

#include "DelayedActionCollector.h"
#include "PracticalModule.h"
#include "TrainerResults.h"
#include "Xml.h"

/// What the student has found in the practical modules.
class PracticalModuleSummaryContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    struct Found
    {
        int correctCount = 0;
        /// 0 before the first time.
        int totalCount = 0;
    };

    using DelayedActionCollector::DelayedActionCollector;

    void loadFromXML(const pugi::xml_node &summary);
    void cleanup();

    /// The best that was reached in the module of that key.
    Found found(const QString &key) const;

    /// A module was solved. It waits for the next request that takes it along.
    void addResult(const QString &key, const Found &found);

    /// The menu from which the student came, for the way from one module to the next.
    const PracticalModuleMenuData &menu() const { return m_menu; }
    void setMenu(const PracticalModuleMenuData &menu) { m_menu = menu; }

    /// All that may go out now, in one element; without one when nothing waits.
    pugi::xml_document result() const { return toXml(m_results.waiting()); }
    static pugi::xml_document toXml(const QList<UnsentChange> &results);
    TrainerResults &results() { return m_results; }

private:
    Xml::KeptElement m_summary;
    PracticalModuleMenuData m_menu;
    TrainerResults m_results{UnsentChanges::MODULES};
};
