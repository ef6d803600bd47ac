#pragma once

#include <QString>

class DynamicTitleWindow;

/// The policy of one form factor for the whole user interface. Lengths are in design units, in which every
/// skin is drawn.
class ILayout
{
public:
    virtual ~ILayout()
    {
        if (s_current == this)
            s_current = nullptr;
    }

    /// The one that the screens follow; null while there is none.
    static const ILayout *current() { return s_current; }

    /// Binds the skins and makes it the current layout; a second call does nothing.
    virtual void initialize() = 0;

    virtual double layoutWidth() const = 0;
    virtual double layoutHeight() const = 0;
    virtual double dividerLineWeight() const = 0;
    virtual double flashCardStatisticWidth() const = 0;
    /// Device pixels per design unit. It follows the size of the stage.
    virtual double scaleFactor() const = 0;
    /// Whether this device can show the design. Asked before initialize().
    virtual bool isPossible() const = 0;
    virtual bool isSmartphoneLayout() const = 0;

    // A new window for a pop-up of that kind; the last one has a title bar.
    virtual DynamicTitleWindow *createStandalonePopUp() const = 0;
    virtual DynamicTitleWindow *createAlert() const = 0;
    virtual DynamicTitleWindow *createStagePopUp() const = 0;
    virtual DynamicTitleWindow *createFullscreenPopUp() const = 0;
    virtual DynamicTitleWindow *createPopUp() const = 0;
    /// The class of the tile that the menu on the screen shows for the command. Throws std::logic_error for a
    /// command that has none there.
    virtual QString getTileRenderer(const QString &command) const = 0;

protected:
    static inline const ILayout *s_current = nullptr;
};
