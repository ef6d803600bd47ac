/*
 * Holds one basic field apart from the list of additional ones, so that lookups, runs and totals
 * treat both places as one set. Loading discards the previous fields first, then sorts each XML
 * element by its key. Runs find their field by comparing the practice id with the field id, and
 * totals are summed on each call.
 */
#include "PracticeByKnowledgeContainer.h"

#include <algorithm>

#include "PracticeData.h"
#include "SessionData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

void PracticeByKnowledgeContainer::loadFromXML(const pugi::xml_node &element)
{
    cleanup();
    m_loaded = true;
    for (const pugi::xml_node &child : Xml::Elements(element)) {
        const auto status = std::make_shared<KnowledgeStatusData>(child);
        // These two keys mark the shared basic field; should both occur, the later element takes
        // the single slot.
        if (status->key() == "G"_L1 || status->key() == "MOFAG"_L1)
            m_basicStatus = status;
        else
            m_statusList.append(status);
    }
    emit loaded();
    enqueueDelayedChangeEvent();
}

void PracticeByKnowledgeContainer::cleanup()
{
    m_loaded = false;
    m_basicStatus.reset();
    m_statusList.clear();
}

bool PracticeByKnowledgeContainer::isLoaded() const
{
    return m_loaded && SessionData::isLoaded();
}

PracticeByKnowledgeContainer::Status PracticeByKnowledgeContainer::getKnowledgeStatus(double id) const
{
    if (m_basicStatus && m_basicStatus->id() == id)
        return m_basicStatus;
    const auto found = std::ranges::find(m_statusList, id, &KnowledgeStatusData::id);
    return found == m_statusList.cend() ? nullptr : *found;
}

void PracticeByKnowledgeContainer::applyPracticeData(const PracticeData &data)
{
    if (m_basicStatus && m_basicStatus->id() == data.practiceId()) {
        m_basicStatus->applyPracticeData(data);
    } else {
        for (const Status &status : std::as_const(m_statusList)) {
            // The loop goes on after a match, so every listed field with this id takes the run,
            // whereas getKnowledgeStatus() returns just the first.
            if (status->id() == data.practiceId())
                status->applyPracticeData(data);
        }
    }
    enqueueDelayedChangeEvent();
}

int PracticeByKnowledgeContainer::sum(int (KnowledgeStatusData::*count)() const) const
{
    int total = m_basicStatus ? (m_basicStatus.get()->*count)() : 0;
    for (const Status &status : m_statusList)
        total += (status.get()->*count)();
    return total;
}

#include "moc_PracticeByKnowledgeContainer.cpp"
