#pragma once

#include <functional>

#include "VideoMenuElement.h"
#include "VideoPopUpElement.h"

/// A film that stops at its menus and goes on as the student chooses. Without menus it is a plain film.
class VideoMenuPopUpElement : public VideoPopUpElement
{
    Q_OBJECT
    Q_PROPERTY(std::shared_ptr<VideoMenuElement> videoMenu READ videoMenu WRITE setVideoMenu)
    /// Runs once, however the film closes.
    Q_PROPERTY(std::function<void()> closeHandler READ closeHandler WRITE setCloseHandler)
    QML_ELEMENT

public:
    explicit VideoMenuPopUpElement(QQuickItem *parent = nullptr);

    std::shared_ptr<VideoMenuElement> videoMenu() const { return m_videoMenu; }
    void setVideoMenu(const std::shared_ptr<VideoMenuElement> &element);
    std::function<void()> closeHandler() const { return m_closeHandler; }
    void setCloseHandler(const std::function<void()> &handler) { m_closeHandler = handler; }

    bool isFullscreen() const override { return true; }
    bool allowCloseOnOutsideClick() const override { return false; }

protected:
    void enterScreen() override;
    void setUpPlayer() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

    /// Has the size of the picture and lies over it.
    SkinPart<QQuickItem> menuContainer{this, "menuContainer", SkinPartBase::Required};

private:
    void onFrame();
    void sizeMenuLayer();
    void stopAtMenu();
    void showMenu(const VideoMenu &menu);
    void removeEntries();
    void choose(const VideoMenuEntry &entry);

    std::shared_ptr<VideoMenuElement> m_videoMenu;
    std::function<void()> m_closeHandler;
    /// The position at which something happens next, in seconds; NaN while nothing does.
    double m_targetTimestamp = qQNaN();
    /// The menu that shows there; null where the film closes.
    const VideoMenu *m_targetMenu = nullptr;
    /// Where the film stood before it was wound: the player may tell it for some frames more.
    double m_leftPosition = qQNaN();
};
