#pragma once

#include "ItemRenderer.h"
#include "MessageContainer.h"

/// A message in a list; a tap opens it.
class MessageItemRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString person READ person NOTIFY dataChanged)
    Q_PROPERTY(QString date READ date NOTIFY dataChanged)
    Q_PROPERTY(bool isNew READ isNew NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    /// Who has written it, or to whom it went.
    virtual QString person() const { return {}; }
    QString date() const { return message() ? message()->date() : QString(); }
    virtual bool isNew() const { return false; }

protected:
    std::shared_ptr<Message> message() const { return data().value<std::shared_ptr<Message>>(); }
    void onDataChange() override;
    void onMouseClick() override;
    QString accessibleRemark() const override;
};

class InboxMessageItemRenderer : public MessageItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MessageItemRenderer::MessageItemRenderer;

    QString person() const override { return message() ? message()->sender() : QString(); }
    bool isNew() const override { return message() && !message()->isRead(); }
};

class SentMessageItemRenderer : public MessageItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MessageItemRenderer::MessageItemRenderer;

    QString person() const override { return message() ? message()->recipient() : QString(); }
};
