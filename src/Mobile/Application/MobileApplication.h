#pragma once

#include "Application.h"
#include "IGestureScreen.h"

/// The program on phones and tablets: swipes, the keys of the device, and what the app keeps in files. A
/// desktop can stand in for either.
class MobileApplication : public Application, private IGestureScreen
{
    Q_OBJECT

public:
    enum class Form { Any, Tablet, Phone, Desktop };
    explicit MobileApplication(Form form = Form::Any);

    QString clientType() const override;
    QString videoAssetType() const override;
    bool isNetworkReachable() const override;
    void nativeExit() override;

    bool eventFilter(QObject *watched, QEvent *event) override;

protected:
    bool staysInLandscape() const override;
    std::unique_ptr<IStringTableCache> defaultStringTableCache() const override;
    std::unique_ptr<IStringTableCache> overrideStringTableCache() const override;
    /// The tablet layout where it is possible, else the one for phones.
    std::unique_ptr<ILayout> createLayout() override;
    virtual std::unique_ptr<ILayout> createDesktopLayout() = 0;
    virtual std::unique_ptr<ILayout> createTabletLayout() = 0;
    virtual std::unique_ptr<ILayout> createSmartphoneLayout() = 0;

private:
    bool isCovered() const override;
    bool hasSidemenu() const override;
    std::optional<bool> isIndexBarExpanded() const override;
    void setIndexBarExpanded(bool expanded) override;

    bool onKeyDown(const QKeyEvent &event);
    void followPointer(QPointerEvent &event);

    Form m_form;
};
