#include "PasswordLostView.h"

#include "Accessors.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "RequestManager.h"
#include "StatusManager.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

void PasswordLostView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == msgError)
        msgError->setVisible(false);
    else if (part == txtUsername)
        connect(txtUsername, &TextField::enter, this, &PasswordLostView::send);
    onClick(part, registerNextBtn, &PasswordLostView::send);
    onClick(part, btnPasswordResetInfo, [] { showMessage(getText(u"Info.Login"_s)); });
}

bool PasswordLostView::validateEmail()
{
    static const QRegularExpression pattern(
        uR"(\A[a-z0-9_.-]+@[a-z0-9_][a-z0-9_.-]+\.[a-z0-9_.-]*[a-z]{2}\z)"_s,
        QRegularExpression::CaseInsensitiveOption);
    const bool isValid = pattern.match(txtUsername->text().trimmed()).hasMatch();
    setOnError(!isValid);
    return isValid;
}

void PasswordLostView::send()
{
    const bool isValid = validateEmail();
    msgError->setVisible(!isValid);
    txtUsername->setIsError(!isValid);
    if (!isValid)
        return;
    const Request *request = requests().sendPasswordReminderEmail(txtUsername->text().trimmed());
    connect(request, &Request::done, this, [] {
        status().goToState(Enum::STATE_Login);
        // The log-in screen comes first.
        FrameClock::instance().callLater(&status(),
                                         [] { showMessage(getText(u"Login.PasswordLostEmailSent"_s)); });
    });
}

#include "moc_PasswordLostView.cpp"
