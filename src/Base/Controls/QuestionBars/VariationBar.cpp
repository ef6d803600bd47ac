/*
 * Shows the picture of the current variant and leads to the others by buttons, swipes and a group
 * of squares. A new question or container ends in updateDisplay(), which reads everything anew
 * from the container and loads a picture only if the variant or its id differs from m_shown.
 * Whether the variants lie over the picture hangs on m_flashStart: startFlash() sets it,
 * checkFlash() watches it on each frame, and endFlash() clears it. currentSkinState() derives the
 * look from that time, the film and the missing picture, so whoever changes one of these has to
 * invalidate the skin state.
 */
#include "VariationBar.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "ConfigContainer.h"
#include "DeviceCapabilities.h"
#include "Edition.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "FrameClock.h"
#include "IQuestion.h"
#include "IQuestionContainer.h"
#include "IQuestionVariant.h"
#include "ImageCacheManager.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

namespace {

constexpr std::chrono::milliseconds FLASH_DURATION{4000};
/// The tap that ends a swipe does not hide the variants that the swipe has just shown.
constexpr std::chrono::milliseconds MIN_SWIPE_INTERVAL{1000};

// Without a start nothing is within the span, so callers need not test for it. The end is
// exclusive: with a span of 1000 ms, 999 ms still count and 1000 ms do not.
bool isWithin(std::optional<std::chrono::milliseconds> start, std::chrono::milliseconds span)
{
    return start && ElapsedClock::now() - *start < span;
}

/// Pointers hover; fingers do not.
bool hasPointer()
{
    return !config().mobile || config().desktop;
}

// A picture id is looked up together with a type, and the type follows from the state of the
// application. States not named here count as those of ordinary questions.
QString imageType()
{
    if (status().isIn({Enum::STATE_PerceptionQuestion, Enum::STATE_PerceptionQuestions}))
        return Enum::IMAGE_TYPE_PerceptionQuestion;
    if (status().isIn({Enum::STATE_PracticalPackage, Enum::STATE_PracticalPackages}))
        return Enum::IMAGE_TYPE_PracticalPackage;
    return Enum::IMAGE_TYPE_Question;
}

} // namespace

bool VariationBar::isNoticeBoxed()
{
    return !edition().ownLook;
}

VariationBar::VariationBar(QQuickItem *parent) : PushButton(parent)
{
    // The picture takes the presses, since it can be dragged.
    connect(this, &SkinnedComponent::bubbling, this, [this](BubblingEvent *event) {
        if (event->type != "tap"_L1)
            return;
        event->consumed = true;
        click();
    });
}

void VariationBar::followQuestions()
{
    // Otherwise the former container would go on flashing the bar when its question changes.
    disconnect(m_following);
    if (questions())
        m_following = connect(questions(), &ISimpleQuestionContainer::questionChanged, this,
                              [this] { flashOverlay(false); });
    updateAlternativeImage();
    flashOverlay(false);
}

void VariationBar::partAdded(const SkinPartBase &part)
{
    PushButton::partAdded(part);
    onClick(part, btnNext, [this] { moveVariant(true); });
    onClick(part, btnPrevious, [this] { moveVariant(false); });
    if (part == imgQuestion) {
        // Directly connected slots run in the order of connection, so a handler of complete() or
        // failed() still reads the former hasFailed.
        connect(imgQuestion, &MultitouchImage::loadComplete, this, &VariationBar::complete);
        connect(imgQuestion, &MultitouchImage::loadFailed, this, &VariationBar::failed);
        connect(imgQuestion, &MultitouchImage::loadComplete, this, [this] { setHasFailed(false); });
        connect(imgQuestion, &MultitouchImage::loadFailed, this, [this] { setHasFailed(true); });
        const auto swipe = [this](bool forward) {
            // The time is noted before the move, so that flashOverlay() can tell the tap that ends
            // this swipe from a real one.
            m_lastSwipe = ElapsedClock::now();
            moveVariant(forward);
        };
        connect(imgQuestion, &MultitouchImage::swipeLeft, this, [swipe] { swipe(true); });
        connect(imgQuestion, &MultitouchImage::swipeRight, this, [swipe] { swipe(false); });
    }
}

void VariationBar::enterScreen()
{
    PushButton::enterScreen();
    updateAlternativeImage();
    updateDisplay();
}

void VariationBar::leaveScreen()
{
    endFlash();
    if (imgQuestion)
        ImageCacheManager::instance().clearImage(imgQuestion);
    // An empty pair matches no variant, so updateDisplay() loads the picture again when the screen
    // is entered. Without this the cleared image would stay empty for the same question.
    m_shown = {};
    PushButton::leaveScreen();
}

IQuestionContainer *VariationBar::run() const
{
    return qobject_cast<IQuestionContainer *>(questions());
}

// The raw pointer holds no share in the question. Use it at once; m_shown keeps one just for
// comparison.
IQuestionVariant *VariationBar::currentVariant() const
{
    const auto question = questions() ? questions()->currentQuestion() : nullptr;
    return question ? question->currentVariant() : nullptr;
}

// An exam that is being reviewed does not count: reviewMode() is NaN only outside a review.
bool VariationBar::isExamMode() const
{
    return run() && run()->isExamSimulationMode() && qIsNaN(run()->reviewMode());
}

bool VariationBar::isFeedbackStates() const
{
    // Needs a current variant. pictureId(), the one caller, is reached after updateDisplay() has
    // checked for it.
    return run() && !isExamMode() && currentVariant()->answered();
}

bool VariationBar::hasVariants() const
{
    // The order matters: a current variant proves that there are a container and a question to ask
    // for the list.
    return currentVariant() && !isExamMode() && questions()->currentQuestion()->variantList().size() > 1;
}

bool VariationBar::isOverlayShown() const
{
    return hasVariants() && m_flashStart;
}

bool VariationBar::isNoImageInfoShown() const
{
    const IQuestionVariant *variant = currentVariant();
    // A start picture fills the place until the film has been started, so the notice waits until
    // then.
    if (!variant || isExamMode() || !qIsNaN(variant->pictureId()) ||
        (!qIsNaN(variant->startPictureId()) && variant->videoStarted() == 0))
        return false;
    // Where a picture stands in, a mouse finds the notice by pointing at it.
    return alternativePicture().isEmpty() || m_flashStart || DeviceCapabilities::device.hasTouchscreen;
}

QString VariationBar::currentSkinState() const
{
    // The film goes before the plain overlay, and both before the notice. It is offered until it
    // has been started once, either because the variant asks for it or because a film exists in
    // the question view.
    const IQuestionVariant *variant = currentVariant();
    if (variant && !isFullScreen() && variant->videoStarted() == 0 &&
        (variant->showVideo() || (!qIsNaN(variant->videoId()) && status().isIn({Enum::STATE_QuestionView}))))
        return isOverlayShown() ? u"videoAndHovered"_s : u"video"_s;
    if (isOverlayShown())
        return u"hovered"_s;
    return skin()->hasState(u"noImageInfo"_s) && isNoImageInfoShown() ? u"noImageInfo"_s : u"normal"_s;
}

double VariationBar::pictureId(const IQuestionVariant &variant) const
{
    // The start picture stands for a film not yet seen. With start picture 12 and picture 30 the
    // result is 12 before the film and 30 once it has been started, the answer is given outside an
    // exam, or a review is on.
    const bool isFilmDue =
        variant.videoStarted() == 0 && !isFeedbackStates() && qIsNaN(questions()->reviewMode());
    return isFilmDue && !qIsNaN(variant.startPictureId()) ? variant.startPictureId() : variant.pictureId();
}

void VariationBar::updateDisplay()
{
    // Property setters can lead here before the skin has added its parts.
    if (!imgQuestion)
        return;
    // Buttons and index come before the test for a variant, so that they also vanish when there is
    // no question.
    for (PushButton *button : {static_cast<PushButton *>(btnPrevious), static_cast<PushButton *>(btnNext)}) {
        if (button)
            button->setShown(hasVariants());
    }
    invalidateSkinState();
    const IQuestionVariant *variant = currentVariant();
    if (lblVariantIndex)
        lblVariantIndex->setVisible(showVariantIndex() && hasVariants());
    if (!variant)
        return;

    const auto question = questions()->currentQuestion();
    const QList<IQuestionVariant *> variants = question->variantList();
    // The id counts from zero: variantId 2 among five variants reads 3/5.
    if (lblVariantIndex)
        lblVariantIndex->setProperty("text", u"%1/%2"_s.arg(variant->variantId() + 1).arg(variants.size()));

    const double picture = pictureId(*variant);
    const bool hasPicture = !qIsNaN(picture);
    setShown(hasPicture || !isExamMode());
    setEnabled(hasPicture);
    // The other variants may have one.
    skin()->setEnabled(true);
    grpImage->setVisible(hasPicture);
    if (imgAlternative)
        imgAlternative->setVisible(!hasPicture);
    // The same picture again would lose the place to which it was zoomed and dragged.
    if (m_shown != std::pair(variant, picture)) {
        // NaN differs even from itself, so a question without a picture comes through here at each
        // update, which merely resets the flag.
        setHasFailed(false);
        if (hasPicture)
            ImageCacheManager::instance().setImageById(imageType(), picture, imgQuestion);
    }
    m_shown = {variant, picture};
    imgQuestion->setEnableSwipe(hasVariants());

    // Each pointer shares ownership of the question but points at the variant, so a square keeps
    // its variant alive even after the container has moved on.
    QVariantList squares;
    for (IQuestionVariant *entry : variants)
        squares += QVariant::fromValue(std::shared_ptr<IQuestionVariant>(question, entry));
    variationGroup->setDataProvider(squares);
}

void VariationBar::moveVariant(bool forward)
{
    // Trainers stop here, as run() is null for them. Nothing is redrawn in this method; that
    // happens when the container reports questionChanged.
    if (!run() || !hasVariants())
        return;
    if (forward)
        run()->nextVariant();
    else
        run()->previousVariant();
}

// The variants show themselves for a while

void VariationBar::flashOverlay(bool isTap)
{
    // After a swipe at 5000 ms a tap at 5300 ms is dropped, while one at 6000 ms counts again.
    if (isTap && isWithin(m_lastSwipe, MIN_SWIPE_INTERVAL))
        return;
    if (isTap && m_flashStart)
        endFlash();
    else
        startFlash();
    // Needed even if the flash alone has changed nothing, since followQuestions() relies on this
    // call to show the new question.
    updateDisplay();
}

void VariationBar::startFlash()
{
    // A repeated call starts the time anew, and the unique connection keeps checkFlash() from
    // running several times a frame. That check works with member functions, not with lambdas.
    m_flashStart = ElapsedClock::now();
    connect(&FrameClock::instance(), &FrameClock::frame, this, &VariationBar::checkFlash,
            Qt::UniqueConnection);
    invalidateSkinState();
}

void VariationBar::endFlash()
{
    m_flashStart.reset();
    // Spares the work on each frame while the variants are hidden. Calling this without a running
    // flash does no harm.
    disconnect(&FrameClock::instance(), &FrameClock::frame, this, &VariationBar::checkFlash);
    invalidateSkinState();
}

void VariationBar::checkFlash()
{
    if (!isWithin(m_flashStart, FLASH_DURATION))
        endFlash();
}

void VariationBar::hoverMoveEvent(QHoverEvent *event)
{
    PushButton::hoverMoveEvent(event);
    // Each move prolongs the flash. It bypasses flashOverlay(), which would rebuild the squares
    // with every move of the mouse.
    if (isHovered() && hasPointer())
        startFlash();
}

void VariationBar::hoverLeaveEvent(QHoverEvent *event)
{
    PushButton::hoverLeaveEvent(event);
    if (hasPointer())
        endFlash();
}

/// This edition says in words that there is no picture, and exams show none that is not the question's.
bool VariationBar::hasAlternativeImage() const
{
    return imgAlternative && !edition().ownLook && !(run() && run()->isExamSimulationMode());
}

// Empty also for areas and application types without a picture of their own; isNoImageInfoShown()
// then shows the notice at once.
QString VariationBar::alternativePicture() const
{
    if (!hasAlternativeImage())
        return {};
    const QString type = features().applicationType();
    switch (status().currentArea()) {
    case Enum::AREA_Praxis:
        return u"Relief_Icons_0000_praxis.png"_s;
    case Enum::AREA_Additional:
        return u"Relief_Icons_0001_zusatz.png"_s;
    case Enum::AREA_Main:
        if (type == Enum::APPLICATIONTYPE_Summit || type == Enum::APPLICATIONTYPE_Demo)
            return u"Relief_Icons_0005_lernweg.png"_s;
        if (type == Enum::APPLICATIONTYPE_Ascent)
            return u"Relief_Icons_0004_theorie.png"_s;
        if (type == Enum::APPLICATIONTYPE_Tidepass)
            return u"Relief_Icons_0003_grund.png"_s;
        return {};
    default:
        return {};
    }
}

void VariationBar::updateAlternativeImage()
{
    if (!hasAlternativeImage())
        return;
    const QString picture = alternativePicture();
    // Clearing keeps the picture of a former area from staying in place.
    if (picture.isEmpty())
        ImageCacheManager::instance().clearImage(imgAlternative);
    else
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, picture, imgAlternative);
}

#include "moc_VariationBar.cpp"
