#pragma once

#include "FailsafeSkinnablePopUpContainer.h"
#include "IconButton.h"
#include "SkinnablePopUpElement.h"

/// The window around one pop-up element: title bar, close button and a scroller. It takes its place from the
/// element and asks it before it closes. The layout makes a new one for each showing.
class DynamicTitleWindow : public FailsafeSkinnablePopUpContainer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using FailsafeSkinnablePopUpContainer::FailsafeSkinnablePopUpContainer;
    ~DynamicTitleWindow() override;

    SkinnablePopUpElement *popUpElement() const { return m_popUpElement; }
    /// To be called before the window opens. The window owns its element.
    void setPopUpElement(SkinnablePopUpElement *element);
    /// Gives the element back, to be shown in another window.
    SkinnablePopUpElement *releasePopUpElement();

    bool close() override;
    /// A press on the screen around the window.
    void pressOutside();

    /// The element's title or title info has changed.
    void invalidateTitle();

    /// In the element: the close button is no beginning.
    QQuickItem *firstControl() const override;
    bool beginsWithTyping() const override;

    /// Places the window on a stage for a design of that size, all in design units.
    virtual void resize(const QSizeF &stage, const QSizeF &design);

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString accessibleText() const override;

    /// The part of the design's width that it may take when it is centred.
    virtual double maximumWidth() const { return m_popUpElement->maximumWidth(); }

    SkinPart<SWFSymbol> iconDisplay{this, "iconDisplay"};
    SkinPart<QQuickItem> titleDisplay{this, "titleDisplay"};
    SkinPart<QQuickItem> titleInfoDisplay{this, "titleInfoDisplay"};
    SkinPart<IconButton> closeButton{this, "closeButton"};
    SkinPart<QQuickItem> scroller{this, "scroller"};

private:
    void followElement();
    void fitElement();
    void sayNameAtTab();

    SkinnablePopUpElement *m_popUpElement = nullptr;
    /// Since it opened.
    bool m_isNamed = false;
};
