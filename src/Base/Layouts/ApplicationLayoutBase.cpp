#include "ApplicationLayoutBase.h"

#include "Accessors.h"
#include "AlertPopUpContainer.h"
#include "ApplicationFeatureContainer.h"
#include "CalendarStyleConfig.h"
#include "Edition.h"
#include "Enum.h"
#include "Guide.h"
#include "Log4Flex.h"
#include "Skins.h"
#include "StagePopUpContainer.h"
#include "StandalonePopUpContainer.h"
#include "StatusManager.h"
#include "Theme.h"

#include <QWindow>

#include <stdexcept>

using namespace Qt::StringLiterals;

void ApplicationLayoutBase::initialize()
{
    if (m_initialized)
        return;
    m_initialized = true;
    s_current = this;
    Guide::instance().setPhone(isSmartphoneLayout());
    Skins::wearOwnNames();
    updateSparkSkinsAndStyleDefinitions();
    updateControlSkins();
    updateViewSkins();
    Log4Flex::info("Layout initialized!");
}

double ApplicationLayoutBase::scaleFactor() const
{
    // Whatever the window's proportions, nothing is cut off.
    return std::min(stageWidth() / layoutWidth(), stageHeight() / layoutHeight());
}

DynamicTitleWindow *ApplicationLayoutBase::createStandalonePopUp() const
{
    return new StandalonePopUpContainer;
}

DynamicTitleWindow *ApplicationLayoutBase::createAlert() const
{
    return new AlertPopUpContainer;
}

DynamicTitleWindow *ApplicationLayoutBase::createStagePopUp() const
{
    return new StagePopUpContainer;
}

DynamicTitleWindow *ApplicationLayoutBase::createFullscreenPopUp() const
{
    return new FullscreenPopUpContainer;
}

DynamicTitleWindow *ApplicationLayoutBase::createPopUp() const
{
    return new DynamicTitleWindow;
}

QString ApplicationLayoutBase::getTileRenderer(const QString &command) const
{
    const auto refuse = [&]() -> QString {
        throw std::logic_error(u"Command '%1' not supported!"_s.arg(command).toStdString());
    };
    const QString state = status().currentState();
    if (state == Enum::STATE_FinalStep) {
        return command == Enum::COMMAND_ExamSimulation ? u"GuidedExamSimulationTile"_s
               : command == Enum::COMMAND_FlashCard    ? u"GuidedFlashCardTile"_s
                                                       : refuse();
    }
    if (state == Enum::STATE_TheoryTraining) {
        const QString type = features().applicationType;
        if (type == Enum::APPLICATIONTYPE_Tidepass) {
            const bool isPartners =
                command == Enum::COMMAND_PracticeByTopics || command == Enum::COMMAND_PracticeByQuestionnaire;
            return command == Enum::COMMAND_PracticeByKnowledge ? u"KnowledgeTile"_s
                   : command == Enum::COMMAND_ExamSimulation    ? u"TrainingTile"_s
                   : isPartners                                 ? u"LargeTile"_s
                                                                : refuse();
        }
        const bool isMedium = command == Enum::COMMAND_DifficultQuestions ||
                              command == Enum::COMMAND_NoDifficultQuestions ||
                              command == Enum::COMMAND_ShowQuestion;
        return isMedium ? u"MediumTile"_s : u"LargeTile"_s;
    }
    if (state == Enum::STATE_AdditionalTraining) {
        const bool isTiny = command == Enum::COMMAND_Ebook || command == Enum::COMMAND_AudioBook ||
                            command == Enum::COMMAND_VideoList || command == Enum::COMMAND_ShowQuestion;
        return isTiny ? u"TinyTile"_s : u"SmallTile"_s;
    }
    if (state == Enum::STATE_bGQ_AdditionalTraining || state == Enum::STATE_BKF_AdditionalTraining)
        return u"BGQ_LargeTile"_s;
    return u"SmallTile"_s;
}

QSize ApplicationLayoutBase::stageSize() const
{
    // In an upright window the screen lies on its side.
    const bool isTurned = m_stage.contentOrientation() == Qt::LandscapeOrientation;
    return isTurned ? m_stage.size().transposed() : m_stage.size();
}

double ApplicationLayoutBase::stageWidth() const
{
    return stageSize().width();
}

double ApplicationLayoutBase::stageHeight() const
{
    return stageSize().height();
}

void ApplicationLayoutBase::updateSkinClass(const char *component, const char *skin)
{
    Skins::updateSkinClass(QString::fromLatin1(component), QString::fromLatin1(skin));
}

void ApplicationLayoutBase::updateSkinClasses(const char *components, const char *ending)
{
    const auto names = QString::fromLatin1(components).split(u' ');
    for (const QString &name : names)
        Skins::updateSkinClass(name, name + QString::fromLatin1(ending));
}

void ApplicationLayoutBase::updateSparkSkinsAndStyleDefinitions()
{
    updateSkinClass("PushButton", "ButtonSkin");
    updateSkinClass("TextField", "TextInputs/QuestionTextInputSkin");
    updateSkinClass("SmoothVScrollBar", "Scrollers/VScrollBarSkin");
}

/// The calendars in the colours of the theme.
static void updateCalendarStyles()
{
    CalendarStyleConfig &styles = CalendarStyleConfig::instance();
    const quint32 theme = Theme::instance().color(u"themeFill"_s).rgb() & 0xFFFFFF;
    styles.selectedBackgroundFill.set(theme);
    styles.currentDayFontColor.set(theme);
    styles.todayBackgroundFill.set(0xCCF1E9);
    styles.alternateBackgroundFill.set(0xEDEDED);
    styles.alternateMobileBackgroundFill.set(0xEDEDED);
    styles.dividerFill.set(0xD3D3D3);
    styles.dividerMobileFill.set(0xD3D3D3);
    styles.defaultFontColor.set(0x6B6B6B);
}

void ApplicationLayoutBase::updateControlSkins()
{
    updateCalendarStyles();
    static const auto following =
        QObject::connect(&Theme::instance(), &Theme::changed, &updateCalendarStyles);
    Q_UNUSED(following)
    updateSkinClass("FeedbackTextArea", "TWTextAreaSkin");
    updateSkinClass("TouchableDropDownList", "DropDownListSkin");
    updateSkinClass("CustomIconButton", "CustomIconButtonRUZSkin");
    updateSkinClass("EbookLearningView", "EbookLearningViewSkinMR");
    if (edition().ownExamScreen) {
        updateSkinClass("IndexBar", "IndexBarRUZSkin");
        updateSkinClass("StateButton", "QuestionOverviewButtonSkin");
    }
    updateSkinClass("QuestionnaireFilter", "TopicFilterSkin");
}

void ApplicationLayoutBase::updateViewSkins()
{
    updateSkinClass("InteractiveMenuView", "TrainerScreen");
    updateSkinClass("PerceptionQuestionView", "PerceptionScreen");
    updateSkinClass("bGQ_AdditionalTrainingView", "BGQ_MenuSkin");
}
