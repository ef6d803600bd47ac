#include "ExamModelItemRenderer.h"

#include "GetText.h"

using namespace Qt::StringLiterals;

void ExamModelItemRenderer::onDataChange()
{
    const auto model = data().value<std::shared_ptr<const ExamModel>>();
    if (!model)
        return;
    const QString form = model->isShortExam ? u"ExamSelection.ShortExam"_s : u"ExamSelection.LongExam"_s;
    setLabel(getText(form) + u' ' + nameOf(*model));
}

QString ExamModelItemRenderer::nameOf(const ExamModel &model) const
{
    return model.name.compare("mofa"_L1, Qt::CaseInsensitive) == 0 ? u"M"_s : model.name;
}

#include "moc_ExamModelItemRenderer.cpp"
