#pragma once

#include <QPointer>

#include "CheckBox.h"
#include "DataGroup.h"
#include "FailsafeImage.h"
#include "SkinnedComponent.h"

class Request;

/// Asks from time to time which theory lessons the learning path should cover next: the student's own choice,
/// or what is suggested.
class TheoryLessonSelectionView : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    QString currentSkinState() const override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblSubTitle{this, "lblSubTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblInfo{this, "lblInfo", SkinPartBase::Required};
    SkinPart<FailsafeImage> decoImage{this, "decoImage", SkinPartBase::Required};
    SkinPart<TouchButton> btnContinue1{this, "btnContinue1", SkinPartBase::Required};
    SkinPart<TouchButton> btnContinue2{this, "btnContinue2"};
    /// Leads from the explanation to the lessons, where there is no room for both.
    SkinPart<TouchButton> btnShowSelection{this, "btnShowSelection"};
    SkinPart<CheckBox> chkUseDefault{this, "chkUseDefault", SkinPartBase::Required};
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};
    SkinPart<DataGroup> theoryLessonGroup{this, "theoryLessonGroup", SkinPartBase::Required};

private:
    void updateTexts();
    void updateImage();
    void updateLessons();
    void onRowClick(int index);
    void onUseDefaultClick();
    void saveSelection();
    void continuePath();

    bool m_showsSelection = false;
    /// Null while nothing is being saved.
    QPointer<Request> m_saving;
};
