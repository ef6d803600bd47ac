#pragma once

#include "ILayout.h"

#include <QSize>

class QWindow;

/// The base design and the skins that all form factors and editions share. Those override the binding steps,
/// call the base's first and so replace single skins.
class ApplicationLayoutBase : public ILayout
{
public:
    /// The stage is the window that the screens fill.
    explicit ApplicationLayoutBase(const QWindow &stage) : m_stage(stage) {}

    void initialize() override;
    double layoutWidth() const override { return 1024; }
    double layoutHeight() const override { return 600; }
    double dividerLineWeight() const override { return 1; }
    double flashCardStatisticWidth() const override { return 6; }
    double scaleFactor() const override;
    bool isSmartphoneLayout() const override { return false; }
    DynamicTitleWindow *createStandalonePopUp() const override;
    DynamicTitleWindow *createAlert() const override;
    DynamicTitleWindow *createStagePopUp() const override;
    DynamicTitleWindow *createFullscreenPopUp() const override;
    DynamicTitleWindow *createPopUp() const override;
    QString getTileRenderer(const QString &command) const override;

protected:
    virtual void updateSparkSkinsAndStyleDefinitions();
    virtual void updateControlSkins();
    virtual void updateViewSkins();

    virtual double stageWidth() const;
    virtual double stageHeight() const;
    const QWindow &stage() const { return m_stage; }

    static void updateSkinClass(const char *component, const char *skin);
    /// Each of the components, separated by blanks, wears the skin of its own name with the ending.
    static void updateSkinClasses(const char *components, const char *ending);

private:
    QSize stageSize() const;

    const QWindow &m_stage;
    bool m_initialized = false;
};
