/*
 * Turns the commands that a derived menu lists into tiles, whose renderers the current layout
 * picks. The list is built on completion and again whenever the flash cards change while the menu
 * is on screen.
 */
#include "MenuBase.h"

#include "Accessors.h"
#include "Enum.h"
#include "FlashCard.h"
#include "ILayout.h"
#include "SessionData.h"
#include "StatusManager.h"

MenuBase::MenuBase(QQuickItem *parent) : MenuBase(status().currentProductId(), parent) {}

// The flash cards are bound here for the life of the menu, while difficultQuestionsCommand looks
// up the current product at each call.
MenuBase::MenuBase(int productId, QQuickItem *parent)
    : SkinnedComponent(parent), m_flashCard(SessionData::getFlashCardByProductId(productId))
{
}

void MenuBase::componentComplete()
{
    SkinnedComponent::componentComplete();
    updateMenuList();
}

void MenuBase::enterScreen()
{
    SkinnedComponent::enterScreen();
    // The answers of the practice that the student comes from may be counted only now.
    subscribe(&m_flashCard, &FlashCard::change, this, &MenuBase::updateMenuList);
}

void MenuBase::updateMenuList()
{
    // The part is optional: a skin without it gets no list, and buildMenuItemList is not called.
    if (menuGroup)
        showTiles(*menuGroup, buildMenuItemList());
}

void MenuBase::showTiles(DataGroup &group, const QStringList &commands)
{
    group.setIsMenu(true);
    group.setItemRendererFunction(
        [](const QVariant &command) { return ILayout::current()->getTileRenderer(command.toString()); });
    group.setDataProvider(QVariantList(commands.begin(), commands.end()));
}

QString MenuBase::difficultQuestionsCommand()
{
    const FlashCard &cards = SessionData::getFlashCardByProductId(status().currentProductId());
    return cards.difficultCount() > 0 ? Enum::COMMAND_DifficultQuestions : Enum::COMMAND_NoDifficultQuestions;
}

#include "moc_MenuBase.cpp"
