#include "DiscardQuestion.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"

using namespace Qt::StringLiterals;

void askToDiscard(QObject *window, const std::function<void()> &discard)
{
    screen().showMessage({.message = getText(u"MessageBox.Discard.Question"_s),
                          .icon = MessageRequest::Icon::Question,
                          .yesLabel = getText(u"MessageBox.Discard"_s),
                          .noLabel = getText(u"MessageBox.Cancel"_s),
                          .closesOnOutsideClick = true,
                          .subject = window,
                          .yes = discard});
}
