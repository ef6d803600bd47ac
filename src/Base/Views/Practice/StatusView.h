#pragma once

#include "IStatusComponent.h"

/// The one screen that shows how far the student is in a way to practise. The state chooses what stands in
/// it: an IStatusComponent, and beside it what narrows the questions down.
class StatusView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void componentComplete() override;
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    /// The sign between title and subtitle.
    SkinPart<QQuickItem> breadcrumb{this, "breadcrumb", SkinPartBase::Required};
    SkinPart<QQuickItem> lblSubtitle{this, "lblSubtitle", SkinPartBase::Required};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<QQuickItem> filterContainer{this, "filterContainer"};
    /// Behind the status.
    SkinPart<FailsafeImage> decoRightImage{this, "decoRightImage", SkinPartBase::Required};
    SkinPart<QQuickItem> statusContainer{this, "statusContainer", SkinPartBase::Required};

private:
    /// The component's class by its name. Throws when the state has none.
    static QString statusClass(const QString &state);
    static QQuickItem *createStatus(const QString &state);
    /// Null for most states.
    QQuickItem *createFilter(const QString &state) const;
    void updateElements();

    QPointer<IStatusComponent> m_status;
};
