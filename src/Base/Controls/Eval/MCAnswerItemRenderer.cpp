#include "MCAnswerItemRenderer.h"

#include "EvalManager.h"

void MCAnswerItemRenderer::onDataChange()
{
    if (const auto answer = data().value<std::shared_ptr<EvalAnswer>>())
        setLabel(answer->text());
    readSelection();
}

void MCAnswerItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    // One choice may take another one back.
    subscribe(&EvalManager::instance(), &EvalManager::change, this, &MCAnswerItemRenderer::readSelection);
}

void MCAnswerItemRenderer::readSelection()
{
    const auto answer = data().value<std::shared_ptr<EvalAnswer>>();
    setSelected(answer && EvalManager::instance().getMCAnswerState(answer->answerId()));
}

void MCAnswerItemRenderer::onMouseClick()
{
    const auto answer = data().value<std::shared_ptr<EvalAnswer>>();
    if (!answer)
        return;
    EvalManager &manager = EvalManager::instance();
    manager.setMCAnswerState(answer->answerId(), !manager.getMCAnswerState(answer->answerId()));
    readSelection();
}

void MCAnswerItemRenderer::describe(QObject &accessible) const
{
    ItemRenderer::describe(accessible);
    accessible.setProperty("checkable", true);
    accessible.setProperty("checked", selected());
}

#include "moc_MCAnswerItemRenderer.cpp"
