#pragma once

#include "Hint2Page.h"
#include "QuestionToolBar.h"

/// The learning aids on phones. The long help opens inside the tool bar, and a tap beside an open panel
/// closes it.
class QuestionToolBarSmartphone : public QuestionToolBar
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit QuestionToolBarSmartphone(QQuickItem *parent = nullptr);

    void updateDisplay(bool languageOnly) override;

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;
    void onHint1Click() override;
    void onHint2Click() override;

    SkinPart<Hint2Page> hint2Page{this, "hint2Page"};
    SkinPart<PushButton> btnCloseHint2{this, "btnCloseHint2"};
    /// Says why some aids are missing.
    SkinPart<QQuickItem> grpOfflineInfo{this, "grpOfflineInfo"};

private:
    void clearInfoPage();

    double m_lastInfoPageId = qQNaN();
};
