#pragma once

#include "DataGrid.h"
#include "IconButton.h"
#include "MessageContainer.h"
#include "SkinnablePopUpElement.h"

/// The messages between the student and the school, received and sent, and the one that is open.
class MailBox : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    QString title() const override;
    QString icon() const override { return QStringLiteral("iconMailbox"); }
    bool showCloseButton() const override { return !isFullscreen(); }
    bool isFullscreen() const override;
    bool close() override;

    void select(const std::shared_ptr<Message> &message);

    /// The student may write to the school now.
    static bool isWritable();
    PushButton *wayOut() const override { return btnBack; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString currentSkinState() const override;

    SkinPart<IconButton> btnInbox{this, "btnInbox", SkinPartBase::Required};
    SkinPart<IconButton> btnSent{this, "btnSent", SkinPartBase::Required};
    SkinPart<QQuickItem> commandGroup{this, "commandGroup", SkinPartBase::Required};
    SkinPart<IconButton> btnAnswer{this, "btnAnswer", SkinPartBase::Required};
    SkinPart<IconButton> btnDelete{this, "btnDelete", SkinPartBase::Required};
    SkinPart<IconButton> btnNew{this, "btnNew", SkinPartBase::Required};
    SkinPart<DataGrid> messageGrid{this, "messageGrid"};
    SkinPart<DataGroup> messageGroup{this, "messageGroup"};
    SkinPart<IconButton> btnBack{this, "btnBack"};
    SkinPart<QQuickItem> lblSubject{this, "lblSubject", SkinPartBase::Required};
    SkinPart<QQuickItem> lblPerson{this, "lblPerson", SkinPartBase::Required};
    SkinPart<QQuickItem> lblDate{this, "lblDate", SkinPartBase::Required};
    SkinPart<QQuickItem> txtBody{this, "txtBody", SkinPartBase::Required};

private:
    const MessageContainer::Messages &messages() const;
    void showFolder(bool isInbox);
    void updateMessages();
    void showMessage();
    void askToDelete();

    bool m_showInbox = true;
    /// Null while none is open.
    std::shared_ptr<Message> m_selectedMessage;
};
