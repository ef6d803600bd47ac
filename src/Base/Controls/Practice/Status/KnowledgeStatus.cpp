/*
 * Builds one entry for each field of knowledge when the component is complete. From then on the
 * entries look after themselves: they subscribe to new figures and to a change of language, so
 * updateElements writes only the titles.
 */
#include "KnowledgeStatus.h"

#include "GetText.h"
#include "PracticeByKnowledgeContainer.h"
#include "SessionData.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void KnowledgeStatus::partAdded(const SkinPartBase &part)
{
    IStatusComponent::partAdded(part);
    onClick(part, btnInfo, [this] { showInfo(state()); });
}

void KnowledgeStatus::componentComplete()
{
    IStatusComponent::componentComplete();
    if (!fctEntry)
        return;
    const PracticeByKnowledgeContainer &knowledge = SessionData::practiceByKnowledge();
    // Without a basic field the pointer is null, and the list starts with the other fields.
    if (knowledge.basicKnowledgeStatus())
        addEntry(knowledge.basicKnowledgeStatus());
    for (const auto &status : knowledge.knowledgeStatusList())
        addEntry(status);
}

void KnowledgeStatus::addEntry(const KnowledgeStatusEntry::Status &status)
{
    auto *entry = qobject_cast<KnowledgeStatusEntry *>(fctEntry->create(qmlContext(fctEntry)));
    entry->setData(status);
    // An object made by QQmlComponent::create belongs to the caller. setParent hands its lifetime
    // to the container, and setParentItem makes it visible there; neither does the other's work.
    entry->setParent(knowledgeContainer);
    entry->setParentItem(knowledgeContainer);
}

// The parameters are not named as in the header, because lblTitle is also a part of this component
// and would be hidden.
void KnowledgeStatus::updateElements(QQuickItem *title, QQuickItem *breadcrumb, QQuickItem *subtitle)
{
    writeLabel(title, getText(u"StatusView.QuestionSelection"_s));
    breadcrumb->setVisible(false);
    subtitle->setVisible(false);
    writeLabel(lblTitle, getText(u"PracticeByKnowledge.Title"_s));
}

#include "moc_KnowledgeStatus.cpp"
