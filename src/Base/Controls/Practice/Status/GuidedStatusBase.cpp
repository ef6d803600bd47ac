/*
 * Holds what the ends of guided steps share. The subclass's updateTexts is run from
 * componentComplete and again from updateElements, both times only with a skin. The subclasses'
 * buttons lead to continuePath or trainDifficultQuestions, and both start something only while the
 * current state is still the one this component was made in.
 */
#include "GuidedStatusBase.h"

#include "Accessors.h"
#include "Enum.h"
#include "FlashCard.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "IScreenServices.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

namespace {

const FlashCard &flashCards()
{
    return SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
}

} // namespace

void GuidedStatusBase::componentComplete()
{
    IStatusComponent::componentComplete();
    // The subclasses write to parts of the skin without a null check, so their texts have to wait
    // for it.
    if (skin())
        updateTexts();
}

void GuidedStatusBase::updateElements(QQuickItem *lblTitle, QQuickItem *, QQuickItem *lblSubtitle)
{
    writeLabel(lblTitle, stepText(u"LearnPath.Step"_s));
    writeLabel(lblSubtitle, getText(subtitleKey()));
    if (skin())
        updateTexts();
}

QString GuidedStatusBase::decoImageName() const
{
    return u"statusGuided.jpg"_s;
}

QString GuidedStatusBase::subtitleKey() const
{
    return u"GuidedResult.Finish"_s;
}

QString GuidedStatusBase::stepText(const QString &key)
{
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    // Both indexes count from 0: step index 0 and level index 2 give the texts "1" and "3".
    return getText(key, QString::number(path.stepIndex() + 1), QString::number(path.niveauIndex() + 1));
}

void GuidedStatusBase::continuePath()
{
    if (m_isContinuing)
        return;
    // Set before the call and taken back in the callback, so that taps in between return above and
    // a later one can try again.
    m_isContinuing = true;
    GuidedLearnPath::afterRequests(this, [this] {
        m_isContinuing = false;
        // A second tap may come when the next step has already begun.
        if (status().currentState() == state())
            SessionData::guidedLearnPath().start();
    });
}

void GuidedStatusBase::askAndContinuePath()
{
    // The answer may come when this component is already gone. The QPointer is null then, and
    // nothing is continued.
    const QPointer<GuidedStatusBase> self = this;
    const auto answered = [self] {
        if (self)
            self->continuePath();
    };
    if (!screen().showRateBox(answered))
        continuePath();
}

bool GuidedStatusBase::hasDifficultQuestions()
{
    return flashCards().difficultCount() > 0;
}

void GuidedStatusBase::trainDifficultQuestions() const
{
    // The buttons are shown or hidden only when updateTexts runs, so the count is checked again at
    // the tap.
    if (!hasDifficultQuestions())
        return showInfo(u"BasicMenu.DifficultQuestion"_s);
    if (status().currentState() != state())
        return;
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    practice.initialize(Enum::PRACTICE_DifficultQuestions);
    practice.startPractice(flashCards().getDifficultQuestionList());
}

#include "moc_GuidedStatusBase.cpp"
