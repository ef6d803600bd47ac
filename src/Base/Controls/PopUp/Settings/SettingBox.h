#pragma once

#include "DataGroup.h"
#include "HSlider.h"
#include "ScrollGlide.h"
#include "SettingButton.h"
#include "SettingElement.h"
#include "SkinnablePopUpElement.h"
#include "ToggleButton.h"

#include <functional>

/// The student's settings, and what can be done with the account. What changes is sent when the box closes.
class SettingBox : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SettingBox(QQuickItem *parent = nullptr);

    QString title() const override;
    QString icon() const override { return QStringLiteral("iconSettings"); }
    bool showCloseButton() const override { return true; }
    bool close() override;

protected:
    void enterScreen() override;

    static constexpr auto Required = SkinPartBase::Required;

    SkinPart<SettingElement> volumeControl{this, "volumeControl", Required};
    SkinPart<HSlider> volumeSlider{this, "volumeSlider", Required};
    SkinPart<SettingElement> extendedAdditionalTrainingControl{this, "extendedAdditionalTrainingControl",
                                                               Required};
    SkinPart<ToggleButton> extendedAdditionalTrainingButton{this, "extendedAdditionalTrainingButton",
                                                            Required};
    SkinPart<SettingElement> nativeVideoControl{this, "nativeVideoControl", Required};
    SkinPart<ToggleButton> nativeVideoButton{this, "nativeVideoButton", Required};
    SkinPart<TouchButton> btnNativeVideoInfo{this, "btnNativeVideoInfo", Required};
    SkinPart<SettingElement> streamingQuestionVideoControl{this, "streamingQuestionVideoControl", Required};
    SkinPart<ToggleButton> streamingQuestionVideoButton{this, "streamingQuestionVideoButton", Required};
    SkinPart<TouchButton> btnStreamingQuestionVideoInfo{this, "btnStreamingQuestionVideoInfo", Required};
    SkinPart<QQuickItem> grpMediaCache{this, "grpMediaCache", Required};
    SkinPart<TouchButton> btnMediaCache{this, "btnMediaCache", Required};
    SkinPart<TouchButton> btnMediaCacheInfo{this, "btnMediaCacheInfo", Required};
    SkinPart<SettingButton> btnQuestionMaterialUpgrade{this, "btnQuestionMaterialUpgrade", Required};
    SkinPart<SettingButton> btnResetStatusContainer{this, "btnResetStatusContainer", Required};
    SkinPart<SettingButton> btnChangeHaulmarkLicenseClasses{this, "btnChangeHaulmarkLicenseClasses",
                                                            Required};
    SkinPart<SettingButton> btnChangeCZVLicenseClasses{this, "btnChangeCZVLicenseClasses", Required};
    SkinPart<SettingButton> btnDeleteAccount{this, "btnDeleteAccount"};
    SkinPart<QQuickItem> grpOfflineModeInfo{this, "grpOfflineModeInfo", Required};

    // Only tablets and desktops offer a choice of backgrounds.
    SkinPart<SettingElement> backgroundSelectionControl{this, "backgroundSelectionControl"};
    SkinPart<QQuickItem> backgroundScroller{this, "backgroundScroller"};
    SkinPart<DataGroup> dgBackgroundSelection{this, "dgBackgroundSelection"};
    SkinPart<TouchButton> btnScrollBackgroundBack{this, "btnScrollBackgroundBack"};
    SkinPart<TouchButton> btnScrollBackgroundForward{this, "btnScrollBackgroundForward"};
    SkinPart<QQuickItem> divScrollBack{this, "divScrollBack"};
    SkinPart<QQuickItem> divScrollForward{this, "divScrollForward"};

private:
    /// Decides once for each skin what is offered, and shows how it is set.
    void initialize();
    void initializeSettings();
    void initializeCommands();
    void initializeBackgrounds();
    /// Shows what the student can use only with the service, or says that it is not there.
    void updateOfflineMode();
    void updateText();

    static void changeLicenseClass(SettingBox *box, const QString &kind);
    /// Keeps what the student has practised, then leaves for another screen. Nothing leads out of an exam.
    void leaveFor(const std::function<void()> &next);

    void updateBackgroundScrollPosition();
    /// The thumbnails before the first one in sight.
    double firstBackground() const;
    /// Has this thumbnail stand first, as far as the strip can scroll.
    void scrollToBackground(double index, bool animated);
    void scrollBackgrounds(int thumbnails);

    ScrollGlide m_scrolling;
    QString m_sentSettings;
};
