#include "Viewer.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "DeviceCustomization.h"
#include "Edition.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "Guide.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "RoadlensUtil.h"
#include "ScreenReader.h"
#include "ScreenTexts.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Student.h"
#include "StudentTime.h"
#include "ThemeManager.h"
#include "VarnApplication.h"

#include <QHash>
#include <QJSValue>
#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {

/// By then the picture of a new screen is there.
constexpr int FramesUntilShown = 3;

/// The factory of the state's view, which has the state's name unless it stands here; null without a state.
QString factoryOf(const QString &state)
{
    static const QHash<QString, QString> others = [] {
        const std::pair<QString, QStringList> statesByFactory[] = {
            {u"fctCalendarStartScreenView"_s, {Enum::STATE_CalendarStartScreen}},
            {u"fctQuestionView"_s, {Enum::STATE_QuestionView}},
            {u"fctExamSimulationViewRUZ"_s, {Enum::STATE_ExamSimulationRUZ}},
            {u"fctStatusView"_s,
             {Enum::STATE_GuidedStatus, Enum::STATE_PracticeByKnowledge, Enum::STATE_FlashCard,
              Enum::STATE_VariantTrainer, Enum::STATE_AnimationTrainer, Enum::STATE_RoadSignTrainer,
              Enum::STATE_PictureTrainer, Enum::STATE_NumericTrainer, Enum::STATE_ChangedQuestionTrainer,
              Enum::STATE_EvalStatus, Enum::STATE_bGQ_SingleChoiceTrainer,
              Enum::STATE_bGQ_OpenQuestionsTrainer, Enum::STATE_bGQ_ChangedQuestionsTrainer,
              Enum::STATE_BKF_SingleChoiceTrainer, Enum::STATE_BKF_OpenQuestionsTrainer}},
            {u"fctInteractiveMenuView"_s,
             {Enum::STATE_PracticalModules, Enum::STATE_PerceptionQuestions, Enum::STATE_BreakingDistance,
              Enum::STATE_RightOfWaySituation, Enum::STATE_PracticalPackages, Enum::STATE_360Videos,
              Enum::STATE_Roadlens}},
            {u"fctPracticeByTopicView"_s,
             {Enum::STATE_PracticeByTopics, Enum::STATE_bGQ_PracticeByTopics,
              Enum::STATE_BKF_PracticeByTopics}},
            {u"fctVotingView"_s, {Enum::STATE_VotingWithBlendedLearning}},
            {u"fctBlendedLearningView"_s, {Enum::STATE_FurtherTraining}},
            {u"fctEbookLearningView"_s, {Enum::STATE_EbookTraining}},
            {u"fctBGQ_StartScreenView"_s, {Enum::STATE_bGQ_StartScreen}},
            {u"fctBGQ_AdditionalTrainingView"_s, {Enum::STATE_bGQ_AdditionalTraining}},
            {u"fctBGQ_ExamSimulationView"_s, {Enum::STATE_bGQ_ExamSimulation}},
            {u"fctDocumentView"_s, {Enum::STATE_Documents}},
            {u"fctUploadDocumentView"_s, {Enum::STATE_UploadDocuments}},
            {u"fctNewsView"_s, {Enum::STATE_ProfessionalDriverNews}},
            // Lies over the others and is no state of its own.
            {u"fctDashboard"_s, {u"Dashboard"_s}},
        };
        QHash<QString, QString> result;
        for (const auto &[factory, states] : statesByFactory) {
            for (const QString &state : states)
                result.insert(state, factory);
        }
        return result;
    }();
    if (state == Enum::STATE_ExamSimulationResult && status().currentProductId() == Enum::PRODUCT_BGQ)
        return u"fctBGQ_ExamSimulationResultView"_s;
    return state.isNull() ? QString() : others.value(state, u"fct"_s + state + u"View"_s);
}

} // namespace

Viewer::Viewer(QQuickItem *parent) : SkinnedComponent(parent)
{
    // What has the focus on the screen gets it back when a pop-up closes.
    setFlag(ItemIsFocusScope);
    // It has the keyboard only until the first control takes over, or a pop-up that opens meanwhile.
    setFocusSkin(u"EmptyFocusSkin"_s);
}

double Viewer::viewerAreaLeft()
{
    return DeviceCustomization::viewerAreaLeft();
}

double Viewer::viewerAreaRight()
{
    return DeviceCustomization::viewerAreaRight();
}

double Viewer::viewerAreaBottom()
{
    return DeviceCustomization::viewerAreaBottom();
}

void Viewer::resize()
{
    if (!scaleArea)
        return;
    const double scale = VarnApplication::instance().scaleFactor();
    scaleArea->setScale(scale);
    scaleArea->setSize(size() / scale);
    emit resized();
}

bool Viewer::hasSidemenu() const
{
    return skin() && skin()->hasState(u"sidemenu"_s);
}

bool Viewer::isFullscreen() const
{
    return config().isPresentation() || status().isAt(Screen::Exam) ||
           (Guide::instance().isPhone() && status().isIn({Enum::STATE_PracticalModule}));
}

bool Viewer::hasScreen(const QString &state) const
{
    return Skins::hasItemClass(factoryEntry(factoryOf(state)).value(0).toString());
}

bool Viewer::hasDashboard() const
{
    return dashboardArea && hasScreen(u"Dashboard"_s);
}

double Viewer::contentAreaWidth() const
{
    return contentArea->width();
}

void Viewer::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == contentArea) {
        connect(contentArea, &QQuickItem::widthChanged, this, &Viewer::placeView);
        connect(contentArea, &QQuickItem::heightChanged, this, &Viewer::placeView);
    }
}

void Viewer::onOutsideSidemenuClick()
{
    status().setShowSidemenu(false);
}

QString Viewer::currentSkinState() const
{
    if (isFullscreen())
        return u"fullscreen"_s;
    if (status().isAt(Screen::Login) && skin()->hasState(u"login"_s))
        return u"login"_s;
    if (status().isAt(Screen::Gate | Screen::MediaGate) && skin()->hasState(u"agb"_s))
        return u"agb"_s;
    if (status().showDashboard())
        return u"dashboard"_s;
    if (status().showSidemenu() && hasSidemenu())
        return u"sidemenu"_s;
    return u"normal"_s;
}

void Viewer::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&status(), &StatusManager::dashboard, this, &Viewer::updateDashboard);
    // The next student finds nothing chosen or scrolled in it.
    subscribe(&StudentTime::instance(), &StudentTime::ended, this, &Viewer::removeDashboard);
    subscribe(&status(), &StatusManager::sidemenu, this, &Viewer::invalidateSkinState);
    subscribe(&ThemeManager::instance(), &ThemeManager::backgroundChanged, this, &Viewer::updateBackground);
    updateBackground();
    resize();
    updateState(status().currentState());
    subscribe(&status(), &StatusManager::stateChanged, this, &Viewer::updateState);
}

void Viewer::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    SkinnedComponent::geometryChange(newGeometry, oldGeometry);
    resize();
}

/// The learning progress has the most skins, and is one tap away from everywhere.
static void readSkinsAhead()
{
    Skins::readAhead({u"Dashboard"_s, u"QuestionState"_s, u"ExamState"_s, u"PracticeTimeState"_s,
                      u"FlashCardFilter"_s, u"RootNodeItemRenderer"_s, u"FlashCardNodeItemRenderer"_s,
                      edition().ownLook ? u"ExamStateItemRendererMR"_s : u"ExamStateItemRenderer"_s});
}

void Viewer::updateState(const QString &state)
{
    if (!contentArea)
        return;
    // What has just been loaded or answered is counted by then.
    FrameClock::instance().callLater(this, [this] { showStatusNotice(); });
    if (isFullscreen()) {
        // A message above them may have led here. Unseen, they would take the next step back and all swipes.
        status().setShowDashboard(false);
        status().setShowSidemenu(false);
    }
    removeView();
    releaseFocus();
    // At once, or the new screen stands between the bars of the old one for a moment and takes their taps.
    applySkinState();
    const int count = ++m_stateCount;
    const QString factory = factoryOf(state);
    if (factory.isNull())
        return;
    View view = makeView(factory);
    // A view may leave for another state while it is being made.
    if (count != m_stateCount) {
        delete view.item;
    } else if (view.item) {
        m_view = view;
        placeView();
        // Before what the view has to say.
        ScreenReader::say(this, ScreenTexts::currentStateName());
        m_view.item->setParent(this);
        m_view.item->setParentItem(contentArea);
    }
    // The first screen goes ahead.
    if (!m_readsAhead && student().isLoaded()) {
        m_readsAhead = true;
        FrameClock::instance().callInSeconds(1, this, readSkinsAhead);
    }
}

/// Empty when the skin has no such factory.
QVariantList Viewer::factoryEntry(const QString &factory) const
{
    return skin()->property("factories").value<QJSValue>().property(factory).toVariant().toList();
}

Viewer::View Viewer::makeView(const QString &factory) const
{
    const QVariantList entry = factoryEntry(factory);
    const QString name = entry.value(0).toString();
    if (!Skins::hasItemClass(name)) {
        Log4Flex::warn(entry.isEmpty() ? u"The skin has no "_s + factory : u"There is no screen "_s + name);
        // Without a way to log in the app would be of no use.
        const bool isOtherLogin = factory == "fctLoginMidwayView"_L1 || factory == "fctLoginDemoView"_L1;
        return isOtherLogin ? makeView(u"fctLoginView"_s) : View();
    }
    View view{Skins::createItem(name, entry.value(3).toMap()), entry[1].toDouble(), entry[2].toDouble()};
    if (view.item)
        view.item->setTransformOrigin(TopLeft);
    return view;
}

void Viewer::removeView()
{
    if (!m_view.item)
        return;
    // A button inside it may have asked for the next state and still be at work.
    m_view.item->setParentItem(nullptr);
    // To delete it takes as long as a fifth of the way to the next one, which comes first.
    FrameClock::instance().callInFrames(FramesUntilShown, m_view.item,
                                        [item = m_view.item] { item->deleteLater(); });
    m_view = {};
}

void Viewer::releaseFocus()
{
    if (QQuickItem *focused = scopedFocusItem())
        focused->setFocus(false);
    const QQuickItem *active = window() ? window()->activeFocusItem() : nullptr;
    if (QQuickItem::isEnabled() && (!active || active == window()->contentItem()))
        forceActiveFocus(Qt::OtherFocusReason);
}

QQuickItem *Viewer::firstControl() const
{
    const bool isMenuOpen = skin()->currentState() == "sidemenu"_L1;
    const QQuickItem *screen = status().showDashboard() ? m_dashboard.data() : m_view.item.data();
    if (isMenuOpen)
        return firstControlIn(skin(), contentArea);
    if (const auto *component = qobject_cast<const SkinnedComponent *>(screen))
        return component->firstControl();
    // The start screens have their tiles, and no skin.
    return screen ? firstControlIn(screen) : nullptr;
}

void Viewer::keyPressEvent(QKeyEvent *event)
{
    event->ignore();
    if (event->key() == Qt::Key_Escape && status().showDashboard()) {
        // The learning progress lies over the screen as a window does.
        status().setShowDashboard(false);
        event->accept();
    } else if (event->key() == Qt::Key_Escape && status().showSidemenu() && hasSidemenu()) {
        status().setShowSidemenu(false);
        event->accept();
    }
}

void Viewer::placeView()
{
    if (!m_view.item)
        return;
    const QSizeF room(contentArea->width() - 2 * m_view.sides, contentArea->height() - 2 * m_view.ends);
    m_view.item->setPosition({m_view.sides, m_view.ends});
    m_view.item->setSize(room / m_view.item->scale());
}

void Viewer::updateDashboard()
{
    if (status().showDashboard() && dashboardArea && !m_dashboard)
        makeDashboard();
    // The student waits for it.
    releaseFocus();
    applySkinState();
    ScreenReader::say(this, status().showDashboard() ? getText(u"Question.CurrentLearningState"_s)
                                                     : ScreenTexts::currentStateName());
}

void Viewer::makeDashboard()
{
    m_dashboard = makeView(u"fctDashboard"_s).item;
    if (!m_dashboard)
        return;
    const auto fill = [this] { m_dashboard->setSize(dashboardArea->size()); };
    connect(dashboardArea, &QQuickItem::widthChanged, m_dashboard, fill);
    connect(dashboardArea, &QQuickItem::heightChanged, m_dashboard, fill);
    fill();
    m_dashboard->setParent(dashboardArea);
    m_dashboard->setParentItem(dashboardArea);
}

void Viewer::removeDashboard()
{
    if (!m_dashboard)
        return;
    // Its own button may have led here.
    m_dashboard->setParentItem(nullptr);
    m_dashboard->deleteLater();
    m_dashboard = nullptr;
}

void Viewer::updateBackground()
{
    if (!backgroundImage)
        return;
    static const QHash<QString, QString> own{
        {ThemeManager::DEFAULT_BACKGROUND, u"defaultBackground"_s},
        {ThemeManager::DEFAULT_PROFESSIONAL_DRIVER_BACKGROUND, u"defaultProfessionalDriverBackground"_s}};
    const QString name = ThemeManager::instance().currentBackground();
    ImageCacheManager &images = ImageCacheManager::instance();
    if (!own.contains(name))
        return images.setImageByName(Enum::IMAGE_TYPE_Program, name + u".jpg"_s, backgroundImage);
    // One chosen before may still be on its way.
    images.clearImage(backgroundImage);
    backgroundImage->setSource(own[name]);
    backgroundImage->setVisible(true);
}

/// Who is ready for the theory exam may go on with the road, and is asked once.
static void offerDrivingVideos()
{
    if (!student().hasRoadlens() || settings().studentRoadlensStatusGreenOffered)
        return;
    RoadlensUtil::offerRoadlens(u"Roadlens.StatusGreenOffer"_s);
    settings().setStudentRoadlensStatusGreenOffered(true);
    requests().sendSettings();
}

/// Tells once that the student has become ready for the exam, or is so no longer.
void Viewer::showStatusNotice()
{
    if (edition().progressByForcedExam || status().isAt(Screen::AnyExam))
        return;
    if (student().statusGreen()) {
        if (!settings().studentStatusGreenPopUpShown &&
            screen().showPopUp(
                u"StatusGreenPopUpElement"_s,
                {{u"whenContinued"_s, QVariant::fromValue(std::function<void()>(offerDrivingVideos))}}))
            settings().setStudentStatusGreenPopUpShown(true);
        return;
    }
    QString key;
    if (student().isLearningStatusReset() && !settings().studentResetStatusGreenPopUpShown()) {
        settings().setStudentResetStatusGreenPopUpShown(true);
        key = u"Learning.Information.ResetLearningProgress"_s;
    } else if (settings().studentStatusGreenPopUpShown) {
        key = u"Information.StatusGreenLost"_s;
    }
    if (key.isNull())
        return;
    settings().setStudentStatusGreenPopUpShown(false);
    const QString text = getText(key);
    if (!text.isEmpty())
        showMessage(text);
}

#include "moc_Viewer.cpp"
