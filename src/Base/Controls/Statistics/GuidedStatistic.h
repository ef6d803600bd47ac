#pragma once

#include <QStringList>

#include "LabelledDisplay.h"

class IGuidedLearnPath;

/// What the staircases show of the guided learning path.
struct GuidedProgress
{
    Q_GADGET
    QML_VALUE_TYPE(guidedProgress)
    /// 9 once the path is completed.
    Q_PROPERTY(int stepIndex MEMBER stepIndex)
    Q_PROPERTY(int stepCorrectPercentage MEMBER stepCorrectPercentage)
    /// How many of the three levels are done.
    Q_PROPERTY(int completedNiveaus MEMBER completedNiveaus)
    Q_PROPERTY(double totalStatus MEMBER totalStatus)
    Q_PROPERTY(bool showForecast MEMBER showForecast)
    /// For each level; empty where there is no forecast.
    Q_PROPERTY(QStringList dates MEMBER dates)
    Q_PROPERTY(QStringList remainingDays MEMBER remainingDays)
    Q_PROPERTY(double examsToGreen MEMBER examsToGreen)

public:
    static constexpr int StepCount = 9;
    static constexpr int NiveauCount = 3;

    bool completed() const { return stepIndex >= StepCount; }

    int stepIndex = 0;
    int stepCorrectPercentage = 0;
    int completedNiveaus = 0;
    double totalStatus = 0;
    bool showForecast = false;
    QStringList dates{{}, {}, {}};
    QStringList remainingDays{{}, {}, {}};
    double examsToGreen = 0;
};

/// The guided learning path as a staircase: nine steps in three levels, beside them the readiness for the
/// exam behind a lock, and above them how far the student is in all.
class GuidedStatistic : public LabelledDisplay
{
    Q_OBJECT
    OBSERVABLE(double, borderWeight, BorderWeight, 8, repaint())
    /// In a tile, with the numbers of the levels.
    OBSERVABLE(bool, tileMode, TileMode, false, repaint())
    /// In the learning progress, with the names of the levels where there is room for them.
    OBSERVABLE(bool, dashboardMode, DashboardMode, false, repaint())
    /// Follows the student; what is written here shows until the next change there.
    Q_PROPERTY(GuidedProgress progress READ progress WRITE setProgress NOTIFY progressChanged)
    QML_ELEMENT

public:
    explicit GuidedStatistic(QQuickItem *parent = nullptr);

    const GuidedProgress &progress() const { return m_progress; }
    void setProgress(const GuidedProgress &progress);

signals:
    void progressChanged();

protected:
    /// The path that is shown.
    virtual const IGuidedLearnPath &guidedLearnPath() const;

    // All measures are those of a language that runs from left to right.
    virtual void calculateValues();
    virtual void drawChildren(QPainter *painter);
    virtual void drawStep(QPainter *painter, const QRectF &step, double percentage);
    virtual void drawBackground(QPainter *painter);
    /// The ground under the raised levels.
    virtual void drawShadowArea(QPainter *painter);
    void drawSteps(QPainter *painter);
    /// How far the staircase stands above the bottom of the content.
    virtual double stepOffset() const { return 0; }

    /// What stands on the drawing, once it is measured.
    virtual void showLabels();

    bool isInTileOnPhone() const;
    bool hasLabels() const { return tileMode() || dashboardMode(); }
    double niveauX(int niveau) const { return m_border + niveau * (m_niveauWidth + 1); }
    double finalStepX() const { return m_border + 3 * m_niveauWidth + 5; }
    double bottom() const { return height() - m_border; }

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void updateLabels() override;
    void paint(QPainter *painter) override;

    double m_border = 0;
    double m_contentWidth = 0;
    double m_contentHeight = 0;
    double m_niveauWidth = 0;
    double m_finalStepWidth = 0;
    double m_progressHeight = 0;
    /// The height of one row of steps.
    double m_detailHeight = 0;
    /// Of the first and the last step of a level; the one between them takes what is left.
    double m_stepWidth = 0;
    double m_middleStepWidth = 0;

private:
    void followProgress();
    void readProgress();
    void updateNiveauLabels();
    void updateLock();

    GuidedProgress m_progress;
    bool m_isKnown = false;
    /// There was a change while nobody could see it.
    bool m_isOutdated = false;
};
