#pragma once

#include "CustomIconButton.h"
#include "ExamSimulationView.h"
#include "IndexBar.h"

/// The exam of the partner edition, laid out as its exam body does it: the list of all questions takes the
/// place of the question, and the student can change the language at any time.
class ExamSimulationViewRUZ : public ExamSimulationView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ExamSimulationView::ExamSimulationView;

    /// Gives the labelled buttons the widths that their words take.
    void updateButtons();
    /// Opens or closes the menu of the languages.
    Q_INVOKABLE void showHideLanguagesBox(bool show);

protected:
    void updateDisplay() override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void keyPressEvent(QKeyEvent *event) override;

    /// The question with its picture and answers.
    SkinPart<QQuickItem> boxQuestion{this, "boxQuestion"};
    SkinPart<IndexBar> questionIndexBar{this, "questionIndexBar"};
    SkinPart<CustomIconButton> btnQuestionsView{this, "btnQuestionsView"};
    SkinPart<QQuickItem> lblExamClass{this, "lblExamClass"};
    SkinPart<QQuickItem> lblAnsweredQuestions{this, "lblAnsweredQuestions"};
    SkinPart<QQuickItem> lblMarkedQuestions{this, "lblMarkedQuestions"};
    SkinPart<CustomIconButton> btnExamLanguage{this, "btnExamLanguage"};
    SkinPart<QQuickItem> grpLanguages{this, "grpLanguages"};
    /// Lies behind the open menu and takes the taps beside it.
    SkinPart<QQuickItem> grpOutside{this, "grpOutside"};
    SkinPart<PushButton> lblDE{this, "lblDE"};
    SkinPart<PushButton> lblFR{this, "lblFR"};
    SkinPart<PushButton> lblIT{this, "lblIT"};
    SkinPart<PushButton> lblEN{this, "lblEN"};
    SkinPart<PushButton> btnHelp{this, "btnHelp"};

private:
    struct Language
    {
        QString key;
        const SkinPart<PushButton> &entry;
    };
    std::array<Language, 4> languages() const;
    void showIndex(bool show);
    /// In place of the list, and with the menu closed.
    void showQuestion();
    void onMarkChanged();
    void updateExamClass();
    void updateCounts();
    void updateLanguage();
};
