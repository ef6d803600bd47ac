#pragma once

#include "SkinnedComponent.h"

class DynamicTitleWindow;
class PushButton;

/// Base of all that is shown in a pop-up. `PopUpStack::showPopUp` shows it; the window around it learns here
/// what to write into its title bar, where to stand, and whether it may close now.
class SkinnablePopUpElement : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// The way out is none, as long as there may be another.
    QQuickItem *firstControl() const override;

    /// The window that shows the element; null until it is shown.
    DynamicTitleWindow *popUp() const { return m_popUp; }
    virtual void setPopUp(DynamicTitleWindow *popUp) { m_popUp = popUp; }
    /// Asks the window to close, where there is one.
    void closePopUp();

    // The title bar. Call popUp()->invalidateTitle() when its texts change.
    /// The name of a symbol.
    virtual QString icon() const { return {}; }
    virtual double iconScale() const { return 1; }
    virtual QString title() const { return {}; }
    virtual QString titleInfo() const { return {}; }
    /// What a screen reader calls the window.
    virtual QString spokenTitle() const { return title(); }

    virtual bool showCloseButton() const { return false; }
    /// The element's own button that leads back or away, and decides nothing. The back key does what this or
    /// the close button does.
    virtual PushButton *wayOut() const { return nullptr; }
    virtual QString closeButtonLabel() const;
    virtual QString closeButtonIcon() const;
    virtual bool allowCloseOnOutsideClick() const { return true; }

    // Where the window stands, in design units: left and right count from the edges of the design, top and
    // bottom from those of the stage. With a NaN the window takes the size of the element and is centred.
    virtual double popUpLeft() const { return 137; }
    virtual double popUpRight() const { return 137; }
    virtual double popUpTop() const { return 84; }
    virtual double popUpBottom() const { return 70; }
    /// The part of the design's width that a centred window may take.
    virtual double maximumWidth() const { return 0.6; }
    /// A video is as wide as its height asks for.
    virtual bool isVideo() const { return false; }

    /// How wide the element would like to be.
    virtual double preferredWidth() const { return implicitWidth(); }
    /// An element that is higher than its window scrolls there, unless this is off.
    virtual Qt::ScrollBarPolicy verticalScrollPolicy() const { return Qt::ScrollBarAsNeeded; }

    // The kind of window; the first that is true counts, none means the one with the title bar.
    virtual bool isStandalone() const { return false; }
    virtual bool isAlert() const { return false; }
    /// Hides the screen and the pop-ups below while it is open.
    virtual bool isStageElement() const { return false; }
    virtual bool isFullscreen() const { return false; }

    /// Goes on being shown, and can be used, above a stage element that opens later.
    virtual bool staysAboveStageElement() const { return false; }

    /// Asked before each closing; false keeps the pop-up open. It may be asked again while the window is
    /// closing.
    virtual bool close() { return true; }

private:
    DynamicTitleWindow *m_popUp = nullptr;
};
