/*
 * Shows the text of its option, and leaves the label alone when the data holds none.
 */
#include "SortAnswerItemRenderer.h"

#include "SortElement.h"

void SortAnswerItemRenderer::onDataChange()
{
    if (const auto option = data().value<std::shared_ptr<SortAnswerData>>())
        setLabel(option->text());
}

#include "moc_SortAnswerItemRenderer.cpp"
