#include "ExamModelSelectionPopupElement.h"

#include "ExamModelContainer.h"
#include "ExamSimulationCacheContainer.h"
#include "GetText.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

QString ExamModelSelectionPopupElement::spokenTitle() const
{
    return getText(u"BasicMenu.TestSimulation"_s);
}

void ExamModelSelectionPopupElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    if (part != examModelGroup)
        return;
    examModelGroup->setDataProvider(
        DataGroup::items<const ExamModel>(SessionData::examModelContainer().examModels()));
    connect(examModelGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "change"_L1)
            onExamModelSelected(event->data.value<IndexChange>().newIndex);
    });
}

void ExamModelSelectionPopupElement::onExamModelSelected(int index)
{
    // The second of two quick taps must not begin another exam.
    if (std::exchange(m_isSelected, true))
        return;
    const auto model = examModelGroup->dataProvider().at(index).value<std::shared_ptr<const ExamModel>>();
    SessionData::examSimulationCache().beginExamSimulation({}, model->examModelId);
    closePopUp();
}

#include "moc_ExamModelSelectionPopupElement.cpp"
