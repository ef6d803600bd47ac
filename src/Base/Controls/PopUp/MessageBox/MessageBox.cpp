#include "MessageBox.h"

#include "Accessors.h"
#include "DynamicTitleWindow.h"
#include "Edition.h"
#include "GetText.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;
using Icon = MessageRequest::Icon;

static QString symbol(Icon icon)
{
    switch (icon) {
    case Icon::None:
        return {};
    case Icon::Information:
        return u"iconMessageboxInfo"_s;
    case Icon::Question:
        return u"iconMessageboxQuestion"_s;
    case Icon::Error:
        return u"iconMessageboxError"_s;
    case Icon::Attention:
        return u"iconMessageboxAttentionRORU"_s;
    case Icon::FuelGauge:
        return u"iconMessageboxFuelGauge"_s;
    case Icon::FuelGaugeReserve:
        return u"iconMessageboxFuelGaugeReserve"_s;
    case Icon::SadSmiley:
        return edition().clientBrand ? u"iconMessageboxSadSmileyRoadly"_s : u"iconMessageboxSadSmiley"_s;
    case Icon::Calendar:
        return u"iconMessageboxCalendar"_s;
    }
    Q_UNREACHABLE();
}

static void setDefault(QString &label, const QString &key)
{
    if (label.isEmpty())
        label = getText(key);
}

MessageBox::MessageBox(const MessageRequest &request)
    : m_request(request), m_isQuestion(request.yes || request.no)
{
    // A service may refuse something without saying why.
    if (request.icon == Icon::Error)
        setDefault(m_request.message, u"Error.InternalServer"_s);
    // This edition's messages have no pictures.
    if (edition().ownLook)
        m_request.icon = Icon::None;
    setDefault(m_request.yesLabel, m_isQuestion ? u"MessageBox.Yes"_s : u"MessageBox.Ok"_s);
    setDefault(m_request.noLabel, u"MessageBox.No"_s);
    if (request.subject)
        connect(request.subject, &QObject::destroyed, this, &MessageBox::closePopUp);
}

QString MessageBox::title() const
{
    return getText(m_request.icon == Icon::Error      ? u"MessageBox.Error"_s
                   : m_request.icon == Icon::Question ? u"MessageBox.Question"_s
                                                      : u"MessageBox.Information"_s);
}

bool MessageBox::allowCloseOnOutsideClick() const
{
    return !m_isQuestion || m_request.closesOnOutsideClick || m_request.hasCloseButton;
}

bool MessageBox::close()
{
    if (!m_isQuestion)
        answer(&MessageRequest::ok);
    return true;
}

void MessageBox::answer(std::function<void()> MessageRequest::*answer)
{
    if (std::exchange(m_answered, true) || !answer)
        return;
    if (const auto listener = m_request.*answer)
        listener();
}

QString MessageBox::currentSkinState() const
{
    return m_isQuestion ? u"yesNo"_s : u"ok"_s;
}

void MessageBox::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    if (part == imgIcon) {
        imgIcon->setSource(symbol(m_request.icon));
    } else if (part == lblTitle) {
        writeLabel(lblTitle, m_request.title);
        lblTitle->setVisible(!m_request.title.isNull());
    } else if (part == lblMessage) {
        writeLabel(lblMessage, QString(m_request.message).replace("\r\n"_L1, "\n"_L1));
    } else if (part == btnOk) {
        setUpButton(btnOk, m_request.yesLabel, &MessageRequest::ok);
    } else if (part == btnYes) {
        setUpButton(btnYes, m_request.yesLabel, &MessageRequest::yes);
        // Where No does nothing, Yes is what the student may regret.
        btnYes->setDestroys(!m_request.no);
    } else if (part == btnNo) {
        setUpButton(btnNo, m_request.noLabel, &MessageRequest::no);
    } else if (part == btnCancel) {
        btnCancel->setShown(m_isQuestion && !m_request.cancelLabel.isEmpty());
        setUpButton(btnCancel, m_request.cancelLabel, nullptr);
    } else if (part == txtInput) {
        txtInput->setShown(allowTextInput());
        txtInput->setPrompt(textInputPrompt());
        txtInput->setText(textInputText());
    }
}

void MessageBox::setPopUp(DynamicTitleWindow *popUp)
{
    AlertPopUpElement::setPopUp(popUp);
    if (popUp)
        connect(popUp, &DynamicTitleWindow::opened, this, &MessageBox::enterInput);
}

/// The student goes on where the given text ends.
void MessageBox::enterInput()
{
    if (!txtInput || !allowTextInput() || textInputText().isEmpty())
        return;
    txtInput->forceActiveFocus();
    txtInput->moveCaretToEnd();
}

void MessageBox::setUpButton(TouchButton *button, const QString &label,
                             std::function<void()> MessageRequest::*answer)
{
    button->setLabel(label);
    connect(button, &TouchButton::clicked, this, [this, answer] {
        // The listener may open the next pop-up, which then is the topmost.
        closePopUp();
        this->answer(answer);
    });
}

#include "moc_MessageBox.cpp"
