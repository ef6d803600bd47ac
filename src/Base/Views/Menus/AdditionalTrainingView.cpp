/*
 * Builds two lists of commands, the trainers and the things to look up, from the account's
 * features, the student's settings, the card counts of the current product and the offline mode. A
 * requirement that is not met replaces the trainers with a notice, and a passed theory test
 * empties their list and starts the practical training. Changes of texts, settings or offline mode
 * rebuild both lists. The scroll position is static, so it outlives the view: leaveScreen stores
 * it and enterScreen restores it over several frames.
 */
#include "AdditionalTrainingView.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "StudentTime.h"
#include "Texts.h"
#include "TileCommands.h"

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// How many frames a list may take until it is as long as it was.
constexpr int ScrollAttempts = 10;

// Commands are appended, so the order of the calls is the order of the tiles.
void addIf(bool isOffered, const QString &command, QStringList &commands)
{
    if (isOffered)
        commands += command;
}

} // namespace

void AdditionalTrainingView::componentComplete()
{
    MenuBase::componentComplete();
    // Whoever has passed the theory test goes on with the practical training.
    if (settings().studentTheoreticalTestPassed())
        TileCommands::startPraxisTraining({.switchTo = true});
}

void AdditionalTrainingView::enterScreen()
{
    MenuBase::enterScreen();
    // Being static, the connection is made once, at the first entry, and not again for later
    // views. It needs no view as receiver because resetScrollPosition is static as well.
    static const auto forgetting =
        connect(&StudentTime::instance(), &StudentTime::ended, &AdditionalTrainingView::resetScrollPosition);
    Q_UNUSED(forgetting)
    const auto update = &AdditionalTrainingView::updateMenuList;
    subscribe(&Texts::instance(), &Texts::changed, this, update);
    subscribe(&settings(), &SettingContainer::change, this, update);
    subscribe(&status(), &StatusManager::offlineModeChanged, this, update);
    retainScrollPosition(0);
}

void AdditionalTrainingView::leaveScreen()
{
    // The part is held as a plain QQuickItem, so its scroll offset is reached by property name.
    if (menuScroller)
        s_scrollPosition = menuScroller->property("contentY").toDouble();
    MenuBase::leaveScreen();
}

void AdditionalTrainingView::updateMenuList()
{
    // The base call fills the upper list and, through buildMenuItemList, also sets the notice bar.
    MenuBase::updateMenuList();
    showTiles(*subMenuGroup, buildSubMenuItemList());
}

bool AdditionalTrainingView::hasContent()
{
    // Follows the same split as buildMenuItemList: trainers count until the theory test is passed,
    // after that the practical training does. Static, so it can be asked before a view exists.
    const bool leadsOn = settings().studentTheoreticalTestPassed()
                             ? TileCommands::isAnyPraxisTrainingAvailable()
                             : !requirement().isNull() || !trainers().isEmpty();
    return leadsOn || !buildSubMenuItemList().isEmpty();
}

QString AdditionalTrainingView::requirement()
{
    // The first requirement that is not met wins, so one notice shows at a time. Callers test for
    // null, which is what the last return gives.
    if (settings().generalRequireStatusGreenForAdditionalTraining && !student().statusGreen())
        return u"AdditionalTraining.StatusGreenRequired"_s;
    // Without a learning path there is no final step to complete, so the rule is skipped for such
    // accounts.
    if (settings().generalRequireFinalStepForAdditionalTraining && features().hasLearnPath() &&
        !SessionData::guidedLearnPath().completed())
        return u"AdditionalTraining.FinalStepRequired"_s;
    return {};
}

/// What only accounts of some types have here; the others have it elsewhere.
QStringList AdditionalTrainingView::commandsOfType()
{
    const QString type = features().applicationType;
    QStringList commands;
    // This branch must come before the plain Summit one, which would otherwise catch these
    // accounts. A Summit account in an edition without trainsByQuestionnaire and without extended
    // training gets the mock exam at most.
    if (type == APPLICATIONTYPE_Summit && edition().trainsByQuestionnaire) {
        addIf(features().topicQuestionnaires(), COMMAND_PracticeByTopics, commands);
        addIf(features().practiceQuestionnaires(), COMMAND_PracticeByQuestionnaire, commands);
        addIf(features().examSimulation(), COMMAND_ExamSimulation, commands);
    } else if (type == APPLICATIONTYPE_Summit) {
        const bool isExtended = settings().studentExtendedAdditionalTraining;
        addIf(isExtended && features().practiceQuestionnaires(), COMMAND_PracticeByKnowledge, commands);
        addIf(isExtended && features().topicQuestionnaires(), COMMAND_PracticeByTopics, commands);
        addIf(features().mockExam, COMMAND_MockExam, commands);
    } else if (type == APPLICATIONTYPE_Midway) {
        addIf(settings().studentTopicSheetEnabled, COMMAND_PracticeByTopics, commands);
    } else if (type == APPLICATIONTYPE_Tidepass) {
        addIf(features().topicQuestionnaires(), COMMAND_PracticeByTopics, commands);
    }
    return commands;
}

QStringList AdditionalTrainingView::buildMenuItemList()
{
    // Until the features are loaded the list is empty and the notice bar is left as it is.
    if (!features().isLoaded())
        return {};
    const QString notice = requirement();
    nbInfo->setShown(!notice.isNull());
    if (!notice.isNull())
        nbInfo->setText(getText(notice));
    // Trainers appear only if no requirement is open and the theory test is not yet passed.
    return notice.isNull() && !settings().studentTheoreticalTestPassed() ? trainers() : QStringList();
}

QStringList AdditionalTrainingView::trainers()
{
    const FlashCard &cards = SessionData::getFlashCardByProductId(status().currentProductId());
    // The account must have the trainer and the student's settings must enable it; below, the
    // product must also have cards for it, so that no tile opens an empty trainer.
    const bool hasVariants = features().variantTrainer && settings().studentVariantTrainerEnabled;
    const bool hasAnimations = features().animationTrainer && settings().studentAnimationTrainerEnabled;
    QStringList commands = commandsOfType();
    addIf(features().flashCards(), COMMAND_FlashCard, commands);
    // The helper returns one of two commands, so this tile stays even when no question is marked.
    addIf(features().difficultQuestions(), difficultQuestionsCommand(), commands);
    addIf(hasVariants && cards.variantCount() > 0, COMMAND_VariationTraining, commands);
    addIf(hasAnimations && cards.animationCount() > 0, COMMAND_AnimationTraining, commands);
    addIf(features().numericTrainer && cards.numericCount() > 0, COMMAND_NumericTraining, commands);
    addIf(features().roadSignTrainer && cards.roadSignCount() > 0, COMMAND_RoadSignTraining, commands);
    addIf(features().pictureTrainer && cards.imageCount() > 0, COMMAND_PictureTraining, commands);
    addIf(student().qmv() >= features().changedQuestions(), COMMAND_ChangedQuestions, commands);
    // Depends on the connection, which is one reason why enterScreen listens to
    // offlineModeChanged.
    addIf(features().interactivePracticalPackages() &&
              features().applicationType() == APPLICATIONTYPE_Tidepass && !status().offlineMode(),
          COMMAND_PraxisTraining, commands);
    return commands;
}

QStringList AdditionalTrainingView::buildSubMenuItemList()
{
    // Going offline takes away the audio book and the videos; showing a question stays.
    const bool isOnline = !status().offlineMode();
    QStringList commands;
    addIf(isOnline && features().audioBook, COMMAND_AudioBook, commands);
    addIf(isOnline && features().learningAid && !student().isMofa(), COMMAND_VideoList, commands);
    addIf(features().showQuestion, COMMAND_ShowQuestion, commands);
    return commands;
}

void AdditionalTrainingView::retainScrollPosition(int attempt)
{
    // NaN means that there is nothing to restore. Attempts 0 to 10 look at the list, so it is
    // checked up to 11 times, and then the view stays where it is.
    if (qIsNaN(s_scrollPosition) || attempt > ScrollAttempts || !menuScroller)
        return;
    // The furthest offset the list allows now. With a content height of 2000 and a height of 800
    // it is 1200: a stored 1000 is applied at once, a stored 1300 waits for the next frame.
    const double last = menuScroller->property("contentHeight").toDouble() - menuScroller->height();
    if (last < s_scrollPosition) {
        FrameClock::instance().callLater(this, [this, attempt] { retainScrollPosition(attempt + 1); });
        return;
    }
    // The position is used once; clearing it keeps a later entry from jumping there again.
    menuScroller->setProperty("contentY", s_scrollPosition);
    s_scrollPosition = qQNaN();
}

#include "moc_AdditionalTrainingView.cpp"
