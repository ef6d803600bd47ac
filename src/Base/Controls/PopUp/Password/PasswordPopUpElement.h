#pragma once

#include "AlertPopUpElement.h"
#include "TextField.h"
#include "TouchButton.h"

#include <functional>

/// Asks for the password that the driving school has set before exam simulations.
class PasswordPopUpElement : public AlertPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AlertPopUpElement::AlertPopUpElement;
    PushButton *wayOut() const override { return btnCancel; }

    /// Starts the exam once the password has been given: at once where the school has set none, and never
    /// when the context is gone.
    static void ask(const QObject *context, const std::function<void()> &startExam);

signals:
    /// The password is right. The pop-up closes next.
    void okClick();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQuickItem> lblPassword{this, "lblPassword", SkinPartBase::Required};
    SkinPart<TextField> txtPassword{this, "txtPassword", SkinPartBase::Required};
    SkinPart<TouchButton> btnOk{this, "btnOk", SkinPartBase::Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel", SkinPartBase::Required};

private:
    void check();
};
