#pragma once

#include "DataGroup.h"
#include "FailsafeImage.h"
#include "SkinnedComponent.h"
#include "TextField.h"
#include "TouchButton.h"

/// Finds questions by a word or by their official number. A tap on one opens it; back from there, the student
/// finds term, questions and place as they were.
class QuestionSearchView : public SkinnedComponent
{
    Q_OBJECT
    /// No question is listed.
    OBSERVABLE(bool, isEmpty, IsEmpty, true)
    QML_ELEMENT

public:
    explicit QuestionSearchView(QQuickItem *parent = nullptr);
    ~QuestionSearchView() override;

    /// The one on the screen; null without one.
    static QuestionSearchView *instance();

    /// Says that nothing was found.
    void showError();

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<TextField> tiSearchTerm{this, "tiSearchTerm", SkinPartBase::Required};
    SkinPart<TouchButton> btnSearch{this, "btnSearch", SkinPartBase::Required};
    SkinPart<DataGroup> questionGroup{this, "questionGroup", SkinPartBase::Required};
    /// The Scroller around the list.
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};
    SkinPart<FailsafeImage> decoImage{this, "decoImage"};
    SkinPart<FailsafeImage> overlayImage{this, "overlayImage"};

private:
    void onSearch();
    void performSearch();
    void updateDataProvider();
    void onRowEvent(BubblingEvent *event);
    void onQuestionChanged();
    void returnToPlace(double position);

    bool m_showError = false;
    /// A word for developers has done its work: this view searches no more.
    bool m_isHiddenFunctionActive = false;
    /// What the last view showed before a question was opened. Null and 0 without one.
    QString m_lastSearchTerm;
    double m_lastVerticalScrollPosition = 0;
};
