#include "PasswordPopUpElement.h"

#include "IScreenServices.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

void PasswordPopUpElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    if (part == txtPassword)
        connect(txtPassword, &TextField::enter, this, &PasswordPopUpElement::check);
    else if (part == btnOk)
        connect(btnOk, &PushButton::clicked, this, &PasswordPopUpElement::check);
    else if (part == btnCancel)
        connect(btnCancel, &PushButton::clicked, this, &PasswordPopUpElement::closePopUp);
}

void PasswordPopUpElement::check()
{
    btnOk->forceActiveFocus();
    if (txtPassword->text() == SessionData::settings().generalExamSimulationPassword()) {
        emit okClick();
        closePopUp();
        return;
    }
    txtPassword->setText({});
    IScreenServices::instance().showMessage({.message = Texts::instance().lookUp(u"Error.InvalidPassword"_s),
                                             .icon = MessageRequest::Icon::Error});
}

#include "moc_PasswordPopUpElement.cpp"
