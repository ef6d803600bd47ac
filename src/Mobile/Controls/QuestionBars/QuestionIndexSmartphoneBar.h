#pragma once

#include "QuestionIndexBar.h"

/// The numbers of the questions on phones: a drawer at the lower edge, of which a tap or a swipe shows all.
class QuestionIndexSmartphoneBar : public QuestionIndexBar
{
    Q_OBJECT
    OBSERVABLE(bool, expanded, Expanded, false, invalidateSkinState())
    QML_ELEMENT

public:
    explicit QuestionIndexSmartphoneBar(QQuickItem *parent = nullptr);

    /// The one on the screen; null while there is none.
    static QuestionIndexSmartphoneBar *instance();

protected:
    double elementWidth() const override { return 80; }
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    /// What is seen of the numbers.
    SkinPart<QQuickItem> clip{this, "clip", SkinPartBase::Required};
    /// Opens and closes the drawer.
    SkinPart<PushButton> btnExpand{this, "btnExpand", SkinPartBase::Required};
};
