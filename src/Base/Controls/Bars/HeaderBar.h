#pragma once

#include "BackButton.h"
#include "ExtendedIconButton.h"

/// The bar across the top of every screen: the ways back, the screen's title, and what can be done from
/// everywhere. It shows only what the current screen, the account and the device call for.
class HeaderBar : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(QString productName READ productName NOTIFY productChanged)
    Q_PROPERTY(QString smallProductLogo READ smallProductLogo NOTIFY productChanged)
    Q_PROPERTY(bool isFullscreen READ isFullscreen NOTIFY isFullscreenChanged)
    /// Where the bar is the upper end of a card: the card's corners.
    OBSERVABLE(double, cornerRadius, CornerRadius, 0)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// Shows what belongs to the current state, and nothing else.
    void updateBar();

    QString productName() const;
    QString smallProductLogo() const;
    bool isFullscreen() const;

signals:
    void productChanged();
    void isFullscreenChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    /// While the window turns into a full screen, a press was meant for the system.
    bool eventFilter(QObject *object, QEvent *event) override;

private:
    static constexpr auto Required = SkinPartBase::Required;
    using Parts = QList<QQuickItem *>;

    void updateTexts();
    Parts partsOfState() const;
    Parts titleParts() const;
    Parts exitParts() const;
    void showLogo(Parts &shown);
    void arrange(const Parts &shown);

    // The driving school
    Parts schoolParts() const;
    Parts calendarParts() const;
    void updateSchoolTexts();
    void updateCalendarTexts();
    /// When the school's data on the screen were new; no date elsewhere.
    static QDateTime lastTallySyncTime();
    void updateCalendarButton();
    void updateDocumentsButton();

    void updateTrainingToggles();
    void startPraxisTraining();
    void toggleOfflineMode();
    void toggleFullscreen();
    void onVisibilityChanged();

    SkinPart<PushButton> homeButton{this, "homeButton", Required};
    SkinPart<QQuickItem> homeButtonDivider{this, "homeButtonDivider", Required};
    SkinPart<QQuickItem> smallLogo{this, "smallLogo", Required};
    SkinPart<QQuickItem> logoDivider{this, "logoDivider", Required};
    SkinPart<QQuickItem> productLabel{this, "productLabel", Required};
    SkinPart<BackButton> backButton{this, "backButton", Required};
    SkinPart<QQuickItem> spacer{this, "spacer", Required};
    SkinPart<QQuickItem> managementSingleButtonDivider{this, "managementSingleButtonDivider", Required};
    SkinPart<ExtendedIconButton> calendarButton{this, "calendarButton", Required};
    SkinPart<QQuickItem> calendarButtonDivider{this, "calendarButtonDivider", Required};
    SkinPart<ExtendedIconButton> theoryLessonButton{this, "theoryLessonButton", Required};
    SkinPart<QQuickItem> theoryLessonButtonDivider{this, "theoryLessonButtonDivider", Required};
    SkinPart<ExtendedIconButton> documentsButton{this, "documentsButton", Required};
    SkinPart<QQuickItem> noTallyFeedbackInfoGroup{this, "noTallyFeedbackInfoGroup", Required};
    SkinPart<QQuickItem> drivingLessonDropdownGroup{this, "drivingLessonDropdownGroup", Required};
    SkinPart<ExtendedIconButton> drivingLessonDropdownBtn{this, "drivingLessonDropdownBtn", Required};
    SkinPart<QQuickItem> currentStateDisplay{this, "currentStateDisplay", Required};
    SkinPart<QQuickItem> currentStateLabel{this, "currentStateLabel", Required};
    SkinPart<TouchButton> onlineSystemButton{this, "onlineSystemButton", Required};
    SkinPart<QQuickItem> midwayDivider{this, "midwayDivider", Required};
    SkinPart<TouchButton> pretestSystemButton{this, "pretestSystemButton", Required};
    SkinPart<QQuickItem> breadcrumb{this, "breadcrumb", Required};
    SkinPart<QQuickItem> breadcrumbApplicationLabel{this, "breadcrumbApplicationLabel", Required};
    SkinPart<QQuickItem> breadcrumbStateLabel{this, "breadcrumbStateLabel", Required};
    SkinPart<QQuickItem> lastTallySync{this, "lastTallySync", Required};
    SkinPart<QQuickItem> guidedStatus{this, "guidedStatus", Required};
    SkinPart<QQuickItem> guidedStatusTitle{this, "guidedStatusTitle", Required};
    SkinPart<QQuickItem> guidedStatusSubtitle{this, "guidedStatusSubtitle", Required};
    SkinPart<QQuickItem> additionalStateDisplay{this, "additionalStateDisplay", Required};
    SkinPart<IconButton> theoryToggleButton{this, "theoryToggleButton", Required};
    SkinPart<IconButton> praxisToggleButton{this, "praxisToggleButton", Required};
    SkinPart<QQuickItem> questionInfoDivider{this, "questionInfoDivider", Required};
    SkinPart<QQuickItem> questionInfo{this, "questionInfo", Required};
    /// How far the student is in the questionnaire about the training.
    SkinPart<QQuickItem> evalStatus{this, "evalStatus", Required};
    SkinPart<QQuickItem> offlineModeButtonDivider{this, "offlineModeButtonDivider", Required};
    SkinPart<PushButton> offlineModeButton{this, "offlineModeButton", Required};
    SkinPart<QQuickItem> switchCalendarButtonDivider{this, "switchCalendarButtonDivider", Required};
    SkinPart<IconButton> switchCalendarButton{this, "switchCalendarButton", Required};
    SkinPart<QQuickItem> powerOffButtonDivider{this, "powerOffButtonDivider", Required};
    SkinPart<IconButton> printButton{this, "printButton", Required};
    SkinPart<QQuickItem> printButtonDivider{this, "printButtonDivider", Required};
    SkinPart<IconButton> newsFilterButton{this, "newsFilterButton", Required};
    SkinPart<QQuickItem> newsFilterButtonDivider{this, "newsFilterButtonDivider", Required};
    SkinPart<IconButton> fullscreenButton{this, "fullscreenButton", Required};
    SkinPart<QQuickItem> fullscreenButtonDivider{this, "fullscreenButtonDivider", Required};
    SkinPart<IconButton> profileButton{this, "profileButton", Required};
    SkinPart<QQuickItem> profileButtonDivider{this, "profileButtonDivider", Required};
    SkinPart<IconButton> powerOffButton{this, "powerOffButton", Required};
    SkinPart<IconButton> generalExitButton{this, "generalExitButton", Required};
    SkinPart<PushButton> statisticButton{this, "statisticButton", Required};
    SkinPart<QQuickItem> sidemenuButtonDivider{this, "sidemenuButtonDivider", Required};
    SkinPart<IconButton> sidemenuButton{this, "sidemenuButton", Required};
    SkinPart<QQuickItem> contentArea{this, "contentArea", Required};
};
