#pragma once

#include "DataGroup.h"
#include "ExerciseMenu.h"
#include "PracticalModulesNotificationBar.h"

/// The practical modules: pictures with hazards to find.
class PracticalModuleMenu : public ExerciseMenu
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
    void onLoaded() override;
    QList<std::shared_ptr<ExerciseGroup>> groups() const override;
    DataGroup *list() const override { return dgPracticalModules; }
    Request *loadExercise(const QString &key) const override;
    QString exerciseState() const override;

    SkinPart<PracticalModulesNotificationBar> nbInfo{this, "nbInfo"};
    SkinPart<DataGroup> dgPracticalModules{this, "dgPracticalModules", SkinPartBase::Required};
    /// It keeps the student's place under the name "PracticalModuleMenu".
    SkinPart<QQuickItem> scroller{this, "scroller"};

private:
    void updateNotice();
};
