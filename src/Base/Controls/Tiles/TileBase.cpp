#include "TileBase.h"

#include "ApplicationFeatureContainer.h"
#include "BGQExamSimulationContainer.h"
#include "BGQExamSimulationStatistic.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "HopscotUtil.h"
#include "IDrivingSchool.h"
#include "IScreenServices.h"
#include "IViewer.h"
#include "ImageCacheManager.h"
#include "Log4Flex.h"
#include "PasswordPopUpElement.h"
#include "PopUpStack.h"
#include "PracticeDataContainer.h"
#include "RoadlensStatusContainer.h"
#include "RoadlensUtil.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StartScreenView.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Student.h"
#include "Symbols.h"
#include "Texts.h"
#include "TilePassedOverlay.h"
#include "VarnApplication.h"

#include <cmath>
#include <stdexcept>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// A press that goes further than this, in design units, scrolls or slips; it is no tap.
constexpr double TapRange = 20;

/// The picture of a tile and the kind of picture that it is.
struct Decoration
{
    QString name;
    QLatin1String type = IMAGE_TYPE_Program;
};

StatusManager &status()
{
    return StatusManager::instance();
}

/// In this edition the last exam that the school asked for stands for the learning state, until the student
/// has failed it and gone on to practise.
bool hasForcedExamResult()
{
    if (!SessionData::config().tarnwickMR())
        return false;
    const auto exam = SessionData::examSimulationStatistic().lastForcedExam();
    return exam && (exam->result() == EXAMRESULT_Passed || !SessionData::settings().studentBasicStarted);
}

bool lastForcedExamPassed()
{
    return SessionData::examSimulationStatistic().lastForcedExamPassed();
}

/// The colour, as the names of pictures and texts have it.
QString trafficLight()
{
    if (hasForcedExamResult())
        return lastForcedExamPassed() ? u"Green"_s : u"Yellow"_s;
    const Student &student = SessionData::student();
    return student.statusGreen() ? u"Green"_s : student.statusYellow() ? u"Yellow"_s : u"Red"_s;
}

bool showsTrafficLight(const QString &command)
{
    return command == COMMAND_GuidedTraining ||
           (command == COMMAND_TheoryTraining && SessionData::config().tarnwickMR());
}

bool hasUsedRoadlens()
{
    return SessionData::roadlensStatus().exams().takenCount() > 0;
}

bool hasRoadlensBesidePraxis()
{
    return SessionData::student().hasRoadlens() && TileBase::isAnyPraxisTrainingAvailable();
}

Decoration decorationOf(const QString &command)
{
    if (showsTrafficLight(command))
        return {u"deco"_s + trafficLight() + u"Light.jpg"_s, IMAGE_TYPE_Theme};
    if (command == COMMAND_TheoryTraining)
        return {u"decoTheoryTraining.jpg"_s};
    if (command == COMMAND_PraxisTraining) {
        const int percentage = int(SessionData::student().praxisPercentage());
        return {u"decoPraxis"_s + StringUtil::addLeadingZero(percentage, 3) + u".jpg"_s};
    }
    if (command == COMMAND_BrindleCheck) {
        const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
        return {!features.applicationTypeBrindleCheckBGQ->isNull()   ? u"decoBrindleCheckBGQ.jpg"_s
                : !features.applicationTypeBrindleCheckBKF->isNull() ? u"decoBrindleCheckBKF.jpg"_s
                                                                     : QString()};
    }
    if (command == COMMAND_Roadlens)
        return {status().isIn({STATE_ProductSelection}) ? u"roadlens.jpg"_s : u"decoCockpit.jpg"_s};
    static const QHash<QString, Decoration> decorations{
        {COMMAND_EbookTraining, {u"decoEbook.jpg"_s}},
        {COMMAND_PracticeByKnowledge, {u"decoPracticeByKnowledge.jpg"_s}},
        {COMMAND_PracticeByTopics, {u"decoPracticeByTopics.jpg"_s}},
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

/// How a command leads to its screen.
struct Way
{
    QString state;
    void (StatusManager::*enter)(QString state, const QVariant &param) = &StatusManager::goToState;
};

const QHash<QString, Way> &ways()
{
    static const QHash<QString, Way> ways{
        {COMMAND_TheoryTraining, {STATE_TheoryTraining}},
        {COMMAND_AdditionalTraining, {STATE_AdditionalTraining}},
        {COMMAND_PracticeByKnowledge, {STATE_PracticeByKnowledge}},
        {COMMAND_PracticeByTopics, {STATE_PracticeByTopics}},
        {COMMAND_PracticeByQuestionnaire, {STATE_PracticeByQuestionnaire}},
        {COMMAND_FlashCard, {STATE_FlashCard}},
        {COMMAND_VariationTraining, {STATE_VariantTrainer}},
        {COMMAND_AnimationTraining, {STATE_AnimationTrainer}},
        {COMMAND_NumericTraining, {STATE_NumericTrainer}},
        {COMMAND_RoadSignTraining, {STATE_RoadSignTrainer}},
        {COMMAND_PictureTraining, {STATE_PictureTrainer}},
        {COMMAND_ChangedQuestions, {STATE_ChangedQuestionTrainer}},
        {COMMAND_Ebook, {STATE_EbookSelection}},
        {COMMAND_AudioBook, {STATE_AudioBook}},
        {COMMAND_VideoList, {STATE_VideoList}},
        {COMMAND_ShowQuestion, {STATE_QuestionSearch}},
        {COMMAND_bGQ_ShowQuestion, {STATE_QuestionSearch}},
        {COMMAND_BKF_ShowQuestion, {STATE_QuestionSearch}},
        {COMMAND_Eval, {STATE_EvalStatus}},
        {COMMAND_MediaCache, {STATE_MediaItemCache, &StatusManager::returnToState}},
        {COMMAND_Tarnwick, {STATE_StartScreen, &StatusManager::returnToState}},
        {COMMAND_TarnwickCalendar, {STATE_CalendarStartScreen, &StatusManager::returnToState}},
        {COMMAND_FurtherTraining, {STATE_FurtherTraining, &StatusManager::returnToState}},
        {COMMAND_ProfessionalDriverNews, {STATE_ProfessionalDriverNews, &StatusManager::switchToState}},
        {COMMAND_bGQ_PracticeByTopics, {STATE_bGQ_PracticeByTopics}},
        {COMMAND_bGQ_AdditionalTraining, {STATE_bGQ_AdditionalTraining}},
        {COMMAND_bGQ_SingleChoiceTrainer, {STATE_bGQ_SingleChoiceTrainer}},
        {COMMAND_bGQ_MultipleChoiceTrainer, {STATE_bGQ_SingleChoiceTrainer}},
        {COMMAND_bGQ_OpenQuestionsTrainer, {STATE_bGQ_OpenQuestionsTrainer}},
        {COMMAND_bGQ_ChangedQuestionsTrainer, {STATE_bGQ_ChangedQuestionsTrainer}},
        {COMMAND_BKF_PracticeByTopics, {STATE_BKF_PracticeByTopics}},
        {COMMAND_BKF_AdditionalTraining, {STATE_BKF_AdditionalTraining}},
        {COMMAND_BKF_SingleChoiceTrainer, {STATE_BKF_SingleChoiceTrainer}},
        {COMMAND_BKF_OpenQuestionsTrainer, {STATE_BKF_OpenQuestionsTrainer}},
        {COMMAND_EbookTraining, {STATE_EbookTraining}},
    };
    return ways;
}

/// Null when the account has no practical trainer.
QString primaryPraxisTrainingState()
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    if (features.interactivePracticalPackages())
        return STATE_PracticalPackages;
    if (features.interactivePerceptionQuestions)
        return STATE_PerceptionQuestions;
    if (features.interactiveBreakingDistance)
        return STATE_BreakingDistance;
    if (features.interactiveRightOfWaySituation)
        return STATE_RightOfWaySituation;
    if (features.interactivePracticalModules)
        return STATE_PracticalModules;
    return {};
}

} // namespace

TileBase::TileBase(QQuickItem *parent)
    : ItemRenderer(parent), m_flashCard(SessionData::getFlashCardByProductId(status().currentProductId()))
{
}

// What the tile shows

QString TileBase::command() const
{
    return data().metaType() == QMetaType::fromType<QString>() ? data().toString() : QString();
}

QString TileBase::titleKey() const
{
    const QString command = this->command();
    if (command == COMMAND_GuidedTraining) {
        return SessionData::guidedLearnPath().completed()     ? u"Command.ContinueExamTraining"_s
               : SessionData::settings().studentGuidedStarted ? u"MainMenu.ContinueGuided"_s
                                                              : u"MainMenu.StartGuided"_s;
    }
    if (command == COMMAND_TheoryTraining) {
        if (hasForcedExamResult())
            return lastForcedExamPassed() ? u"Command.FinishedBasic"_s : u"Command.ContinueBasic"_s;
        return SessionData::settings().studentBasicStarted ? u"Command.ContinueBasic"_s
                                                           : u"Command.StartBasic"_s;
    }
    if (command == COMMAND_PraxisTraining) {
        return status().offlineMode()                         ? u"StartScreen.OfflinePraxis"_s
               : SessionData::settings().studentPraxisStarted ? u"StartScreen.ContinuePraxis"_s
                                                              : u"StartScreen.StartPraxis"_s;
    }
    if (command == COMMAND_Roadlens)
        return hasUsedRoadlens() ? u"Roadlens.Continue"_s : u"State.Roadlens"_s;
    if (command == COMMAND_BrindleCheck) {
        return SessionData::applicationFeatures().applicationTypeBrindleCheckBGQ->isNull()
                   ? u"ProductSelection.BKF"_s
                   : u"ProductSelection.BGQ"_s;
    }
    if (command == COMMAND_bGQ_AdditionalTraining || command == COMMAND_BKF_AdditionalTraining)
        return COMMAND_AdditionalTraining;
    if (command == COMMAND_Eval && SessionData::settings().evalAwardActive)
        return u"Eval.AwardTile.Text"_s;
    if (command == COMMAND_Hopscot)
        return u"HopscotTile.Title"_s;
    if (command == COMMAND_EbookTraining)
        return u"Command.Ebook"_s;
    return command;
}

QString TileBase::infoKey() const
{
    const QString command = this->command();
    if (command == COMMAND_GuidedTraining || command == COMMAND_TheoryTraining) {
        return hasForcedExamResult()                  ? u"Common.TheoreticalExam"_s
               : SessionData::student().statusGreen() ? u"StartScreen.StatusGreen.Info"_s
                                                      : u"StartScreen.TheoryTraining.Info"_s;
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
        const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
        if (!features.applicationTypeBrindleCheckBGQ->isNull())
            return u"Command.BrindleCheck.InfoBGQ"_s;
        if (!features.applicationTypeBrindleCheckBKF->isNull())
            return u"Command.BrindleCheck.InfoBKF"_s;
    }
    if (command == COMMAND_VariationTraining && m_flashCard.animationVariantCount() > 0)
        return command + u"WithAnimation.Info"_s;
    if (command == COMMAND_AdditionalTraining && hasRoadlensBesidePraxis())
        return u"State.AdditionalTraining.InfoWithPraxis"_s;
    if (command == COMMAND_Hopscot)
        return u"HopscotTile.Info"_s;
    if (command == COMMAND_EbookTraining)
        return u"State.Ebook.Info"_s;
    return command + u".Info"_s;
}

QString TileBase::info2Key() const
{
    const QString command = this->command();
    const auto training = [](bool isStarted) {
        return isStarted ? u"Command.ContinueTraining"_s : u"Command.StartTraining"_s;
    };
    if (command == COMMAND_OnlineMode)
        return status().remainingOfflineQuestionTextKey();
    if (command == COMMAND_Tarnwick) {
        return training(SessionData::settings().studentGuidedStarted ||
                        SessionData::settings().studentBasicStarted ||
                        SessionData::settings().studentPraxisStarted);
    }
    if (command == COMMAND_BrindleCheck)
        return training(false);
    if (command == COMMAND_FurtherTraining)
        return training(SessionData::settings().studentFurtherTrainingStarted);
    if (command == COMMAND_ProfessionalDriverNews)
        return u"News.TileNewsText"_s;
    return command + u".Info2"_s;
}

QString TileBase::icon() const
{
    return Symbols::getTileIcon(command());
}

QString TileBase::tinyIcon() const
{
    return Symbols::getTinyTileIcon(command());
}

QString TileBase::productIcon() const
{
    return Symbols::getProductIcon(command());
}

void TileBase::refresh()
{
    readAnew();
    emit dataChanged();
}

void TileBase::onDataChange()
{
    ItemRenderer::onDataChange();
    readAnew();
}

void TileBase::readAnew()
{
    addPassedOverlay();
    updateDecoImage();
    updateAccessible();
}

void TileBase::addPassedOverlay()
{
    static const QStringList covered{COMMAND_GuidedTraining, COMMAND_TheoryTraining,
                                     COMMAND_PracticeByKnowledge, COMMAND_ExamSimulation};
    if (m_passedOverlay || !SessionData::settings().studentTheoreticalTestPassed() ||
        !covered.contains(command()))
        return;
    m_passedOverlay = new TilePassedOverlay;
    m_passedOverlay->setParent(this);
    m_passedOverlay->setSize(size());
    m_passedOverlay->setZ(99);
    m_passedOverlay->setParentItem(this);
    setEnabled(false);
}

bool TileBase::hasPicture() const
{
    return !decorationOf(command()).name.isEmpty();
}

void TileBase::updateDecoImage()
{
    // What was learned before the tile came is counted first: no light may show that is no longer true.
    FrameClock::instance().callLater(this, [this] { showDecoImage(); });
}

void TileBase::showDecoImage()
{
    if (!decoImage || !window())
        return;
    const Decoration decoration = decorationOf(command());
    if (decoration.name.isEmpty() || decoration.name == m_decoImageName)
        return;
    m_decoImageName = decoration.name;
    updateAccessible();
    ImageCacheManager::instance().setImageByName(decoration.type, decoration.name, decoImage);
}

void TileBase::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == decoImage) {
        m_decoImageName.clear();
        updateDecoImage();
    } else if (part == infoButton) {
        connect(infoButton, &PushButton::hoveredChanged, this, &TileBase::invalidateSkinState);
        connect(infoButton, &PushButton::clicked, this, &TileBase::showInfo);
    } else if (part == statisticButton) {
        connect(statisticButton, &PushButton::hoveredChanged, this, &TileBase::invalidateSkinState);
        connect(statisticButton, &PushButton::clicked, this, &TileBase::showStatistic);
    }
}

QString TileBase::currentSkinState() const
{
    const bool isButtonHovered =
        (infoButton && infoButton->isHovered()) || (statisticButton && statisticButton->isHovered());
    // What the pointer is over is the button, not the tile. A tile that is done with keeps its look.
    if (!isButtonHovered && isEnabled())
        return ItemRenderer::currentSkinState();
    return selected() && skin() && skin()->hasState(u"selected"_s) ? u"selected"_s : u"normal"_s;
}

QString TileBase::accessibleText() const
{
    return getText(titleKey());
}

QString TileBase::accessibleRemark() const
{
    return showsTrafficLight(command()) ? getText(u"Access.Light."_s + trafficLight()) : QString();
}

void TileBase::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &TileBase::updateAccessible);
    // The answers of the last practice or exam may be counted only now.
    const std::initializer_list<const DelayedActionCollector *> learningState{
        &m_flashCard, &SessionData::examSimulationStatistic()};
    for (const DelayedActionCollector *source : learningState)
        subscribe(source, &DelayedActionCollector::change, this, &TileBase::refresh);
    updateDecoImage();
}

void TileBase::leaveScreen()
{
    ItemRenderer::leaveScreen();
    ImageCacheManager::instance().clearImage(decoImage);
    m_decoImageName.clear();
}

void TileBase::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    ItemRenderer::geometryChange(newGeometry, oldGeometry);
    if (m_passedOverlay)
        m_passedOverlay->setSize(size());
}

// What a tap does

void TileBase::mousePressEvent(QMouseEvent *event)
{
    m_pressPosition = event->position();
    ItemRenderer::mousePressEvent(event);
}

void TileBase::mouseReleaseEvent(QMouseEvent *event)
{
    const QPointF way = event->position() - m_pressPosition;
    if (qAbs(way.x()) < TapRange && qAbs(way.y()) < TapRange)
        ItemRenderer::mouseReleaseEvent(event);
    else
        mouseUngrabEvent();
}

void TileBase::handleClick()
{
    const QString command = this->command();
    const bool isExamEnforced = status().currentProductId() == PRODUCT_TARNWICK &&
                                command != COMMAND_DrivingSchoolLogo &&
                                SessionData::settings().studentEnforceForcedExam;
    if (isExamEnforced && StartScreenView::startForcedExam())
        return;

    if (status().offlineMode()) {
        const auto retry = [tile = QPointer(this)] {
            if (tile)
                tile->handleClick();
        };
        static const QStringList onlineOnly{COMMAND_PraxisTraining, COMMAND_FurtherTraining,
                                            COMMAND_ProfessionalDriverNews, COMMAND_Roadlens,
                                            COMMAND_DrivingSchoolLogo};
        const bool isRefused = onlineOnly.contains(command);
        const bool isUsedUp = !status().isIn({STATE_ProductSelection}) && command != COMMAND_OnlineMode &&
                              status().remainingOfflineQuestionCount() == 0;
        if (isRefused || isUsedUp)
            return status().handleNoOfflineQuestions(retry, false, isRefused);
    }

    static const QStringList difficultQuestions{
        COMMAND_DifficultQuestions,       COMMAND_NoDifficultQuestions,   COMMAND_bGQ_DifficultQuestions,
        COMMAND_bGQ_NoDifficultQuestions, COMMAND_BKF_DifficultQuestions, COMMAND_BKF_NoDifficultQuestions};

    if (ways().contains(command)) {
        openScreen();
    } else if (command == COMMAND_GuidedTraining) {
        if (isScreenBuilt(STATE_Question)) {
            GuidedLearnPath::afterRequests(this, [screen = status().currentState()] {
                if (status().currentState() == screen)
                    SessionData::guidedLearnPath().start();
            });
        }
    } else if (command == COMMAND_PraxisTraining) {
        startPraxisTraining(false);
    } else if (command == COMMAND_Roadlens) {
        startRoadlens();
    } else if (command == COMMAND_Hopscot) {
        HopscotUtil::startHopscot();
    } else if (command == COMMAND_SweepStake) {
        if (SessionData::student().hasSweepStake())
            IScreenServices::instance().openAddress(QUrl(SessionData::student().sweepStake().sweepStakeUrl));
    } else if (command == COMMAND_ExamSimulation) {
        startExamSimulation(false);
    } else if (command == COMMAND_MockExam) {
        startMockExam();
    } else if (difficultQuestions.contains(command)) {
        startDifficultQuestion();
    } else if (command == COMMAND_BrindleCheck) {
        if (isScreenBuilt(STATE_bGQ_StartScreen))
            status().returnToBrindleCheckStartScreen();
    } else if (command == COMMAND_OfflineMode) {
        status().setOfflineMode(true);
    } else if (command == COMMAND_OnlineMode) {
        status().setOfflineMode(false);
        SessionData::practiceData().submit({}, true, true);
    } else if (command == COMMAND_DrivingSchoolLogo) {
        openDrivingSchoolPage();
    } else if (command == COMMAND_Calendar) {
        if (IDrivingSchool::instance().hasCalendar())
            IDrivingSchool::instance().showCalendarViewOrChangeExamDate();
    } else if (command == COMMAND_TheoryLesson) {
        setSelected(!selected());
    } else if (command == COMMAND_bGQ_ExamSimulation) {
        startBGQExamSimulation(SessionData::bGQ_ExamSimulationStatistic().countExam() == 0, true);
    } else if (command == COMMAND_BKF_ExamSimulation) {
        // The further training has no exams yet.
        showMessage(getText(u"NV_BKF_MainMenu.ExamSimulation.Info"_s));
    } else {
        throw std::logic_error(
            u"TileBase::handleClick: command '%1' not implemented!"_s.arg(command).toStdString());
    }
}

void TileBase::openScreen()
{
    const QString command = this->command();
    const Way way = ways().value(command);
    if (!isScreenBuilt(way.state))
        return;
    if (command == COMMAND_TheoryTraining)
        SessionData::settings().setStudentBasicStarted(true);
    else if (command == COMMAND_MediaCache)
        status().setShowMediaCacheViewWithoutHint(false);
    (status().*way.enter)(way.state, {});
}

void TileBase::startRoadlens()
{
    const ConfigContainer &config = SessionData::config();
    if (hasUsedRoadlens())
        RoadlensUtil::startRoadlens();
    else
        RoadlensUtil::offerRoadlens(config.mobile && !config.desktop ? u"Info.Roadlens.StartApp"_s
                                                                     : u"Info.Roadlens.StartWeb"_s);
}

void TileBase::startExamSimulation(bool isPasswordAccepted)
{
    if (!isScreenBuilt(STATE_ExamSimulation))
        return;
    // Without a threshold it is not a number.
    const double threshold = SessionData::settings().studentExamSimulationThreshold;
    if (m_flashCard.status() < threshold) {
        return showMessage(getText(u"BasicMenu.ExamSimulationThresholdNotReached"_s, threshold,
                                   std::floor(m_flashCard.status())));
    }
    if (!isPasswordAccepted && !SessionData::settings().generalExamSimulationPassword().isEmpty()) {
        auto *prompt = new PasswordPopUpElement;
        connect(prompt, &PasswordPopUpElement::okClick, this, [this] { startExamSimulation(true); });
        return PopUpStack::instance().showPopUp(prompt);
    }
    if (SessionData::examSimulationStatistic().countRemainingExam() <= 0)
        return showMessage(
            getText(u"Error.NoMoreExamSimulation"_s, SessionData::settings().generalExamSimulationCount));
    SessionData::examSimulation().initialize(PRACTICE_ExamSimulation);
    SessionData::examSimulationCache().startExamSimulation(false);
}

void TileBase::startMockExam()
{
    if (!isScreenBuilt(STATE_ExamSimulation))
        return;
    if (SessionData::examSimulationStatistic().countRemainingMockExam() <= 0)
        return showMessage(
            getText(u"Error.NoMoreMockExamSimulation"_s, SessionData::settings().generalMockExamCount));
    SessionData::examSimulation().initialize(PRACTICE_MockExam);
    SessionData::examSimulationCache().startExamSimulation(false);
}

void TileBase::startBGQExamSimulation(bool isFirst, bool isToBeConfirmed)
{
    if (!isScreenBuilt(STATE_bGQ_ExamSimulation))
        return;
    const BGQExamSimulationStatistic &exams = SessionData::bGQ_ExamSimulationStatistic();
    const double allowed = SessionData::settings().bGQ_ExamSimulationCount;
    if (exams.countRemainingExam() <= 0)
        return showMessage(getText(u"Error.NoMoreExamSimulation"_s, allowed));
    const auto rules = SessionData::bGQ_ExamSimulation().getValidExamCreationConstraints();
    // Nobody needs to confirm an exam that does not come.
    if (rules.isEmpty())
        return showMessage(getText(u"Error.NoExamForLicenseClass"_s));
    if (!isFirst && !isToBeConfirmed)
        return rules.size() == 1 ? performBGQExamSimulationStart(rules.first().licenseClassId)
                                 : showbGQExamChoices(rules);

    MessageRequest question;
    question.subject = this;
    question.yesLabel = getText(u"Command.StartExamSimulation"_s);
    question.noLabel = getText(u"MessageBox.Cancel"_s);
    question.yes = [this] { startBGQExamSimulation(false, false); };
    if (isFirst) {
        question.message = getText(u"BGQExam.info"_s);
    } else {
        const bool isLimited = std::isfinite(exams.countRemainingExam());
        question.message = getText(isLimited ? u"Command.StartExamSimulation.Popup"_s
                                             : u"Command.StartExamSimulation.PopupUnlimited"_s,
                                   QString::number(exams.countExam()), StringUtil::fromNumber(allowed));
        question.icon = MessageRequest::Icon::Question;
        question.closesOnOutsideClick = true;
        question.autoSizeButtons = true;
    }
    IScreenServices::instance().showMessage(question);
}

/// Offers the first exam beside the second, or beside all others, which are offered next.
void TileBase::showbGQExamChoices(const QList<ExamCreationConstraint> &rules)
{
    const auto others = rules.sliced(1);
    QStringList names;
    for (const ExamCreationConstraint &rule : others)
        names.append(rule.description);
    MessageRequest choice;
    choice.subject = this;
    choice.icon = MessageRequest::Icon::Question;
    choice.message = getText(u"BGQExamSelection.Title"_s);
    choice.title = getText(u"ProductSelection.BGQ"_s);
    choice.yesLabel = rules.first().description;
    choice.noLabel = names.join(u", "_s);
    choice.autoSizeButtons = true;
    choice.yes = [this, id = rules.first().licenseClassId] { performBGQExamSimulationStart(id); };
    choice.no = [this, others] {
        others.size() == 1 ? performBGQExamSimulationStart(others.first().licenseClassId)
                           : showbGQExamChoices(others);
    };
    IScreenServices::instance().showMessage(choice);
}

void TileBase::performBGQExamSimulationStart(int licenseClassId)
{
    constexpr int MaxTries = 5;
    std::shared_ptr<ExamSimulationCompilation> exam;
    for (int tries = 1; !exam && tries <= MaxTries; ++tries) {
        try {
            exam = SessionData::bGQ_ExamSimulation().createExam(licenseClassId);
        } catch (const std::runtime_error &error) {
            Log4Flex::debug(u"Exam not created, attempt %1 of %2: %3"_s.arg(tries).arg(MaxTries).arg(
                QString::fromUtf8(error.what())));
        }
    }
    if (!exam) {
        return showError(getText(u"Error.CouldNotCreateExamSimulation"_s));
    }
    if (status().offlineMode() && !status().isIn({STATE_ProductSelection}) &&
        status().remainingOfflineQuestionCount() < exam->questionCount()) {
        const auto retry = [tile = QPointer(this)] {
            if (tile)
                tile->handleClick();
        };
        return status().handleNoOfflineQuestions(retry, false, false);
    }
    ExamSimulationContainer &run = SessionData::examSimulation();
    run.initialize(PRACTICE_ExamSimulation);
    run.startbGQExam(SessionData::practiceData().startExamData(PRACTICE_ExamSimulation, exam), false);
}

void TileBase::startDifficultQuestion() const
{
    const int product = status().currentProductId();
    if (m_flashCard.difficultCount() == 0) {
        return showMessage(getText(product == PRODUCT_BGQ || product == PRODUCT_BKF
                                       ? u"Info.BasicMenu.BKF_DifficultQuestion"_s
                                       : u"Info.BasicMenu.DifficultQuestion"_s));
    }
    if (!isScreenBuilt(STATE_Question))
        return;
    SessionData::practiceQuestions().initialize(product == PRODUCT_BKF ? PRACTICE_BKF_DifficultQuestions
                                                                       : PRACTICE_DifficultQuestions);
    SessionData::practiceQuestions().startPractice(m_flashCard.getDifficultQuestionList(), false);
}

void TileBase::openDrivingSchoolPage() const
{
    if (VarnApplication::isIOS())
        return;
    QString address = SessionData::student().drivingSchoolUrl();
    if (address.isEmpty()) {
        const ConfigContainer &config = SessionData::config();
        address = status().isBrindleCheckActive() ? config.linkBrindleCheck : config.linkTarnwick;
    }
    // Schools write theirs down without the scheme, too.
    IScreenServices::instance().openAddress(QUrl::fromUserInput(address));
}

bool TileBase::isScreenBuilt(const QString &state)
{
    const IViewer *viewer = IViewer::instance();
    if (!viewer || viewer->hasScreen(state))
        return true;
    showMessage(getText(u"NV_BKF_MainMenu.ExamSimulation.Info"_s));
    return false;
}

bool TileBase::isAnyPraxisTrainingAvailable()
{
    return !primaryPraxisTrainingState().isNull();
}

void TileBase::startPraxisTraining(bool switchTo)
{
    const QString state = primaryPraxisTrainingState();
    if (state.isNull() || !isScreenBuilt(state))
        return;
    SessionData::settings().setStudentPraxisStarted(true);
    if (switchTo)
        status().switchToState(state);
    else
        status().goToState(state);
}

void TileBase::showInfo() const
{
    const QString command = this->command();
    const QString type = SessionData::applicationFeatures().applicationType;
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
    // Only the text on the offline questions has a place for their number.
    const QString text = getText(key);
    showMessage(
        StringUtil::fill(text, StringUtil::fromNumber(SessionData::settings().generalOfflineQuestionCount)));
}

void TileBase::showStatistic() const
{
    status().setShowDashboardExamMenuFirst(statisticButton->property("showExamMenuFirst").toBool());
    status().setShowDashboard(true);
}

#include "moc_TileBase.cpp"
