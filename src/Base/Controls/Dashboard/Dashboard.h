#pragma once

#include "DashboardBlock.h"
#include "FailsafeImage.h"
#include "IconButton.h"

/// The learning progress: a sheet over the current screen. It says who is learning, and shows the exams, the
/// state of the questions, the practice time and the learning path, as far as the account has them.
class Dashboard : public DashboardBlock
{
    Q_OBJECT
    Q_PROPERTY(QString logo READ logo NOTIFY updated)
    Q_PROPERTY(QStringList licenseClasses READ licenseClasses NOTIFY updated)
    QML_ELEMENT

public:
    explicit Dashboard(QQuickItem *parent = nullptr);

    /// The latest one; null before there is one.
    static Dashboard *instance();

    static QString logo();
    /// Those that are shown.
    static QStringList licenseClasses();

    /// Chooses anew what is shown.
    virtual void update();

signals:
    /// The product or the account may be another one.
    void updated();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;
    void refresh() override { update(); }

private:
    static constexpr auto Required = SkinPartBase::Required;

    void onOpen();
    void onDataChange();
    void updateText();
    void updateGuidedStatisticLight();

    SkinPart<PushButton> grpLogoClickArea{this, "grpLogoClickArea", Required};
    SkinPart<QQuickItem> lblApplication{this, "lblApplication", Required};
    SkinPart<QQuickItem> breadcrumb{this, "breadcrumb", Required};
    SkinPart<QQuickItem> lblTitle{this, "lblTitle", Required};
    SkinPart<IconButton> btnPrint{this, "btnPrint"};
    SkinPart<QQuickItem> classGroup{this, "classGroup"};
    SkinPart<QQuickItem> lblClass{this, "lblClass", Required};
    SkinPart<QQuickItem> lblStartOfTraining{this, "lblStartOfTraining", Required};
    SkinPart<QQuickItem> lblStartOfTrainingValue{this, "lblStartOfTrainingValue", Required};
    SkinPart<QQuickItem> cntDrivingSchool{this, "cntDrivingSchool", Required};
    SkinPart<QQuickItem> lblDrivingSchool{this, "lblDrivingSchool", Required};
    SkinPart<QQuickItem> lblDrivingSchoolValue{this, "lblDrivingSchoolValue", Required};
    SkinPart<FailsafeImage> imgGuidedStatisticLight{this, "imgGuidedStatisticLight"};
    SkinPart<PushButton> btnGuidedStatisticInfo{this, "btnGuidedStatisticInfo"};
    SkinPart<PushButton> btnPracticeTimeInfo{this, "btnPracticeTimeInfo"};
    SkinPart<PushButton> btnClose{this, "btnClose", Required};
};
