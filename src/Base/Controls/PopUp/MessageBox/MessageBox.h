#pragma once

#include "IScreenServices.h"
#include "SWFSymbol.h"
#include "SkinnablePopUpElement.h"
#include "TouchButton.h"

/// Tells the student something, or asks for a yes or no. It answers once, whatever is tapped.
class MessageBox : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MessageBox(const MessageRequest &request = {});

    QString title() const override;
    bool isAlert() const override { return true; }
    bool allowCloseOnOutsideClick() const override;
    double popUpLeft() const override { return qQNaN(); }
    double popUpRight() const override { return qQNaN(); }
    double popUpTop() const override { return qQNaN(); }
    double popUpBottom() const override { return qQNaN(); }
    /// Of a long message the text scrolls, and the buttons stay in reach.
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }
    bool close() override;

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;

    SkinPart<SWFSymbol> imgIcon{this, "imgIcon", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblMessage{this, "lblMessage", SkinPartBase::Required};
    SkinPart<TouchButton> btnOk{this, "btnOk", SkinPartBase::Required};
    SkinPart<TouchButton> btnYes{this, "btnYes", SkinPartBase::Required};
    SkinPart<TouchButton> btnNo{this, "btnNo", SkinPartBase::Required};

private:
    void setUpButton(TouchButton *button, const QString &label,
                     std::function<void()> MessageRequest::*answer);
    /// Calls it unless the box has answered before.
    void answer(std::function<void()> MessageRequest::*answer);

    MessageRequest m_request;
    bool m_isQuestion;
    bool m_answered = false;
};
