#include "PracticeByQuestionnaireView.h"

#include "Enum.h"
#include "ImageCacheManager.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void PracticeByQuestionnaireView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == decoImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program,
                                                     u"decoPracticeByKnowledge.jpg"_s, decoImage);
    }
}

void PracticeByQuestionnaireView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &PracticeByQuestionnaireView::updateTexts);
    updateTexts();
}

void PracticeByQuestionnaireView::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

void PracticeByQuestionnaireView::updateTexts()
{
    const Texts &texts = Texts::instance();
    writeLabel(lblTitle, texts.lookUp(u"PracticeByQuestionnaire.Title"_s));
    writeLabel(lblSubtitle, texts.lookUp(u"PracticeByQuestionnaire.SubTitle"_s));
}

#include "moc_PracticeByQuestionnaireView.cpp"
