#pragma once

#include "IconButton.h"

/// The task of the picture help on phones: a button opens and closes it over the picture.
class SmartQuestionHelpInfoOverlay : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SmartQuestionHelpInfoOverlay(QQuickItem *parent = nullptr);

    /// Closes the text.
    Q_INVOKABLE void hide();

protected:
    /// Shows another text of the help, in a label of that name.
    SmartQuestionHelpInfoOverlay(const char *label, const QString &textKey, QQuickItem *parent);

    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    virtual void onInfoClick();

private:
    SkinPart<QQuickItem> m_label;
    SkinPart<IconButton> btnInfo{this, "btnInfo", SkinPartBase::Required};
    SkinPart<IconButton> btnClose{this, "btnClose", SkinPartBase::Required};
    QString m_textKey;
};
