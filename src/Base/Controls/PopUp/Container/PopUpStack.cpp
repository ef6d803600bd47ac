#include "PopUpStack.h"

#include "Accessors.h"
#include "DynamicTitleWindow.h"
#include "FrameClock.h"
#include "ILayout.h"
#include "IScreenServices.h"
#include "MessageBox.h"
#include "Skins.h"
#include "StagePopUpContainer.h"

#include <QQuickWindow>

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {
PopUpStack *s_instance = nullptr;
}

PopUpStack::PopUpStack(QQuickItem *stage) : QQuickItem(stage), m_focus(stage->window())
{
    s_instance = this;
    setTransformOrigin(TopLeft);
    setZ(1);
    connect(stage, &QQuickItem::widthChanged, this, &PopUpStack::resizeToStage);
    connect(stage, &QQuickItem::heightChanged, this, &PopUpStack::resizeToStage);
}

PopUpStack::~PopUpStack()
{
    s_instance = nullptr;
}

PopUpStack &PopUpStack::instance()
{
    if (!s_instance)
        throw std::logic_error("There is no stage for pop-ups");
    return *s_instance;
}

void PopUpStack::setScreen(QQuickItem *screen)
{
    m_screen = screen;
    arrange();
}

void PopUpStack::setCover(FailsafeSkinnablePopUpContainer *cover)
{
    m_cover = cover;
    setEnabled(false);
    arrange();
    connect(cover, &FailsafeSkinnablePopUpContainer::closed, this, [this, cover] {
        // The next one may have opened meanwhile.
        if (m_cover != cover)
            return;
        m_cover = nullptr;
        setEnabled(true);
        arrange();
    });
}

void PopUpStack::setCurrentLayout(const ILayout *layout)
{
    if (m_layout == layout)
        return;
    m_layout = layout;
    resizeToStage();
    const auto popUps = m_popUps;
    for (DynamicTitleWindow *window : popUps) {
        if (window->isClosing())
            continue;
        m_reopening += window;
        if (!window->close())
            m_reopening.removeOne(window);
    }
}

void PopUpStack::showPopUp(SkinnablePopUpElement *element)
{
    screen().completePreloader();
    if (!m_layout) {
        element->setParent(this);
        FrameClock::instance().callLater(element, [this, element] { showPopUp(element); });
        return;
    }
    if (!m_layer) {
        m_layer = Skins::createItem(u"PopUpLayer"_s);
        m_layer->setParent(this);
        m_layer->setParentItem(this);
    }
    DynamicTitleWindow *window = createWindow(element);
    window->setParent(this);
    connect(window, &DynamicTitleWindow::closed, this, [this, window] { onPopUpClose(window); });
    const auto resize = [this, window] { resizeWindow(window); };
    connect(window, &QQuickItem::implicitWidthChanged, this, resize);
    connect(window, &QQuickItem::implicitHeightChanged, this, resize);
    window->open(m_layer);
    m_layer->setProperty("shields", false);
    resizeWindow(window);
    m_popUps += window;
    m_keyCount = m_focus.keyCount();
    arrange();
}

DynamicTitleWindow *PopUpStack::createWindow(SkinnablePopUpElement *element) const
{
    DynamicTitleWindow *window = element->isStandalone()     ? m_layout->createStandalonePopUp()
                                 : element->isAlert()        ? m_layout->createAlert()
                                 : element->isStageElement() ? m_layout->createStagePopUp()
                                 : element->isFullscreen()   ? m_layout->createFullscreenPopUp()
                                                             : m_layout->createPopUp();
    window->setPopUpElement(element);
    return window;
}

void PopUpStack::showMessage(const MessageRequest &request)
{
    // The student has to answer it even while the loading screen waits for something else.
    if (QQuickItem *top = parentItem()->childItems().last(); top != this)
        stackAfter(top);
    setEnabled(true);
    showPopUp(new MessageBox(request));
}

void PopUpStack::showErrorMessage(const QString &message)
{
    // Several requests may fail for one reason.
    const bool isOpen = std::ranges::any_of(std::as_const(m_popUps), [&](const DynamicTitleWindow *popUp) {
        const auto *box = qobject_cast<const MessageBox *>(popUp->popUpElement());
        return box && box->request().message == message && !box->isQuestion();
    });
    if (isOpen)
        return;
    showMessage({.message = message, .icon = MessageRequest::Icon::Error});
}

void PopUpStack::onPopUpClose(DynamicTitleWindow *window)
{
    if (window == m_popUps.last()) {
        m_lastClosed = window;
        m_layer->setProperty("shields", true);
    }
    m_popUps.removeOne(window);
    // Above the cover there are only messages.
    if (m_cover)
        setEnabled(!m_popUps.isEmpty() && qobject_cast<MessageBox *>(m_popUps.last()->popUpElement()));
    arrange();
    emit popUpClosed(window->popUpElement());
    if (m_reopening.removeOne(window)) {
        showPopUp(window->releasePopUpElement());
        window->deleteLater();
    } else {
        connect(window, &DynamicTitleWindow::hidden, window, [this, window] {
            if (m_lastClosed == window)
                m_layer->setProperty("shields", false);
            window->deleteLater();
        });
    }
}

bool PopUpStack::closeTopMostPopUp()
{
    if (m_popUps.isEmpty())
        return false;
    // A message stays until the student has read it.
    if (!leaveTopMostPopUp() && !qobject_cast<MessageBox *>(m_popUps.last()->popUpElement()))
        m_popUps.last()->pressOutside();
    return true;
}

/// False when it has no button for that.
bool PopUpStack::leaveTopMostPopUp()
{
    DynamicTitleWindow *top = m_popUps.last();
    PushButton *wayOut = top->popUpElement()->wayOut();
    if (top->popUpElement()->showCloseButton())
        top->close();
    else if (wayOut && wayOut->isVisible())
        wayOut->click();
    else
        return false;
    return true;
}

void PopUpStack::closeAll()
{
    const auto popUps = std::exchange(m_popUps, {});
    for (DynamicTitleWindow *window : popUps) {
        window->disconnect(this);
        window->setParentItem(nullptr);
        // One of its buttons may be at work.
        window->deleteLater();
    }
    arrange();
}

bool PopUpStack::isPopUpVisible() const
{
    // The topmost one is never hidden.
    return !m_popUps.isEmpty();
}

void PopUpStack::arrange()
{
    const auto isStage = [](const DynamicTitleWindow *window) {
        return qobject_cast<const StagePopUpContainer *>(window) != nullptr;
    };
    bool isTop = true;
    bool isHidden = false;
    for (auto popUp = m_popUps.crbegin(); popUp != m_popUps.crend(); ++popUp) {
        DynamicTitleWindow *window = *popUp;
        const bool staysAbove = isHidden && window->popUpElement()->staysAboveStageElement();
        window->setZ(staysAbove ? 1 : 0);
        window->setShown(!isHidden || staysAbove);
        window->QQuickItem::setEnabled(isTop || staysAbove);
        isTop = false;
        isHidden |= isStage(window);
    }
    if (m_screen) {
        m_screen->setVisible(!isHidden);
        m_screen->setEnabled(m_popUps.isEmpty() && !m_cover);
    }

    setAcceptedMouseButtons(m_popUps.isEmpty() ? Qt::NoButton : Qt::LeftButton);
    m_focus.setTop(m_popUps.isEmpty() ? m_screen.data() : m_popUps.last());
    if (!m_layer)
        return;
    // One veil for all: the screen stays as bright when another pop-up opens above the first.
    m_layer->setProperty("dims", !m_popUps.isEmpty() && !isStage(m_popUps.last()));
    if (!m_popUps.isEmpty())
        m_layer->property("veil").value<QQuickItem *>()->stackBefore(m_popUps.last());
}

void PopUpStack::resizeToStage()
{
    if (!m_layout)
        return;
    const double scale = m_layout->scaleFactor();
    setScale(scale);
    setSize(parentItem()->size() / scale);
    for (DynamicTitleWindow *window : std::as_const(m_popUps))
        resizeWindow(window);
}

void PopUpStack::resizeWindow(DynamicTitleWindow *window) const
{
    if (window->popUpElement())
        window->resize(size(), {m_layout->layoutWidth(), m_layout->layoutHeight()});
}

void PopUpStack::keyPressEvent(QKeyEvent *event)
{
    // What stands in the window gets the key first: an open list closes alone.
    const auto *message =
        m_popUps.isEmpty() ? nullptr : qobject_cast<MessageBox *>(m_popUps.last()->popUpElement());
    const bool isEnter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    // Enter says OK, also before the keyboard has gone to the button.
    event->setAccepted((event->key() == Qt::Key_Escape && !m_popUps.isEmpty()) ||
                       (isEnter && message && !message->isQuestion()));
    // The key that has opened it, in a field for one, does not close it again.
    if (!event->isAccepted() || event->isAutoRepeat() || m_keyCount == m_focus.keyCount())
        return;
    // A message has no close button. Only one that needs an answer stays.
    if (message && message->request().yes && !message->request().no)
        m_popUps.last()->close();
    else if (!leaveTopMostPopUp())
        m_popUps.last()->pressOutside();
}

void PopUpStack::mousePressEvent(QMouseEvent *event)
{
    // A double tap on a button must not close the message that its first tap has opened.
    if (PushButton::isLateTap(this, *event))
        return;
    PushButton::rememberTap(this, *event);
    m_popUps.last()->pressOutside();
}

#include "moc_PopUpStack.cpp"
