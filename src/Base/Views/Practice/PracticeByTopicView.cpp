#include "PracticeByTopicView.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "StatusManager.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void PracticeByTopicView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnInfo, &PracticeByTopicView::showInfo);
    if (part == decoImage)
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, decoImageName(), decoImage);
}

QString PracticeByTopicView::decoImageName() const
{
    return status().isBrindleCheckActive() ? u"bGQ_DecoTopics.jpg"_s : u"decoPracticeByTopic.jpg"_s;
}

void PracticeByTopicView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &PracticeByTopicView::updateTexts);
    updateTexts();
}

void PracticeByTopicView::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

void PracticeByTopicView::updateTexts()
{
    writeLabel(lblTitle, getText(textName() + u".Title"_s));
    writeLabel(lblSubtitle,
               status().isBrindleCheckActive() ? QString() : getText(textName() + u".SubTitle"_s));
}

void PracticeByTopicView::showInfo()
{
    const bool isFurtherTraining = status().currentProductId() == Enum::PRODUCT_BKF;
    showMessage(getText(isFurtherTraining ? u"Info.BKF_PracticeByTopic"_s : u"Info.PracticeByTopic"_s));
}

#include "moc_PracticeByTopicView.cpp"
