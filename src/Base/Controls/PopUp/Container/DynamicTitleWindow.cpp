#include "DynamicTitleWindow.h"

#include "Accessors.h"
#include "Edition.h"
#include "ScreenReader.h"
#include "TextControl.h"
#include "Texts.h"
#include "WriteLabel.h"

#include <QQuickWindow>

#include <cmath>

using namespace Qt::StringLiterals;

namespace {
/// How near a centred window may come to the edges of the stage.
constexpr double MINIMUM_MARGIN = 20;
} // namespace

DynamicTitleWindow::~DynamicTitleWindow()
{
    // Its size may still change while the skin around it goes.
    if (m_popUpElement)
        m_popUpElement->disconnect(this);
}

void DynamicTitleWindow::setPopUpElement(SkinnablePopUpElement *element)
{
    m_popUpElement = element;
    element->setParent(this);
    element->setPopUp(this);
    connect(element, &QQuickItem::implicitWidthChanged, this, &DynamicTitleWindow::followElement);
    connect(element, &QQuickItem::implicitHeightChanged, this, &DynamicTitleWindow::followElement);
    // The element may have gone to another window since.
    connect(&Texts::instance(), &Texts::changed, this, [this] {
        if (m_popUpElement)
            invalidateTitle();
    });
}

SkinnablePopUpElement *DynamicTitleWindow::releasePopUpElement()
{
    SkinnablePopUpElement *element = std::exchange(m_popUpElement, nullptr);
    element->disconnect(this);
    element->setPopUp(nullptr);
    element->setParentItem(nullptr);
    element->setParent(nullptr);
    return element;
}

bool DynamicTitleWindow::close()
{
    return (!m_popUpElement || m_popUpElement->close()) && FailsafeSkinnablePopUpContainer::close();
}

void DynamicTitleWindow::pressOutside()
{
    if (isOpen() && m_popUpElement->allowCloseOnOutsideClick())
        close();
}

void DynamicTitleWindow::partAdded(const SkinPartBase &part)
{
    FailsafeSkinnablePopUpContainer::partAdded(part);
    if (!m_popUpElement)
        return;
    onClick(part, closeButton, [this] {
        if (isOpen())
            close();
    });
    if (part == iconDisplay) {
        iconDisplay->setSource(m_popUpElement->icon());
        iconDisplay->setScale(m_popUpElement->iconScale());
    } else if (part == titleDisplay || part == titleInfoDisplay) {
        invalidateTitle();
    } else if (part == closeButton) {
        invalidateTitle();
        closeButton->setShown(m_popUpElement->showCloseButton());
        closeButton->setIconSource(m_popUpElement->closeButtonIcon());
        if (edition().ownLook)
            closeButton->setShowBackground(false);
    } else if (part == scroller) {
        scroller->setProperty("verticalScrollPolicy", m_popUpElement->verticalScrollPolicy());
    } else if (part == contentGroup) {
        m_popUpElement->setParentItem(contentGroup);
        connect(contentGroup, &QQuickItem::widthChanged, this, &DynamicTitleWindow::fitElement);
        connect(contentGroup, &QQuickItem::heightChanged, this, &DynamicTitleWindow::fitElement);
        followElement();
        fitElement();
    }
}

void DynamicTitleWindow::enterScreen()
{
    FailsafeSkinnablePopUpContainer::enterScreen();
    m_isNamed = !isKeyboardAtWork();
    subscribe(window(), &QQuickWindow::activeFocusItemChanged, this, &DynamicTitleWindow::sayNameAtTab);
}

/// Screen readers name the window with the first control in it. Some do not where that is a tab.
void DynamicTitleWindow::sayNameAtTab()
{
    QQuickItem *focused = window()->activeFocusItem();
    if (m_isNamed || focused == this || !isAncestorOf(focused))
        return;
    m_isNamed = true;
    const QAccessibleInterface *control = QAccessible::queryAccessibleInterface(focused);
    if (control && control->role() == QAccessible::PageTab)
        ScreenReader::say(this, spokenName());
}

void DynamicTitleWindow::invalidateTitle()
{
    writeLabel(titleDisplay, m_popUpElement->title());
    if (titleInfoDisplay) {
        writeLabel(titleInfoDisplay, m_popUpElement->titleInfo());
        titleInfoDisplay->setVisible(!m_popUpElement->titleInfo().isEmpty());
    }
    if (closeButton)
        closeButton->setAccessibleName(m_popUpElement->closeButtonLabel());
    updateAccessible();
}

QQuickItem *DynamicTitleWindow::firstControl() const
{
    return m_popUpElement ? m_popUpElement->firstControl() : nullptr;
}

bool DynamicTitleWindow::beginsWithTyping() const
{
    const Skin *content = m_popUpElement ? m_popUpElement->skin() : nullptr;
    return content && content->hasBeginning() && qobject_cast<TextControl *>(content->firstControl());
}

QString DynamicTitleWindow::accessibleText() const
{
    return m_popUpElement ? m_popUpElement->spokenTitle() : QString();
}

void DynamicTitleWindow::followElement()
{
    if (!contentGroup)
        return;
    contentGroup->setImplicitWidth(m_popUpElement->preferredWidth() * m_popUpElement->scale());
    contentGroup->setImplicitHeight(m_popUpElement->implicitHeight() * m_popUpElement->scale());
}

void DynamicTitleWindow::fitElement()
{
    if (m_popUpElement)
        m_popUpElement->setSize(contentGroup->size() / m_popUpElement->scale());
}

void DynamicTitleWindow::resize(const QSizeF &stage, const QSizeF &design)
{
    const SkinnablePopUpElement &element = *m_popUpElement;
    const double left = element.popUpLeft();
    const double right = element.popUpRight();
    const double top = element.popUpTop();
    const double bottom = element.popUpBottom();
    const bool centersWidth = qIsNaN(left) || qIsNaN(right);
    const bool centersHeight = qIsNaN(top) || qIsNaN(bottom);

    // The height of a text depends on its width.
    if (!centersWidth)
        setWidth(std::floor(design.width() - left - right));
    else
        setWidth(std::min(implicitWidth(), std::floor(design.width() * maximumWidth())));
    if (!centersHeight)
        setHeight(std::floor(stage.height() - top - bottom));
    else
        setHeight(std::min(implicitHeight(), std::floor(design.height() - 2 * MINIMUM_MARGIN)));
    if (element.isVideo())
        setWidth(std::floor(std::min(design.width(), element.height() * 4 / 3)));

    const auto center = [](double room, double size) {
        return std::floor(std::max(MINIMUM_MARGIN, (room - size) / 2));
    };
    if (element.isVideo())
        setX(std::floor(std::max(0.0, (stage.width() - width()) / 2)));
    else
        setX(centersWidth ? center(stage.width(), width())
                          : std::floor((stage.width() - design.width()) / 2 + left));
    setY(centersHeight ? center(stage.height(), height()) : std::floor(top));
}

#include "moc_DynamicTitleWindow.cpp"
