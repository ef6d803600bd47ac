#pragma once

#include "AlertPopUpElement.h"
#include "SWFSymbol.h"
#include "TouchButton.h"

/// Offers to share a link with friends on the social network.
class ShareBox : public AlertPopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title MEMBER m_title)
    Q_PROPERTY(QString message MEMBER m_message)
    Q_PROPERTY(QString shareLink MEMBER m_shareLink)
    QML_ELEMENT

public:
    explicit ShareBox(const QString &title = {}, const QString &message = {}, const QString &shareLink = {});

    QString title() const override { return m_title; }
    PushButton *wayOut() const override { return btnCancel; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> imgIcon{this, "imgIcon", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblMessage{this, "lblMessage", SkinPartBase::Required};
    SkinPart<TouchButton> btnFacebookShare{this, "btnFacebookShare", SkinPartBase::Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel", SkinPartBase::Required};

private:
    void share();

    QString m_title;
    QString m_message;
    QString m_shareLink;
};
