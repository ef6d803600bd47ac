#pragma once

#include "DataGroup.h"
#include "IQuestionContainer.h"
#include "TouchButton.h"

#include <QVariantAnimation>

/// The numbers of all questions of a run in a row, which keeps the current one in sight. A tap on a number
/// leads to its question.
class QuestionIndexBar : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(IQuestionContainer *, questions, Questions, nullptr, followQuestions())
    QML_ELEMENT

public:
    explicit QuestionIndexBar(QQuickItem *parent = nullptr);

protected:
    /// The width of each number.
    virtual double elementWidth() const { return 40; }
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<DataGroup> indexGroup{this, "indexGroup", SkinPartBase::Required};
    /// The Flickable around the numbers.
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};
    SkinPart<TouchButton> btnScrollBack{this, "btnScrollBack"};
    SkinPart<TouchButton> btnScrollForward{this, "btnScrollForward"};

private:
    void followQuestions();
    /// Reads all questions anew.
    void updateDisplay();
    void onQuestionChanged();
    void updateCurrentQuestion(bool scroll);

    int visibleElementCount() const;
    /// The place of the first number in sight; a fraction when it is cut.
    double firstVisible() const;
    void turnPage(int direction);
    void scrollTo(double element, bool animated);
    /// From the start of the row, in whichever direction it runs.
    double scrollPosition() const;
    void setScrollPosition(double position);
    double scrollRange() const;

    QList<QMetaObject::Connection> m_following;
    std::shared_ptr<IQuestion> m_currentQuestion;
    QVariantAnimation m_scrolling;
};
