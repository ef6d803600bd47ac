#include "QuestionVariantBase.h"

#include <cmath>

#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "FlashCard.h"
#include "IPracticeDataVariant.h"
#include "IQuestionContainer.h"
#include "Parser.h"
#include "QuestionTextContainer.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

namespace {
constexpr int MaximumAnswerCount = 5;
} // namespace

QuestionVariantBase::QuestionVariantBase(QuestionBase *question, const pugi::xml_node &element, int variantId)
    : m_question(question), m_element(element), m_variantId(variantId)
{
}

void QuestionVariantBase::preparePractice(IQuestionContainer *)
{
    m_showVideo = true;
    m_videoStarted = 0;
    m_saved = true;
    m_learnTextShown = false;
}

void QuestionVariantBase::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    m_learnTextShown = m_learnTextShown || data.isLearnTextShown();
}

bool QuestionVariantBase::isCurrent() const
{
    return m_question->currentVariant() == this;
}

void QuestionVariantBase::select()
{
    if (IQuestionContainer *container = m_question->manager())
        container->setVariant(this);
}

int QuestionVariantBase::answerCount() const
{
    return Xml::count(m_element, "AnswerCount", MaximumAnswerCount);
}

pugi::xml_node QuestionVariantBase::elementWith(const char *attribute) const
{
    if (m_variantId == 0 || m_element.attribute(attribute))
        return m_element;
    return static_cast<QuestionVariantBase *>(m_question->defaultVariant())->m_element;
}

bool QuestionVariantBase::allowZoom() const
{
    return !std::isnan(pictureId());
}

double QuestionVariantBase::pictureId() const
{
    return StringUtil::parseIdFromName(Xml::text(elementWith("PictureName"), "PictureName"));
}

double QuestionVariantBase::startPictureId() const
{
    return StringUtil::parseIdFromName(Xml::text(elementWith("StartPictureName"), "StartPictureName"));
}

bool QuestionVariantBase::showVideo() const
{
    if (std::isnan(videoId()) || answered())
        return false;
    const IQuestionContainer *container = m_question->manager();
    return m_showVideo && (!container || std::isnan(container->reviewMode()));
}

void QuestionVariantBase::setVideoStarted(int count)
{
    if (m_videoStarted == count)
        return;
    m_videoStarted = count;
    if (IQuestionContainer *container = m_question->manager())
        emit container->questionChanged();
}

double QuestionVariantBase::videoId() const
{
    return Xml::number(elementWith("VideoId"), "VideoId");
}

double QuestionVariantBase::smartQuestionHelpId() const
{
    return Xml::number(elementWith("SmartQuestionHelpId"), "SmartQuestionHelpId");
}

const QuestionTextContainer &QuestionVariantBase::texts() const
{
    return SessionData::getQuestionTextsByProductId(m_question->productId());
}

QString QuestionVariantBase::text(const char *attribute) const
{
    return texts().getText(m_question->questionId(), m_variantId, attribute);
}

QString QuestionVariantBase::hint1Text() const
{
    return text("ShortHelp");
}

QString QuestionVariantBase::hintInstructor() const
{
    return SessionData::applicationFeatures().questionLearningAidLevel2() ? text("InstructorHint")
                                                                          : QString();
}

bool QuestionVariantBase::showInstructorHint() const
{
    return answered() && !correct() && !hintInstructor().isEmpty();
}

double QuestionVariantBase::hint2InfoPageId() const
{
    return texts().getHelpTextInfoPageId(m_question->questionId(), m_variantId);
}

QList<HelpVideo> QuestionVariantBase::helpVideos() const
{
    if (!SessionData::applicationFeatures().questionLearningAidLevel3())
        return {};
    return texts().getVideos(m_question->questionId(), m_variantId);
}

QStringList QuestionVariantBase::bookPages() const
{
    return Parser::parseBookPages(SessionData::stringTable().activeLanguageKey(), text("BookPages"));
}

bool QuestionVariantBase::difficult() const
{
    // An exam has marks of its own: what to look at again before it ends.
    const IQuestionContainer *container = m_question->manager();
    if (container && container->isExamSimulationMode() && std::isnan(container->reviewMode()))
        return false;
    // Who practises the difficult questions starts without marks, and marks again what stays difficult.
    if (container && !SessionData::edition().keepsMarks &&
        (container->practiceType() == Enum::PRACTICE_DifficultQuestions ||
         container->practiceType() == Enum::PRACTICE_BKF_DifficultQuestions))
        return false;
    // The learning state has a new mark at once, but until the run ends the student may take it off again.
    return !m_question->isMarkChanged() && SessionData::getFlashCardByProductId(m_question->productId())
                                               .isDifficult(m_question->questionId());
}

void QuestionVariantBase::announceAnswer()
{
    m_saved = !answered();
    emit answerSaved();
}

#include "moc_QuestionVariantBase.cpp"
