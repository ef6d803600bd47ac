#include "TileContent.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "RoadlensStatusContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Student.h"
#include "TileCommands.h"

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// In this edition the last exam that the school asked for stands for the learning state, until the student
/// has failed it and gone on to practise.
bool hasForcedExamResult()
{
    if (!edition().progressByForcedExam)
        return false;
    const auto exam = SessionData::examSimulationStatistic().lastForcedExam();
    return exam && (exam->result() == EXAMRESULT_Passed || !settings().studentBasicStarted);
}

bool lastForcedExamPassed()
{
    return SessionData::examSimulationStatistic().lastForcedExamPassed();
}

/// The colour, as the names of pictures and texts have it. The guided learning has the student's own.
QString trafficLight(const QString &command)
{
    if (command == COMMAND_TheoryTraining && hasForcedExamResult())
        return lastForcedExamPassed() ? u"Green"_s : u"Yellow"_s;
    return student().statusGreen() ? u"Green"_s : student().statusYellow() ? u"Yellow"_s : u"Red"_s;
}

/// The tile of the guided learning shows its staircase instead.
bool showsTrafficLight(const QString &command)
{
    return command == COMMAND_TheoryTraining && edition().progressByForcedExam;
}

bool hasRoadlensBesidePraxis()
{
    return student().hasRoadlens() && TileCommands::isAnyPraxisTrainingAvailable();
}

} // namespace

QString TileContent::titleKey(const QString &command)
{
    if (command == COMMAND_GuidedTraining) {
        return SessionData::guidedLearnPath().completed() ? u"Command.ContinueExamTraining"_s
               : settings().studentGuidedStarted          ? u"MainMenu.ContinueGuided"_s
                                                          : u"MainMenu.StartGuided"_s;
    }
    if (command == COMMAND_TheoryTraining) {
        if (hasForcedExamResult())
            return lastForcedExamPassed() ? u"Command.FinishedBasic"_s : u"Command.ContinueBasic"_s;
        return settings().studentBasicStarted ? u"Command.ContinueBasic"_s : u"Command.StartBasic"_s;
    }
    if (command == COMMAND_PraxisTraining) {
        return status().offlineMode()            ? u"StartScreen.OfflinePraxis"_s
               : settings().studentPraxisStarted ? u"StartScreen.ContinuePraxis"_s
                                                 : u"StartScreen.StartPraxis"_s;
    }
    if (command == COMMAND_Roadlens)
        return SessionData::roadlensStatus().exams().takenCount() > 0 ? u"Roadlens.Continue"_s
                                                                      : u"State.Roadlens"_s;
    if (command == COMMAND_BrindleCheck) {
        return features().applicationTypeBrindleCheckBGQ->isNull() ? u"ProductSelection.BKF"_s
                                                                   : u"ProductSelection.BGQ"_s;
    }
    if (command == COMMAND_bGQ_AdditionalTraining || command == COMMAND_BKF_AdditionalTraining)
        return COMMAND_AdditionalTraining;
    if (command == COMMAND_Eval && settings().evalAwardActive)
        return u"Eval.AwardTile.Text"_s;
    if (command == COMMAND_Hopscot)
        return u"HopscotTile.Title"_s;
    if (command == COMMAND_EbookTraining || command == COMMAND_Ebook)
        return u"Command.Ebook"_s;
    return command;
}

QString TileContent::infoKey(const QString &command)
{
    if (command == COMMAND_GuidedTraining || command == COMMAND_TheoryTraining) {
        return hasForcedExamResult()        ? u"Common.TheoreticalExam"_s
               : student().statusGreen()    ? u"StartScreen.StatusGreen.Info"_s
               : showsTrafficLight(command) ? u"StartScreen.TheoryTraining.Info"_s
                                            : u"StartScreen.TheoryTraining.PlainInfo"_s;
    }
    if (command == COMMAND_PraxisTraining)
        return u"StartScreen.PraxisTraining.Info"_s;
    if (command == COMMAND_MockExam) {
        const double remaining = SessionData::examSimulationStatistic().countRemainingMockExam();
        if (remaining == 0)
            return u"Command.MockExam.Info.No"_s;
        if (remaining == 1)
            return u"Command.MockExam.Info.One"_s;
    }
    if (command == COMMAND_OnlineMode && status().offlineInReserve())
        return u"Command.OnlineMode.ReserveInfo"_s;
    if (command == COMMAND_BrindleCheck) {
        if (!features().applicationTypeBrindleCheckBGQ->isNull())
            return u"Command.BrindleCheck.InfoBGQ"_s;
        if (!features().applicationTypeBrindleCheckBKF->isNull())
            return u"Command.BrindleCheck.InfoBKF"_s;
    }
    if (command == COMMAND_VariationTraining &&
        SessionData::getFlashCardByProductId(status().currentProductId()).animationVariantCount() > 0)
        return command + u"WithAnimation.Info"_s;
    if (command == COMMAND_AdditionalTraining && hasRoadlensBesidePraxis())
        return u"State.AdditionalTraining.InfoWithPraxis"_s;
    if (command == COMMAND_Hopscot)
        return u"HopscotTile.Info"_s;
    if (command == COMMAND_EbookTraining)
        return u"State.Ebook.Info"_s;
    return command + u".Info"_s;
}

QString TileContent::info2Key(const QString &command)
{
    const auto training = [](bool isStarted) {
        return isStarted ? u"Command.ContinueTraining"_s : u"Command.StartTraining"_s;
    };
    if (command == COMMAND_OnlineMode)
        return status().remainingOfflineQuestionTextKey();
    if (command == COMMAND_Tarnwick) {
        return training(settings().studentGuidedStarted || settings().studentBasicStarted ||
                        settings().studentPraxisStarted);
    }
    if (command == COMMAND_BrindleCheck)
        return training(false);
    if (command == COMMAND_FurtherTraining)
        return training(settings().studentFurtherTrainingStarted);
    if (command == COMMAND_ProfessionalDriverNews)
        return u"News.TileNewsText"_s;
    return command + u".Info2"_s;
}

TileContent::Picture TileContent::picture(const QString &command)
{
    if (command == COMMAND_GuidedTraining || showsTrafficLight(command))
        return {u"deco"_s + trafficLight(command) + u"Light.jpg"_s, IMAGE_TYPE_Theme};
    if (command == COMMAND_TheoryTraining)
        return {u"decoTheoryTraining.jpg"_s};
    if (command == COMMAND_PraxisTraining) {
        const int percentage = int(student().praxisPercentage());
        return {u"decoPraxis"_s + StringUtil::addLeadingZero(percentage, 3) + u".jpg"_s};
    }
    if (command == COMMAND_BrindleCheck) {
        return {!features().applicationTypeBrindleCheckBGQ->isNull()   ? u"decoBrindleCheckBGQ.jpg"_s
                : !features().applicationTypeBrindleCheckBKF->isNull() ? u"decoBrindleCheckBKF.jpg"_s
                                                                       : QString()};
    }
    if (command == COMMAND_Roadlens)
        return {status().isIn({STATE_ProductSelection}) ? u"roadlens.jpg"_s : u"decoCockpit.jpg"_s};
    static const QHash<QString, Picture> decorations{
        {COMMAND_EbookTraining, {u"decoEbook.jpg"_s}},
        {COMMAND_PracticeByKnowledge, {u"decoPracticeByKnowledge.jpg"_s}},
        {COMMAND_PracticeByTopics, {u"decoPracticeByTopics.jpg"_s}},
        {COMMAND_PracticeByQuestionnaire, {u"decoPracticeByKnowledge.jpg"_s}},
        {COMMAND_ExamSimulation, {u"decoExamSimulation.jpg"_s}},
        {COMMAND_FlashCard, {u"decoFlashCard.jpg"_s}},
        {COMMAND_Hopscot, {u"hopscot.jpg"_s}},
        {COMMAND_Tarnwick, {u"decoTarnwick.jpg"_s}},
        {COMMAND_TarnwickCalendar, {u"decoTarnwickCalendar.jpg"_s}},
        {COMMAND_bGQ_PracticeByTopics, {u"bGQ_DecoTopics.jpg"_s}},
        {COMMAND_BKF_PracticeByTopics, {u"bGQ_DecoTopics.jpg"_s}},
        {COMMAND_bGQ_ExamSimulation, {u"bGQ_DecoExam.jpg"_s}},
        {COMMAND_BKF_ExamSimulation, {u"bGQ_DecoExam.jpg"_s}},
        {COMMAND_FurtherTraining, {u"decoFurtherTraining.jpg"_s}},
        {COMMAND_ProfessionalDriverNews, {u"decoProfessionalDriverNews.jpg"_s}},
        {COMMAND_Calendar, {u"decoCalendar.jpg"_s, IMAGE_TYPE_Theme}},
    };
    return decorations.value(command);
}

QString TileContent::explanation(const QString &command)
{
    // The tiles of the products show all their texts.
    if (command == COMMAND_TarnwickCalendar)
        return {};
    const QString type = features().applicationType;
    QString key = u"Info."_s + command;
    if (command == COMMAND_GuidedTraining) {
        key = u"Info.StartScreen.GuidedLearnpath"_s;
    } else if (command == COMMAND_TheoryTraining) {
        key = u"Info.StartScreen.TheoryTraining"_s;
    } else if (command == COMMAND_PraxisTraining) {
        key = u"Info.StartScreen.PraxisTraining"_s;
        if (type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Midway ||
            type == APPLICATIONTYPE_MidwayGuest)
            key += u".Ascent"_s;
    } else if (command == COMMAND_Roadlens) {
        key = u"Info.Roadlens"_s;
    } else if (command == COMMAND_AdditionalTraining) {
        if (type == APPLICATIONTYPE_Swiftscan)
            key += u".Swiftscan"_s;
        else if (hasRoadlensBesidePraxis())
            key += u".WithPraxis"_s;
    } else if (command == COMMAND_Hopscot) {
        key = u"Info.Hopscot"_s;
    } else if (command == COMMAND_ExamSimulation) {
        if (type == APPLICATIONTYPE_Ascent || type == APPLICATIONTYPE_Tidepass ||
            type == APPLICATIONTYPE_Swiftscan)
            key += u'.' + type;
    } else if (command == COMMAND_EbookTraining) {
        key = u"Info.State.Ebook"_s;
    }
    QStringList texts;
    for (const QString &part : {key, command + u".Info2"_s}) {
        // Only the text on the offline questions has a place for their number.
        const QString text = SessionData::stringTable().findText(part);
        if (!text.isNull())
            texts += StringUtil::fill(text, StringUtil::fromNumber(settings().generalOfflineQuestionCount()));
    }
    return texts.join(u"\n\n"_s);
}

QString TileContent::remark(const QString &command)
{
    return showsTrafficLight(command) ? getText(u"Access.Light."_s + trafficLight(command)) : QString();
}
