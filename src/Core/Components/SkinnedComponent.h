#pragma once

#include <QAccessible>
#include <QQuickItem>
#include <QVariant>

#include "Observable.h"
#include "Skin.h"
#include "SkinPart.h"

/// Something that happened to an item and that concerns whoever is around it, innermost first.
struct BubblingEvent
{
    QString type;
    QQuickItem *source;
    QVariant data;
    /// Set by the one who handled it; the event goes no further.
    bool consumed = false;
};

/// Tells the components around an item, innermost first, until one consumes the event. True when one did.
bool bubble(QQuickItem *source, const QString &type, const QVariant &data = {});

/// Base of every component: it keeps the data and the behaviour, and leaves its look to a skin.
class SkinnedComponent : public QQuickItem
{
    Q_OBJECT
    /// A skin for this one component in place of the one that its class wears.
    OBSERVABLE(QString, skinClass, SkinClass, {}, replaceSkin())
    Q_PROPERTY(Skin *skin READ skin NOTIFY skinChanged)
    /// Unlike Qt's own flag, a disabled component still swallows the presses meant for it.
    Q_PROPERTY(bool enabled READ isEnabled WRITE setEnabled NOTIFY enabledChanged)
    /// The component's own flag; `visible` also tells of the items around it.
    OBSERVABLE(bool, shown, Shown, true, setVisible(m_shown))
    /// What a screen reader calls the component. Give one to every control that shows no text.
    OBSERVABLE(QString, accessibleName, AccessibleName, {}, updateAccessible())
    /// False for the keys of an on-screen keyboard, which must leave the focus to the text field.
    OBSERVABLE(bool, focusOnPress, FocusOnPress, true)
    /// What stands around the component while the keyboard works on it.
    OBSERVABLE(QString, focusSkin, FocusSkin, QStringLiteral("FocusRing"))
    /// The component has the focus and got it from the keyboard.
    Q_PROPERTY(bool keyboardFocus READ hasKeyboardFocus NOTIFY keyboardFocusChanged)
    QML_ELEMENT
    QML_UNCREATABLE("A component is a class of its own")

public:
    explicit SkinnedComponent(QQuickItem *parent = nullptr);
    ~SkinnedComponent() override;

    Skin *skin() const { return m_skin; }

    bool isEnabled() const { return m_enabled; }
    void setEnabled(bool enabled);

    bool hasKeyboardFocus() const { return m_keyboardFocus; }

    /// The component in the window that has the keyboard focus, itself or by its text; null without one.
    static SkinnedComponent *keyboardFocus(const QQuickWindow *window);

    /// The student works with keys at the moment, and sees where they act.
    static bool isKeyboardAtWork() { return s_isKeyboardAtWork; }
    static void setKeyboardAtWork(bool atWork) { s_isKeyboardAtWork = atWork; }

    /// Where the keyboard begins in this screen or window; null while there is nothing for it.
    virtual QQuickItem *firstControl() const;
    /// That is a text input, and the window is there for nothing else.
    virtual bool beginsWithTyping() const { return false; }
    /// The first control of the area where the keyboard can begin, from this one on.
    static QQuickItem *firstControlIn(const QQuickItem *area, QQuickItem *from = nullptr);

    /// What a screen reader calls the component; empty for one that it does not tell of.
    QString spokenName() const;
    /// Tells a screen reader, if there is one. Role, text or description have changed.
    void updateAccessible();

    /// Tells this component and then the ones around it, until one consumes the event. True when one did.
    Q_INVOKABLE bool bubble(const QString &type, const QVariant &data = {})
    {
        return ::bubble(this, type, data);
    }

signals:
    void skinChanged();
    void enabledChanged();
    void keyboardFocusChanged();
    /// An event of this component or of one inside it.
    void bubbling(BubblingEvent *event);

protected:
    /// An element of the skin has become a part, or ceases to be one. Call the base first; what the component
    /// connected to the part's signals ends by itself.
    virtual void partAdded(const SkinPartBase &part);
    virtual void partRemoved(const SkinPartBase &part);
    /// In partAdded(): whenever the button is clicked, the component reacts. Nothing happens for other parts.
    template <typename Button, typename Reaction>
    void onClick(const SkinPartBase &added, const SkinPart<Button> &button, Reaction reaction)
    {
        if (added == button)
            connect(button.operator->(), &Button::clicked, this, reaction);
    }
    template <typename Button, typename Component, typename Function>
    void onClick(const SkinPartBase &added, const SkinPart<Button> &button, Function Component::*reaction)
    {
        if (added == button)
            connect(button.operator->(), &Button::clicked, static_cast<Component *>(this), reaction);
    }

    /// The name of the skin state that the component is in; the skin must know it.
    virtual QString currentSkinState() const { return {}; }
    /// Asks for currentSkinState() anew at the next frame, however often it is called until then.
    void invalidateSkinState();
    /// Asks for it at once, when the component shows something else from now on.
    void applySkinState();

    /// The component has come on the screen, or leaves it. Connect to long-lived objects here, through
    /// subscribe(): these connections end when the component leaves.
    virtual void enterScreen() {}
    virtual void leaveScreen() {}
    template <typename Sender, typename Signal, typename Receiver, typename Slot>
    void subscribe(const Sender *sender, Signal signal, Receiver *receiver, Slot slot)
    {
        m_subscriptions += connect(sender, signal, receiver, slot, Qt::UniqueConnection);
    }

    /// What the component is for a screen reader. Every component that can be tapped has a role.
    virtual QAccessible::Role accessibleRole() const { return QAccessible::NoRole; }
    /// What it is called while it has no accessibleName.
    virtual QString accessibleText() const { return {}; }
    /// Nobody can use it now, or change what it shows. A screen reader says so.
    virtual bool isLocked() const { return !m_enabled; }
    /// What a screen reader says besides, behind the name: not every one has another place for it.
    virtual QString accessibleRemark() const { return {}; }
    /// Sets the properties that QML calls Accessible.pressed, Accessible.checked and so on.
    virtual void describe(QObject &accessible) const { Q_UNUSED(accessible) }
    /// A screen reader's press.
    Q_SLOT virtual void accessiblePress() {}

    /// To be called at each press on the component: commits what is being typed elsewhere and takes the
    /// focus.
    void takePress();
    /// For presses that do not reach the component itself.
    void setKeyboardFocus(bool keyboardFocus);

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    void mousePressEvent(QMouseEvent *event) override;
    /// The second of two quick presses has come as a press before; unless this is accepted too, its release
    /// never comes.
    void mouseDoubleClickEvent(QMouseEvent *event) override { event->accept(); }
    void focusInEvent(QFocusEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;

private:
    friend class SkinPartBase;

    void attachSkin();
    void replaceSkin();
    void detachSkin();
    /// False when the skin lacks a required part.
    bool attachParts();
    void setPart(SkinPartBase &part, QObject *object);
    Q_SLOT void updateParts();
    void updateOnScreen();

    QList<SkinPartBase *> m_parts;
    QList<QMetaObject::Connection> m_subscriptions;
    Skin *m_skin = nullptr;
    QQuickItem *m_focusRing = nullptr;
    QObject *m_accessible = nullptr;
    static inline bool s_isKeyboardAtWork = false;

    bool m_skinWanted = true;
    bool m_skinStateInvalid = false;
    bool m_enabled = true;
    bool m_keyboardFocus = false;
    bool m_onScreen = false;
};
