#include "ShareBox.h"

#include "Accessors.h"
#include "GetText.h"
#include "ISocialManager.h"
#include "StatusManager.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

ShareBox::ShareBox(const QString &title, const QString &message, const QString &shareLink)
    : m_title(title), m_message(message), m_shareLink(shareLink)
{
}

void ShareBox::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    onClick(part, btnFacebookShare, &ShareBox::share);
    onClick(part, btnCancel, &ShareBox::closePopUp);
    if (part == imgIcon) {
        imgIcon->setSource(u"iconMessageboxInfo"_s);
    } else if (part == lblTitle) {
        writeLabel(lblTitle, m_title);
        lblTitle->setVisible(!m_title.isNull());
    } else if (part == lblMessage) {
        writeLabel(lblMessage, m_message);
    } else if (part == btnFacebookShare) {
        btnFacebookShare->setLabel(getText(u"Command.ShareOnFacebook"_s));
        btnFacebookShare->setShown(status().social().isFacebookSupported());
    } else if (part == btnCancel) {
        btnCancel->setLabel(getText(u"MessageBox.Cancel"_s));
    }
}

void ShareBox::share()
{
    // A second tap on the closing box must not share it again.
    if (m_shareLink.isNull())
        return;
    closePopUp();
    status().social().showFacebookShareDialog(std::exchange(m_shareLink, {}));
}

#include "moc_ShareBox.cpp"
