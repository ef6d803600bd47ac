#pragma once

#include "FailsafeImage.h"
#include "SkinnedComponent.h"

/// What the status screen shows of one way to practise. It also fills the screen's title row and its
/// pictures.
class IStatusComponent : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("What a status screen shows is a class of its own")

public:
    explicit IStatusComponent(QQuickItem *parent = nullptr);

    /// Writes or hides the title, the subtitle and the sign between them, and writes the component's own
    /// texts. Called again in another language.
    virtual void updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle) = 0;
    /// The first picture is missing on phones.
    virtual void updateDecoImage(FailsafeImage *decoImage, FailsafeImage *decoRightImage);

protected:
    /// The screen's state when the component was made, which its texts and pictures are named after.
    const QString &state() const { return m_state; }
    /// The picture beside the component; null for none.
    virtual QString decoImageName() const;

    static void showInfo(const QString &name);

private:
    QString m_state;
};
