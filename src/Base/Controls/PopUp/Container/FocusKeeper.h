#pragma once

#include <QObject>
#include <QPointer>

class QQuickItem;
class QQuickWindow;

/// Keeps the keyboard at work: whenever nothing has the focus, it goes to what was used last in the screen or
/// pop-up on top, or to its first control. Fingers need no focus, so nothing shows one until a key is
/// pressed.
class FocusKeeper : public QObject
{
    Q_OBJECT

public:
    explicit FocusKeeper(QQuickWindow *window);

    /// What can be used now; null while nothing can.
    void setTop(QQuickItem *top);
    /// Tells whether something has happened since the last key, or in answer to it.
    int keyCount() const { return m_keyCount; }
    /// Looks for a lost focus now, and once more when lists have got their rows.
    void keep();

protected:
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    bool isLost() const;
    /// Lists have got their rows by then, as far as they have any.
    void restore(bool isFilled = false);
    void restoreIn(int frames);
    void restoreSoon();

    QQuickWindow *m_window;
    QPointer<QQuickItem> m_top;
    bool m_isWaiting = false;
    int m_keyCount = 0;
};
