#include "QuestionInfoBar.h"

#include "Accessors.h"
#include "Edition.h"
#include "GetText.h"
#include "IQuestion.h"
#include "LicenseClassUtility.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "Student.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

namespace {

QString classInfo(const IQuestion &question)
{
    const auto names = edition().classNames;
    if (names == Edition::ClassNames::Grouped)
        return LicenseClassUtility::formatClasses(student().licenseClasses(), u", "_s);
    if (names == Edition::ClassNames::Swiss)
        return getText(u"General.Class"_s) + u' ' + question.licenseClassesText();
    if (status().isBrindleCheckActive())
        return {};
    if (question.isBasicKnowledge())
        return getText(u"PracticeByKnowledge.BasicKnowledge"_s);
    return getText(u"Question.Class"_s) + u' ' + question.licenseClassesText();
}

} // namespace

void QuestionInfoBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == lblPoints)
        lblPoints->setVisible(edition().questionPoints);
}

void QuestionInfoBar::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &QuestionInfoBar::updateText);
    subscribe(&SessionData::practiceQuestions(), &ISimpleQuestionContainer::questionChanged, this,
              &QuestionInfoBar::updateText);
    updateText();
}

void QuestionInfoBar::updateText()
{
    const PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    const auto question = practice.currentQuestion();
    if (!question || !skin())
        return;
    const auto write = [](QQuickItem *label, const QString &text) { label->setProperty("text", text); };
    write(lblClassInfo, classInfo(*question));
    write(lblPosition, u"%1/%2"_s.arg(practice.currentIndex() + 1).arg(practice.count()));
    write(lblPoints, getText(u"Question.Points"_s, StringUtil::fromNumber(question->wrongValue())));
    write(lblOfficialQuestionNumber, question->officialQuestionNr());
}

#include "moc_QuestionInfoBar.cpp"
