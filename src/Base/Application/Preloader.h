#pragma once

#include "IScreenServices.h"
#include "SkinnedComponent.h"

/// The first thing to see: the edition's logo over a bar that follows the way in. It stays until there is a
/// first screen, or a message.
class Preloader : public SkinnedComponent
{
    Q_OBJECT
    /// What the bar shows. It runs after what has been reached, and never back.
    Q_PROPERTY(double percentage READ percentage NOTIFY percentageChanged)
    Q_PROPERTY(bool furtherTraining READ isFurtherTraining CONSTANT)
    // Names of pictures; there is no icon beside the logos that hold it.
    Q_PROPERTY(QString background READ background CONSTANT)
    Q_PROPERTY(QString icon READ icon CONSTANT)
    Q_PROPERTY(QString logo READ logo CONSTANT)
    QML_ELEMENT

public:
    explicit Preloader(QQuickItem *parent = nullptr);

    /// The app is loaded: the rest waits for the service.
    void onInitialized() { advance(45); }
    void advance(IScreenServices::Progress progress);
    /// The bar runs to its end, then the splash closes.
    void complete() { advance(100); }

    double percentage() const { return m_animatedPercentage; }

    static bool isFurtherTraining();
    static QString background();
    static QString icon();
    static QString logo();

signals:
    void percentageChanged();
    void completed();

private:
    void advance(double percentage);
    void onFrame();

    double m_percentage = 0;
    double m_animatedPercentage = 0;
};
