#pragma once

#include "StartScreenBase.h"

class FlashCard;

/// The start screen of the theory training. What stands on it follows from the account's type, its products
/// and its features. Each time it comes up it tells the student at most one thing.
class StartScreenView : public StartScreenBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit StartScreenView(QQuickItem *parent = nullptr);

protected:
    QString mainCommand() const override;
    QString secondaryCommand() const override;
    QString additionalCommand() const override;
    QString drivingSchoolLogoCommand() const override;
    bool isOffered(const QString &command) const override;
    void performStartupChecks() override;

private:
    // Each is true when it has something to tell.
    bool playIntroVideo();
    static bool resumeOpenExam();
    static bool showArabicVersionHint();
    static bool newPracticalPackagesAvailable();
    static bool isNewPracticalPackageGroupAvailable();
    bool startForcedVariantTraining() const;
    bool startForcedAnimationTraining() const;
    bool showRoadlensWithPraxisHint() const;
    /// Where the school leaves lessons or documents to the student.
    static bool showSelfRatingInfoMessage();

    const FlashCard &m_flashCard;
};
