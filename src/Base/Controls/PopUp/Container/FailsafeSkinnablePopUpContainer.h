#pragma once

#include "SkinnedComponent.h"

/// Opens over the screen and closes again, as often as it is asked to. After each change it stays as it is
/// for ten frames, so that two quick taps never tear it down half built; what was asked for last holds then.
class FailsafeSkinnablePopUpContainer : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit FailsafeSkinnablePopUpContainer(QQuickItem *parent = nullptr);

    /// Shows it above everything else in the owner.
    void open(QQuickItem *owner);
    /// False when it stays open for good.
    virtual bool close();

    bool isOpen() const { return m_open; }
    /// It has been asked to close and does so in a moment.
    bool isClosing() const { return m_open && !m_requestedOpen; }

signals:
    void opened();
    /// It takes no more presses and fades out.
    void closed();
    /// It has faded out.
    void hidden();

protected:
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Dialog; }
    void mousePressEvent(QMouseEvent *event) override;

    SkinPart<QQuickItem> contentGroup{this, "contentGroup"};

private:
    void request(bool open);
    void change();
    void onFrame();

    QPointer<QQuickItem> m_owner;
    bool m_open = false;
    bool m_requestedOpen = false;
    int m_framesToNextChange = 0;
};
