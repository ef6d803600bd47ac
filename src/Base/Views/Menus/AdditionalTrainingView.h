#pragma once

#include "MenuBase.h"
#include "NotificationBar.h"

/// The menu of further ways to practise, above those of things to look up. A driving school may open it only
/// to students who are far enough.
class AdditionalTrainingView : public MenuBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MenuBase::MenuBase;

    /// The next menu opens at its top.
    static void resetScrollPosition() { s_scrollPosition = qQNaN(); }
    /// The account finds something here, be it only what it takes to be let in.
    static bool hasContent();

protected:
    void componentComplete() override;
    void enterScreen() override;
    void leaveScreen() override;

    void updateMenuList() override;
    QStringList buildMenuItemList() override;
    static QStringList buildSubMenuItemList();
    /// Scrolls to where the student left, as soon as the list is long enough.
    void retainScrollPosition(int attempt);

    SkinPart<NotificationBar> nbInfo{this, "nbInfo", SkinPartBase::Required};
    SkinPart<DataGroup> subMenuGroup{this, "subMenuGroup", SkinPartBase::Required};

private:
    /// The text that tells why the student may not practise here yet; null for who may.
    static QString requirement();
    static QStringList commandsOfType();
    static QStringList trainers();

    /// Where the student left the menu for one of its trainers.
    static inline double s_scrollPosition = qQNaN();
};
