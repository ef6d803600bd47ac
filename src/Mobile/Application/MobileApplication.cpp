#include "MobileApplication.h"

#include "Accessors.h"
#include "AirStringTableCache.h"
#include "Edition.h"
#include "Enum.h"
#include "GestureManager.h"
#include "Guide.h"
#include "ILayout.h"
#include "IViewer.h"
#include "IndexBar.h"
#include "Log4Flex.h"
#include "PopUpStack.h"
#include "QuestionIndexSmartphoneBar.h"
#include "ScreenServices.h"
#include "StatusManager.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QNetworkInformation>
#include <QQuickItem>

using namespace Qt::StringLiterals;

namespace {

/// Whether the item is in a row that scrolls to the sides. That hears of a quick finger only when it has
/// already gone far.
bool isOnRow(const QObject *pressed)
{
    constexpr int HorizontalFlick = 1; // as Flickable calls it
    const auto *item = qobject_cast<const QQuickItem *>(pressed);
    while (item && item->property("flickableDirection").toInt() != HorizontalFlick)
        item = item->parentItem();
    return item;
}

} // namespace

MobileApplication::MobileApplication(Form form) : m_form(form)
{
    // It takes a while and is needed with the first request.
    callInXFrames(2, this, [] {
        QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
    });
    // A device fills its screen instead.
    window().resize(form == Form::Phone ? QSize(960, 640) : QSize(1064, 600));
    // Smaller, nobody could read it.
    window().setMinimumSize(window().size() * (form == Form::Phone ? 0.5 : 0.75));
    window().installEventFilter(this);
    GestureManager::instance().start(this);
}

QString MobileApplication::clientType() const
{
    return u"Mobile;"_s + QSysInfo::prettyProductName();
}

QString MobileApplication::videoAssetType() const
{
    const QNetworkInformation *network = QNetworkInformation::instance();
    const bool isMobileActive =
        network && network->transportMedium() == QNetworkInformation::TransportMedium::Cellular;
    return isMobileActive ? u"Apple3G"_s : u"Apple"_s;
}

bool MobileApplication::isNetworkReachable() const
{
    const QNetworkInformation *network = QNetworkInformation::instance();
    return !network || network->reachability() != QNetworkInformation::Reachability::Disconnected;
}

void MobileApplication::nativeExit()
{
    if (!isIOS() && !isAndroid())
        QGuiApplication::quit();
}

bool MobileApplication::staysInLandscape() const
{
    return m_form == Form::Phone || ((isAndroid() || isIOS()) && !isDeviceSimulator());
}

// Texts and layout

std::unique_ptr<IStringTableCache> MobileApplication::defaultStringTableCache() const
{
    return std::make_unique<AirStringTableCache>(u"stringtables"_s, StringTableSymbols(), false);
}

std::unique_ptr<IStringTableCache> MobileApplication::overrideStringTableCache() const
{
    if (edition().textFolder.isNull())
        return nullptr;
    return std::make_unique<AirStringTableCache>(edition().textFolder, edition().shippedTexts(), true);
}

std::unique_ptr<ILayout> MobileApplication::createLayout()
{
    if (m_form == Form::Desktop)
        return createDesktopLayout();
    if (m_form != Form::Phone) {
        auto layout = createTabletLayout();
        if (m_form == Form::Tablet || layout->isPossible())
            return layout;
    }
    return createSmartphoneLayout();
}

// Keys and swipes

bool MobileApplication::eventFilter(QObject *watched, QEvent *event)
{
    if (event->type() == QEvent::KeyPress) {
        if (onKeyDown(*static_cast<QKeyEvent *>(event)))
            return true;
    } else if (event->isPointerEvent()) {
        followPointer(*static_cast<QPointerEvent *>(event));
    }
    return Application::eventFilter(watched, event);
}

/// True when nobody else may get the key.
bool MobileApplication::onKeyDown(const QKeyEvent &event)
{
    // What lies under the splash or the loading screen cannot be seen, so no key reaches it.
    const PopUpStack &popUps = PopUpStack::instance();
    if ((preloader() || ScreenServices::isLoadingShown()) && !(popUps.isPopUpVisible() && popUps.isEnabled()))
        return true;
    if (event.key() == Qt::Key_Back) {
        Log4Flex::debug("Keyboard: BACK");
        // A long press goes one step back, too.
        if (!event.isAutoRepeat() && !PopUpStack::instance().closeTopMostPopUp() && !status().back())
            QGuiApplication::quit();
        return true;
    }
    if (event.key() == Qt::Key_Menu) {
        Log4Flex::debug("Keyboard: MENU");
        if (!isCovered() && !status().showDashboard() && !status().isAt(Screen::Gate | Screen::Exam))
            status().setShowSidemenu(!status().showSidemenu());
    }
    return false;
}

void MobileApplication::followPointer(QPointerEvent &event)
{
    GestureManager &gestures = GestureManager::instance();
    const QEventPoint pointer = event.points().value(0);
    const QPointF position = window().contentItem()->mapFromScene(pointer.position());
    // A list that scrolls, a slider, an enlarged picture: what keeps the pointer has taken it for itself.
    const auto isTaken = [&] {
        const auto *item = qobject_cast<QQuickItem *>(event.exclusiveGrabber(pointer));
        return item && (item->keepMouseGrab() || item->keepTouchGrab());
    };
    switch (event.type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
        gestures.pointerPressed(position);
        break;
    case QEvent::MouseMove:
        // A mouse also moves while nothing is pressed.
        if (static_cast<QMouseEvent &>(event).buttons() == Qt::NoButton)
            break;
        [[fallthrough]];
    case QEvent::TouchUpdate:
        if (pointer.state() == QEventPoint::Released)
            break;
        if (isTaken())
            gestures.touchInteractionStarted();
        else
            gestures.pointerMoved(position, isOnRow(event.exclusiveGrabber(pointer)));
        break;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd:
        // What lies under the finger must not take the end of a swipe for a tap.
        if (gestures.clicked() && !isTaken())
            event.setExclusiveGrabber(pointer, nullptr);
        [[fallthrough]];
    case QEvent::TouchCancel:
        gestures.pointerReleased();
        break;
    default:
        break;
    }
}

bool MobileApplication::isCovered() const
{
    return !currentLayout() || preloader() || ScreenServices::isLoadingShown() ||
           PopUpStack::instance().isPopUpVisible();
}

bool MobileApplication::hasSidemenu() const
{
    return IViewer::instance() && IViewer::instance()->hasSidemenu();
}

std::optional<bool> MobileApplication::isIndexBarExpanded() const
{
    if (const IndexBar *bar = IndexBar::instance(); bar && Guide::instance().isPhone())
        return bar->expanded();
    const QuestionIndexSmartphoneBar *bar = QuestionIndexSmartphoneBar::instance();
    // In an exam, the drawer of a practice opens only with a tap.
    if (!bar || (status().isAt(Screen::Exam) && !bar->expanded()))
        return {};
    return bar->expanded();
}

void MobileApplication::setIndexBarExpanded(bool expanded)
{
    if (IndexBar *bar = IndexBar::instance())
        bar->setExpanded(expanded);
    else if (QuestionIndexSmartphoneBar *drawer = QuestionIndexSmartphoneBar::instance())
        drawer->setExpanded(expanded);
}

#include "moc_MobileApplication.cpp"
