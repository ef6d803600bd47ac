/*
 * Loads the image of a voting element into a full-screen pop-up, which closes when the back button
 * is clicked or the next element is received.
 */
#include "VotingImagePopUpElement.h"

#include "ClientVotingManager.h"
#include "ElementBase.h"
#include "GetText.h"

// Only the image name is kept from the element, so the pop-up does not need it later.
VotingImagePopUpElement::VotingImagePopUpElement(const ElementBase &element) : m_image(element.image())
{
    const ClientVotingManager &client = ClientVotingManager::instance();
    connect(&client, &ClientVotingManager::votingElementReceived, this, [this, &client] {
        // The signal can also come with no element; the picture then stays open.
        if (client.votingElement())
            closePopUp();
    });
}

QString VotingImagePopUpElement::spokenTitle() const
{
    return getText(QStringLiteral("Access.Picture"));
}

void VotingImagePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part == imgDisplay && !m_image.isEmpty())
        ClientVotingManager::instance().images().load(
            m_image, imgDisplay, [this](const QUrl &file) { imgDisplay->setSource(file); });
    onClick(part, btnBack, &SkinnablePopUpElement::closePopUp);
}

#include "moc_VotingImagePopUpElement.cpp"
