#include "PracticalPackageView.h"

#include "Accessors.h"
#include "BackButton.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PracticalPackageContainer.h"
#include "SessionData.h"
#include "Texts.h"
#include "VideoMenuElement.h"

using namespace Qt::StringLiterals;

void PracticalPackageView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::practicalPackage(), &ISimpleQuestionContainer::questionChanged, this,
              &PracticalPackageView::updateDisplay);
    subscribe(&Texts::instance(), &Texts::changed, this, &PracticalPackageView::updateDisplay);
    updateDisplay();
}

void PracticalPackageView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnPlay, &PracticalPackageView::play);
    if (part == toolBar) {
        toolBar->setQuestions(&SessionData::practicalPackage());
        toolBar->setShown(SessionData::practicalPackage().currentQuestion() != nullptr);
    }
}

QStringList PracticalPackageView::results() const
{
    QStringList results;
    for (const auto &element : SessionData::practicalPackage().elementList()) {
        if (!element->hideStatus())
            results += !element->answered() ? u""_s : element->correct() ? u"correct"_s : u"wrong"_s;
    }
    return results;
}

void PracticalPackageView::explainResults() const
{
    showMessage(getText(u"Info.PracticalPackageStatus"_s));
}

void PracticalPackageView::updateDisplay()
{
    const PracticalPackageContainer &package = SessionData::practicalPackage();
    if (BackButton *back = BackButton::instance())
        back->setIsPracticalPackageFinished(package.isFinished());
    emit changed();
    if (const auto element = package.currentElement(); std::exchange(m_shown, element) != element && element)
        play();
}

void PracticalPackageView::play()
{
    const auto film =
        std::dynamic_pointer_cast<VideoMenuElement>(SessionData::practicalPackage().currentElement());
    if (!film)
        return;
    screen().playVideoMenu(film, [film] {
        // The student may have left the package, or its film may have been started twice.
        PracticalPackageContainer &package = SessionData::practicalPackage();
        if (package.currentElement() == film)
            package.nextElement();
    });
}

#include "moc_PracticalPackageView.cpp"
