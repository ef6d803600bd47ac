/*
 * Turns the shared layout into the phone design by choosing pop-up containers, tile names and
 * skins. Each of the three update methods runs the base class first and then names the phone
 * skins, so that the phone's entries come last. Keep that order when adding to them.
 */
#include "SmartphoneLayout.h"

#include "Accessors.h"
#include "DeviceCustomization.h"
#include "Edition.h"
#include "Enum.h"
#include "SmartphoneAlertPopUpContainer.h"
#include "SmartphonePopUpContainer.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

// The box is created without a parent, so the caller has to take it over; the same holds for
// createPopUp().
DynamicTitleWindow *SmartphoneLayout::createAlert() const
{
    return new SmartphoneAlertPopUpContainer;
}

DynamicTitleWindow *SmartphoneLayout::createPopUp() const
{
    return new SmartphonePopUpContainer;
}

QString SmartphoneLayout::getTileRenderer(const QString &command) const
{
    const QString tile = ApplicationLayoutBase::getTileRenderer(command);
    // In this state SmallTile gets a phone form of its own; in all others it is returned
    // unchanged.
    const bool isInMenu = status().currentState() == Enum::STATE_AdditionalTraining;
    // Some serve both forms.
    if ((tile == "SmallTile"_L1 && !isInMenu) || tile == "TrainingTile"_L1 || tile == "KnowledgeTile"_L1 ||
        tile.startsWith("Guided"_L1))
        return tile;
    // All tiles of a row are of one height.
    if (tile == "BGQ_LargeTile"_L1 || tile == "MediumTile"_L1)
        return u"LargeSmartphoneTile"_s;
    // Cuts off the four letters of "Tile" and adds the phone ending: in the menu, SmallTile
    // becomes SmallSmartphoneTile. The name must therefore end in "Tile", and chopped() needs at
    // least four characters.
    return tile.chopped(4) + u"SmartphoneTile"_s;
}

double SmartphoneLayout::stageHeight() const
{
    // With a stage of 640 and a correction of 40, the layout has 600 to work with.
    return ApplicationLayoutBase::stageHeight() - DeviceCustomization::stageHeightCorrection();
}

void SmartphoneLayout::updateSparkSkinsAndStyleDefinitions()
{
    // TabletLayout has the same three entries, so a change to one of them belongs there too if
    // both designs are to stay alike.
    ApplicationLayoutBase::updateSparkSkinsAndStyleDefinitions();
    updateSkinClass("SmoothVScrollBar", "MobileScrollers/VScrollBarSkin");
    updateSkinClass("TextField", "TWStageTextInputSkin");
    updateSkinClass("TextArea", "TWSparkStageTextAreaSkin");
}

void SmartphoneLayout::updateControlSkins()
{
    ApplicationLayoutBase::updateControlSkins();
    // Blanks separate the names, and the compiler joins the literals without adding one. Each line
    // but the last must therefore end in a blank, or two names would merge into one.
    updateSkinClasses("ApplicationMenuBar ApplicationMenuButton SmartQuestionHelpToolButton DashboardButton "
                      "VirtualKeyboardButton FeedbackTextInput CustomTextInput IndexBar StateButton "
                      "ExamSimulationHeaderBar ExamSimulationClassResult FlashCardFilterPopUpElement "
                      "Dashboard QuestionState PracticeTimeState InfoPage LegalPopUpElement MailBox "
                      "NewMessage NewsFilterBox SmartQuestionHelpInfoOverlay SmartQuestionHelpPopUpElement "
                      "SmartQuestionSolutionInfoOverlay StatusGreenPopUpElement "
                      "SettingBox LanguageSelectPopUpElement "
                      "VariationBar EvalStatus FlashCardStatus GuidedFinishStatus GuidedStepFinishStatus "
                      "GuidedStepStatus OpenFlashCardStatus PraxisStatistic TheoryStatistic "
                      "RegisterUserData",
                      "SmartphoneSkin");
    // The two players take the tablet's skins on phones as well, so they cannot stand in the list
    // above with its common ending.
    updateSkinClass("Mp3Player", "Mp3PlayerTabletSkin");
    updateSkinClass("VideoPlayer", "VideoPlayerTabletSkin");
    updateSkinClass("QuestionTextInput", "NumberInputSkin");
    updateSkinClass("Hint2Page", "InfoPageSmartphoneSkin");
}

void SmartphoneLayout::updateViewSkins()
{
    ApplicationLayoutBase::updateViewSkins();
    // The same rule for the blanks at the line ends applies here.
    updateSkinClasses("QuestionSearchView VideoListView AudioBookView ExamSimulationView "
                      "ExamSimulationResultView PerceptionQuestionView PracticalModuleView CalendarView "
                      "EvalQuestionView LoginDemoView LoginView PracticeByQuestionnaireView "
                      "PracticeByTopicView StatusView QuestionView TheoryLessonSelectionView Viewer",
                      "SmartphoneSkin");
    // "Smartphone" stands before "View" in this skin's name, so the common ending of the list
    // cannot produce it.
    updateSkinClass("bGQ_ExamSimulationResultView", "bGQ_ExamSimulationResultSmartphoneViewSkin");
}
