/*
 * Combines what the service reported per module with the results that still wait on the device.
 * Both have the same shape, so one reader in found() serves them. Clearing drops the report and
 * the menu but leaves the waiting results alone.
 */
#include "PracticalModuleSummaryContainer.h"

void PracticalModuleSummaryContainer::loadFromXML(const pugi::xml_node &summary)
{
    m_summary = Xml::keep(summary);
    enqueueDelayedChangeEvent();
}

void PracticalModuleSummaryContainer::cleanup()
{
    m_summary = {};
    m_menu = {};
    enqueueDelayedChangeEvent();
}

PracticalModuleSummaryContainer::Found PracticalModuleSummaryContainer::found(const QString &key) const
{
    Found best;
    // The count is the best of all entries, the total that of the last one read: 3 of 5 reported
    // and 2 of 5 waiting give 3 of 5.
    const auto read = [&](const pugi::xml_node &modules) {
        for (const pugi::xml_node &module : Xml::Elements(modules)) {
            if (Xml::text(module, "Key") == key)
                best = {qMax(best.correctCount, Xml::count(module, "CorrectCount")),
                        Xml::count(module, "TotalCount")};
        }
    };
    read(m_summary.node);
    // What the service does not have yet counts all the same.
    read(toXml(m_results.list()).document_element());
    return best;
}

void PracticalModuleSummaryContainer::addResult(const QString &key, const Found &found)
{
    pugi::xml_document document;
    pugi::xml_node module = document.append_child("PracticalModule");
    Xml::setAttribute(module, "Key", key);
    Xml::setNumber(module, "CorrectCount", found.correctCount);
    Xml::setNumber(module, "TotalCount", found.totalCount);
    m_results.save(m_results.startRun(), module);
    enqueueDelayedChangeEvent();
}

pugi::xml_document PracticalModuleSummaryContainer::toXml(const QList<UnsentChange> &results)
{
    pugi::xml_document document;
    // Without a root element document_element() gives an empty node, so found() then reads nothing
    // more.
    if (results.isEmpty())
        return document;
    pugi::xml_node modules = document.append_child("PracticalModules");
    for (const UnsentChange &result : results)
        modules.append_copy(result.document().document_element());
    return document;
}

#include "moc_PracticalModuleSummaryContainer.cpp"
