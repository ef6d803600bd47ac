/*
 * Makes the four tab buttons exclusive: a click selects one and clears the other three. Every
 * update chooses anew from the product and the skin state, so a tab picked by hand does not
 * survive it.
 */
#include "DashboardSmartphone.h"

#include "Accessors.h"
#include "Enum.h"
#include "StatusManager.h"

void DashboardSmartphone::partAdded(const SkinPartBase &part)
{
    Dashboard::partAdded(part);
    for (const auto *tab : {&btnGuided, &btnFlashcard, &btnExam, &btnPracticeTime}) {
        if (part == *tab)
            connect(*tab, &PushButton::clicked, this, [this, tab] { selectTab(*tab); });
    }
}

void DashboardSmartphone::update()
{
    Dashboard::update();
    selectTab(firstTab());
}

void DashboardSmartphone::selectTab(const TouchButton *tab)
{
    // Null matches no button, so all four are cleared.
    for (TouchButton *button : {&*btnGuided, &*btnFlashcard, &*btnExam, &*btnPracticeTime})
        button->setSelected(button == tab);
}

const TouchButton *DashboardSmartphone::firstTab() const
{
    // This product is settled before the skin state is looked at and gets one of two tabs, never
    // null.
    if (status().currentProductId() == Enum::PRODUCT_BGQ)
        return status().showDashboardExamMenuFirst() ? btnExam : btnFlashcard;
    const QString state = currentSkinState();
    if (state == Enum::APPLICATIONTYPE_Summit)
        return btnGuided;
    if (state == Enum::APPLICATIONTYPE_Ascent)
        return btnFlashcard;
    if (state == Enum::APPLICATIONTYPE_Swiftscan)
        return btnExam;
    return nullptr;
}

#include "moc_DashboardSmartphone.cpp"
