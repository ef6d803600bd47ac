#include "RTAnswerItemRenderer.h"

#include "EvalManager.h"

#include <cmath>

RTAnswerItemRenderer::RTAnswerItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

void RTAnswerItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part != radioGroup)
        return;
    readRating();
    connect(radioGroup, &RadioButtonGroup::change, this, [this] {
        if (const auto answer = data().value<std::shared_ptr<EvalAnswer>>())
            EvalManager::instance().setRTAnswerState(answer->answerId(),
                                                     radioGroup->selectedValue().toDouble());
    });
}

void RTAnswerItemRenderer::onDataChange()
{
    if (const auto answer = data().value<std::shared_ptr<EvalAnswer>>())
        setLabel(answer->text());
    readRating();
}

void RTAnswerItemRenderer::readRating()
{
    const auto answer = data().value<std::shared_ptr<EvalAnswer>>();
    if (!answer || !radioGroup)
        return;
    const double value = EvalManager::instance().getRTAnswerState(answer->answerId());
    radioGroup->setSelectedValue(std::isnan(value) ? QVariant() : QVariant(int(value)));
}

#include "moc_RTAnswerItemRenderer.cpp"
