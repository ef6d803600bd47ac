#pragma once

#include "DataGroup.h"
#include "ExerciseMenu.h"
#include "PracticalPackagesNotificationBar.h"

/// The practical packages that the student may open.
class PracticalPackageMenu : public ExerciseMenu
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ExerciseMenu::ExerciseMenu;

    /// The next menu begins at its top.
    static void resetScrollPosition();

protected:
    void enterScreen() override;
    void partAdded(const SkinPartBase &part) override;

    Request *load() const override;
    QList<std::shared_ptr<ExerciseGroup>> groups() const override;
    DataGroup *list() const override { return dgPracticalPackageGroups; }
    void updateDisplay() override;
    Request *loadExercise(const QString &key) const override;
    QString exerciseState() const override;

    static constexpr auto Required = SkinPartBase::Required;
    /// It keeps the student's place under the name "PracticalPackageMenu".
    SkinPart<QQuickItem> scroller{this, "scroller", Required};
    SkinPart<PracticalPackagesNotificationBar> nbInfo{this, "nbInfo", Required};
    /// The school has not opened any group.
    SkinPart<PracticalPackagesNotificationBar> nbRestrictInfo{this, "nbRestrictInfo", Required};
    SkinPart<DataGroup> dgPracticalPackageGroups{this, "dgPracticalPackageGroups", Required};

private:
    Q_SLOT void updateNotices();
};
