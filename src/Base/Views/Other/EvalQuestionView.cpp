#include "EvalQuestionView.h"

#include "Enum.h"
#include "EvalManager.h"
#include "ScreenReader.h"
#include "WriteLabel.h"

using namespace Enum;
using namespace Qt::StringLiterals;

static EvalManager &questionnaire()
{
    return EvalManager::instance();
}

void EvalQuestionView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnBack, [this] {
        if (questionnaire().back())
            showQuestion();
    });
    onClick(part, btnNext, [this] {
        if (questionnaire().next())
            showQuestion();
    });
    if (part == taComment) {
        // At each letter: not every way to leave the screen takes the focus from the field first.
        connect(taComment, &FeedbackTextArea::textChanged, this, &EvalQuestionView::keepComment);
    }
}

void EvalQuestionView::componentComplete()
{
    SkinnedComponent::componentComplete();
    showQuestion();
}

void EvalQuestionView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&questionnaire(), &EvalManager::saveComment, this, &EvalQuestionView::finishComment);
    if (const auto question = questionnaire().currentQuestion())
        ScreenReader::say(this, question->text());
}

QString EvalQuestionView::currentSkinState() const
{
    const auto question = questionnaire().currentQuestion();
    if (!question)
        return u"none"_s;
    if (question->type() == EVAL_QUESTION_TYPE_Text)
        return u"text"_s;
    if (question->type() == EVAL_QUESTION_TYPE_RadioTable)
        return u"radioTable"_s;
    return question->isSingleChoice() ? u"singleChoice"_s : u"multipleChoice"_s;
}

void EvalQuestionView::showQuestion()
{
    if (!taComment)
        return;
    applySkinState();
    btnBack->setEnabled(questionnaire().currentIndex() > 0);
    writeLabel(lblPosition, QString::number(questionnaire().currentIndex() + 1));
    const auto question = questionnaire().currentQuestion();
    if (!question)
        return;
    writeLabel(lblQuestion, question->text());
    ScreenReader::say(this, question->text());
    DataGroup *group = question->type() == EVAL_QUESTION_TYPE_RadioTable ? rtGroup
                       : question->isSingleChoice()                      ? scGroup
                                                                         : mcGroup;
    group->setDataProvider(DataGroup::items<EvalAnswer>(question->answers()));
    const auto &comment = question->comment();
    taComment->setShown(bool(comment));
    if (!comment)
        return;
    taComment->setPrompt(comment->text());
    taComment->setText(questionnaire().getCommentAnswerState(comment->answerId()));
    taComment->moveCaretToEnd();
}

void EvalQuestionView::keepComment()
{
    const auto question = questionnaire().currentQuestion();
    if (!question || !question->comment())
        return;
    const double id = question->comment()->answerId();
    // The field also shows what is kept already.
    if (taComment->text() != questionnaire().getCommentAnswerState(id))
        questionnaire().setCommentAnswerState(id, taComment->text());
}

void EvalQuestionView::finishComment()
{
    if (taComment && taComment->hasActiveFocus())
        takePress();
}

#include "moc_EvalQuestionView.cpp"
