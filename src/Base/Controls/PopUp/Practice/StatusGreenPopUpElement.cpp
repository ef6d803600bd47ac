#include "StatusGreenPopUpElement.h"

#include "Enum.h"
#include "GetText.h"
#include "Guide.h"
#include "ImageCacheManager.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

bool StatusGreenPopUpElement::isFullscreen() const
{
    return Guide::instance().isPhone();
}

void StatusGreenPopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    onClick(part, btnContinue, &StatusGreenPopUpElement::onContinue);
}

void StatusGreenPopUpElement::enterScreen()
{
    SkinnablePopUpElement::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &StatusGreenPopUpElement::updateTexts);
    updateTexts();
    ImageCacheManager::instance().setImageByName(
        Enum::IMAGE_TYPE_Program, isFullscreen() ? u"statusGreenSmartphone.jpg"_s : u"statusGreen.jpg"_s,
        backgroundImage);
}

void StatusGreenPopUpElement::leaveScreen()
{
    ImageCacheManager::instance().clearImage(backgroundImage);
    SkinnablePopUpElement::leaveScreen();
}

void StatusGreenPopUpElement::updateTexts()
{
    const StringTableContainer &texts = SessionData::stringTable();
    const auto text = [&](const char *key) { return getText(u"StatusGreenPopUp."_s + QLatin1String(key)); };
    // Each language has capitals of its own.
    writeLabel(lblCongratulations, texts.locale().toUpper(text("Congratulations")));
    writeLabel(lblYouAre, texts.locale().toUpper(text("YouAre")));
    writeLabel(lblExamReady, texts.locale().toUpper(text("ExamReady")));
    btnContinue->setLabel(text("ContinueTraining"));
}

void StatusGreenPopUpElement::onContinue()
{
    closePopUp();
    // A second tap while the window closes counts no more.
    if (const auto whenContinued = std::exchange(m_whenContinued, nullptr))
        whenContinued();
}

#include "moc_StatusGreenPopUpElement.cpp"
