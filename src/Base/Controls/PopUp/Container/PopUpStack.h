#pragma once

#include <QList>
#include <QPointer>
#include <QQuickItem>

#include "FocusKeeper.h"

class DynamicTitleWindow;
class FailsafeSkinnablePopUpContainer;
class ILayout;
class SkinnablePopUpElement;
struct MessageRequest;

/// The pop-ups over the screen, each above the one before. Only the topmost can be used.
class PopUpStack : public QQuickItem
{
    Q_OBJECT

public:
    /// The stage holds the screens; the pop-ups stand above them.
    explicit PopUpStack(QQuickItem *stage);
    ~PopUpStack() override;

    /// The one that there is; throws std::logic_error while there is none.
    static PopUpStack &instance();

    /// What is out of reach below a pop-up.
    void setScreen(QQuickItem *screen);
    /// Nothing but the cover, which has just opened over all that there is, can be used until it has closed.
    /// Only a message opens above it.
    void setCover(FailsafeSkinnablePopUpContainer *cover);
    /// Shows open pop-ups again in the windows of the new layout.
    void setCurrentLayout(const ILayout *layout);
    /// Follows the stage and its scale.
    void resizeToStage();

    /// Shows the element and owns it from now on: it is deleted once it has closed. Waits while there is no
    /// layout.
    void showPopUp(SkinnablePopUpElement *element);
    void showMessage(const MessageRequest &request);
    void showErrorMessage(const QString &message);

    /// The back key: leaves the topmost pop-up the way its own button does, or a tap beside it. False when
    /// none is open.
    bool closeTopMostPopUp();
    /// Takes all away at once, whether they want to close or not. No message is answered.
    void closeAll();
    bool isPopUpVisible() const;

signals:
    /// The element is deleted soon after.
    void popUpClosed(SkinnablePopUpElement *element);

protected:
    void keyPressEvent(QKeyEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;

private:
    DynamicTitleWindow *createWindow(SkinnablePopUpElement *element) const;
    void onPopUpClose(DynamicTitleWindow *window);
    bool leaveTopMostPopUp();
    void resizeWindow(DynamicTitleWindow *window) const;
    /// Shows, hides and locks what lies below the topmost pop-up.
    void arrange();

    const ILayout *m_layout = nullptr;
    FocusKeeper m_focus;
    /// Of the newest pop-up, when it opened.
    int m_keyCount = 0;
    QPointer<QQuickItem> m_screen;
    QPointer<FailsafeSkinnablePopUpContainer> m_cover;
    QQuickItem *m_layer = nullptr;
    /// The topmost is the last.
    QList<DynamicTitleWindow *> m_popUps;
    /// Taps are not for what stood below it until it has faded out.
    const DynamicTitleWindow *m_lastClosed = nullptr;
    /// Closing for a change of layout.
    QList<DynamicTitleWindow *> m_reopening;
};
