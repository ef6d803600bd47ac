#pragma once

#include <QPointer>

#include "PraxisStatistic.h"
#include "TileBase.h"
#include "TileButton.h"

/// Leads to the practical training. Inside it stands each trainer with the student's progress, in the
/// partner's app a button for each; they lead straight to the trainer.
class PraxisTile : public TileBase
{
    Q_OBJECT
    /// The partner's app has buttons instead of figures.
    OBSERVABLE(bool, showsButtons, ShowsButtons, false)
    QML_ELEMENT

public:
    explicit PraxisTile(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;

    SkinPart<PraxisStatistic> statisticRoadlens{this, "statisticRoadlens", SkinPartBase::Required};
    SkinPart<PraxisStatistic> statisticPracticalPackages{this, "statisticPracticalPackages",
                                                         SkinPartBase::Required};
    SkinPart<PraxisStatistic> statisticPracticalModules{this, "statisticPracticalModules",
                                                        SkinPartBase::Required};
    SkinPart<PraxisStatistic> statisticPerceptionQuestions{this, "statisticPerceptionQuestions",
                                                           SkinPartBase::Required};
    SkinPart<TileButton> statisticGearlingPerceptionQuestions{this, "statisticGearlingPerceptionQuestions",
                                                              SkinPartBase::Required};
    SkinPart<TileButton> statisticGearlingBreakingDistance{this, "statisticGearlingBreakingDistance",
                                                           SkinPartBase::Required};
    SkinPart<TileButton> statisticGearlingRightOfWaySituation{this, "statisticGearlingRightOfWaySituation",
                                                              SkinPartBase::Required};

private:
    bool showsRoadlens() const;
    /// Where a tap on the control means the tile, it has no state to lead to.
    void addControl(PushButton *control, bool isShown, const QString &state);
    void showPercentages();
    void openTrainer(const QString &state);
    void enterTrainer(const QString &state);

    QList<QPointer<PushButton>> m_controls;
};
