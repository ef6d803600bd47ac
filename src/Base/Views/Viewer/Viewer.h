#pragma once

#include "FailsafeImage.h"
#include "IViewer.h"
#include "SkinnedComponent.h"

/// The one host of screens. It shows the view of the current state and chooses how the bars stand around it.
///
/// Its skin says which view a state gets. The property `factories` leads from the name of a factory to
///
///     [class of the view, distance from the sides, distance from top and bottom, properties to set]
///
/// A view whose class does not exist leaves the screen empty.
class Viewer : public SkinnedComponent, public IViewer
{
    Q_OBJECT
    // The room that a notch takes from the screen.
    Q_PROPERTY(double viewerAreaLeft READ viewerAreaLeft NOTIFY resized)
    Q_PROPERTY(double viewerAreaRight READ viewerAreaRight NOTIFY resized)
    Q_PROPERTY(double viewerAreaBottom READ viewerAreaBottom NOTIFY resized)
    QML_ELEMENT

public:
    explicit Viewer(QQuickItem *parent = nullptr);

    void resize() override;
    bool hasSidemenu() const override;
    bool isFullscreen() const override;
    bool hasScreen(const QString &state) const override;
    bool hasDashboard() const override;
    double contentAreaWidth() const override;

    static double viewerAreaLeft();
    static double viewerAreaRight();
    static double viewerAreaBottom();

    /// In the learning progress or the side menu while they are open, else in the view.
    QQuickItem *firstControl() const override;

    /// A tap beside the open side menu.
    Q_INVOKABLE void onOutsideSidemenuClick();

signals:
    void resized();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void enterScreen() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    void keyPressEvent(QKeyEvent *event) override;

    /// The reaction to each change of the state.
    virtual void updateState(const QString &state);

private:
    struct View
    {
        QPointer<QQuickItem> item;
        /// How far it stands from the sides of the content area, and from its top and bottom.
        double sides = 0;
        double ends = 0;
    };

    QVariantList factoryEntry(const QString &factory) const;
    View makeView(const QString &factory) const;
    void removeView();
    /// The keyboard begins anew, whatever button of the last screen it was at.
    void releaseFocus();
    void placeView();
    void updateDashboard();
    void makeDashboard();
    void removeDashboard();
    void updateBackground();
    void showStatusNotice();

    SkinPart<FailsafeImage> backgroundImage{this, "backgroundImage"};
    SkinPart<QQuickItem> scaleArea{this, "scaleArea", SkinPartBase::Required};
    SkinPart<QQuickItem> contentArea{this, "contentArea", SkinPartBase::Required};
    /// The place of the learning progress, over everything else.
    SkinPart<QQuickItem> dashboardArea{this, "dashboardArea"};

    View m_view;
    /// Made when it is first opened; then it stays.
    QPointer<QQuickItem> m_dashboard;
    bool m_readsAhead = false;
    /// Counts the changes of the state, to notice one that comes while a view is being made.
    int m_stateCount = 0;
};
