/*
 * Declares the switches that the service can set for an account, each tied to its key and, where
 * needed, to a default. ApplicationFeatureContainer fills them by key while it reads the service's
 * list. Public ones are read directly, protected ones through its accessors. No key may contain an
 * underscore, because the reader turns underscores into dots before it looks a key up.
 */
#pragma once

#include "VariableContainerBase.h"

/// The feature switches of the account. The keys are the service's own names; what it does not name is off.
class ApplicationFeatureVariableContainer : public VariableContainerBase
{
public:
    using VariableContainerBase::VariableContainerBase;

    // Not empty even when the service is silent, so compare it with the type constants instead of
    // testing for empty text.
    Key<QString> applicationType{this, "ApplicationType", QStringLiteral("None")};
    // Account::hasRoadlensOnly() asks for the student's role besides this switch.
    Key<bool> roadlens{this, "Roadlens"};
    // Without a default, unlike the type above: Account takes empty text here as a training that
    // the account does not have.
    Key<QString> applicationTypeBrindleCheckBGQ{this, "NVApplicationType"};
    Key<QString> applicationTypeBrindleCheckBKF{this, "BKFApplicationType"};
    // Not a number stands for no video. It equals nothing, not even itself, so it takes qIsNaN()
    // to test for it.
    Key<double> introVideoId{this, "IntroVideoId", qQNaN()};
    // Has an effect for one application type only; hasLearnPath() checks both.
    Key<bool> guidedLearnPath{this, "GuidedLearnPath"};
    Key<bool> theoryInstruction{this, "TheoryInstruction"};
    Key<bool> learningAid{this, "LearningAid"};
    // A new interactive switch also has to go into hasInteractiveFeature(), which names them one
    // by one.
    Key<bool> interactiveBreakingDistance{this, "Interactive.BreakingDistance"};
    Key<bool> interactivePerceptionQuestions{this, "Interactive.PerceptionQuestions"};
    Key<bool> interactivePracticalModules{this, "Interactive.PracticalModules"};
    Key<bool> interactiveRightOfWaySituation{this, "Interactive.RightOfWaySituation"};
    Key<bool> interactive360Videos{this, "Interactive.360Videos"};
    Key<bool> variantTrainer{this, "VariantTrainer"};
    Key<bool> animationTrainer{this, "AnimationTrainer"};
    Key<bool> numericTrainer{this, "NumericTrainer"};
    Key<bool> roadSignTrainer{this, "RoadSignTrainer"};
    Key<bool> pictureTrainer{this, "PictureTrainer"};
    Key<bool> cleverTraining{this, "CleverTraining"};
    Key<bool> audioBook{this, "AudioBook"};
    Key<bool> showQuestion{this, "ShowQuestion"};
    Key<bool> messageSystem{this, "MessageSystem"};
    Key<bool> fullscreen{this, "Fullscreen"};
    Key<bool> settingVolume{this, "Setting.Volume"};
    Key<bool> programHelp{this, "ProgramHelp"};
    Key<bool> questionLearningAidVideo{this, "Question.LearningAid.Video"};
    Key<bool> questionSmartQuestionHelp{this, "Question.SmartQuestionHelp"};
    Key<bool> questionSmartQuestionHelpInVariantTrainer{this, "Question.SmartQuestionHelpInVariantTrainer"};
    Key<bool> voting{this, "Voting"};
    Key<bool> mockExam{this, "MockExam"};
    Key<bool> printLearningState{this, "PrintLearningState"};
    // Account::hasTarnwickCalendar() heeds this only for accounts without the theory training.
    Key<bool> calendar{this, "Calendar"};
    Key<bool> theoryLesson{this, "TheoryLesson"};
    Key<bool> documents{this, "Documents"};
    // One condition among several; Account::hasHopscot() adds those of device, settings and
    // licence classes.
    Key<bool> hopscot{this, "HopscotV2"};

protected:
    // Read through the accessors of the container that combine them with other values
    Key<QString> m_themeV3AvailableThemes{this, "Theme.V3.AvailableThemes"};
    // Entries are separated by semicolons, as in the list of themes.
    Key<QString> m_themeV3AvailableBackgrounds{this, "Theme.V3.AvailableBackgrounds"};
    // The switches of the main menu have partners under "BasicVersion", and one of the two is
    // enough.
    Key<bool> m_mainMenuTopicQuestionnaires{this, "MainMenu.TopicQuestionnaires"};
    Key<bool> m_mainMenuPracticeQuestionnaires{this, "MainMenu.PracticeQuestionnaires"};
    Key<bool> m_mainMenuTestSimulation{this, "MainMenu.TestSimulation"};
    Key<bool> m_mainMenuFlashCards{this, "MainMenu.FlashCards"};
    Key<bool> m_mainMenuDifficultQuestions{this, "MainMenu.DifficultQuestions"};
    Key<bool> m_basicVersionTopicQuestionnaires{this, "BasicVersion.TopicQuestionnaires"};
    Key<bool> m_basicVersionPracticeQuestionnaires{this, "BasicVersion.PracticeQuestionnaires"};
    Key<bool> m_basicVersionTestSimulation{this, "BasicVersion.TestSimulation"};
    Key<bool> m_basicVersionFlashCards{this, "BasicVersion.FlashCards"};
    Key<bool> m_basicVersionDifficultQuestions{this, "BasicVersion.DifficultQuestions"};
    Key<bool> m_interactivePracticalPackages{this, "Interactive.PracticalPackages"};
    Key<bool> m_setting{this, "Setting"};
    Key<bool> m_questionLearningAidLevel1{this, "Question.LearningAid.Level1"};
    Key<bool> m_questionLearningAidLevel2{this, "Question.LearningAid.Level2"};
    Key<bool> m_questionLearningAidLevel3{this, "Question.LearningAid.Level3"};
    // The default holds until the service sends a number, as for the NV partner below.
    Key<double> m_changedQuestions{this, "ChangedQuestions", 999};
    Key<bool> m_ebook{this, "Ebook"};
    // The raw text, separated by semicolons. loadFromXML() splits it into the list that the
    // accessor returns.
    Key<QString> m_blendedLearning{this, "BlendedLearning"};
    // Takes the place of both the main menu's and the basic version's switch while BrindleCheck is
    // active.
    Key<bool> m_nvMainMenuDifficultQuestions{this, "NVMainMenu.DifficultQuestions"};
    Key<bool> m_nvSetting{this, "NVSetting"};
    Key<double> m_nvChangedQuestions{this, "NVChangedQuestions", 999};
    Key<bool> m_bGQEbook{this, "bGQEbook"};
    // The three levels replace those without the prefix when the current product is BGQ.
    Key<bool> m_bGQQuestionLearningAidLevel1{this, "bGQQuestion.LearningAid.Level1"};
    Key<bool> m_bGQQuestionLearningAidLevel2{this, "bGQQuestion.LearningAid.Level2"};
    Key<bool> m_bGQQuestionLearningAidLevel3{this, "bGQQuestion.LearningAid.Level3"};
};
