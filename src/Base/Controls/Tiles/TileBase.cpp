#include "TileBase.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "ScreenTexts.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Symbols.h"
#include "Texts.h"
#include "TileCommands.h"
#include "TileContent.h"
#include "TilePassedOverlay.h"

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// A press that goes further than this, in design units, scrolls or slips; it is no tap.
constexpr double TapRange = 20;

} // namespace

TileBase::TileBase(QQuickItem *parent)
    : ItemRenderer(parent), m_flashCard(SessionData::getFlashCardByProductId(status().currentProductId()))
{
}

// What the tile shows

QString TileBase::command() const
{
    return data().metaType() == QMetaType::fromType<QString>() ? data().toString() : QString();
}

QString TileBase::titleKey() const
{
    return TileContent::titleKey(command());
}

QString TileBase::infoKey() const
{
    return TileContent::infoKey(command());
}

QString TileBase::info() const
{
    return ScreenTexts::getTileInfoText(infoKey());
}

QString TileBase::info2Key() const
{
    return TileContent::info2Key(command());
}

QString TileBase::icon() const
{
    return Symbols::getTileIcon(command());
}

QString TileBase::tinyIcon() const
{
    return Symbols::getTinyTileIcon(command());
}

QString TileBase::productIcon() const
{
    // The questions for the driving licence are the edition's own product.
    if (command() == COMMAND_Tarnwick && edition().ownLook)
        return u"smallLogoMR"_s;
    return Symbols::getProductIcon(command());
}

void TileBase::refresh()
{
    readAnew();
    emit dataChanged();
}

void TileBase::onDataChange()
{
    ItemRenderer::onDataChange();
    readAnew();
}

void TileBase::readAnew()
{
    addPassedOverlay();
    updateDecoImage();
    updateInfoButton();
    updateAccessible();
}

void TileBase::updateInfoButton()
{
    if (!infoButton)
        return;
    infoButton->setShown(!TileContent::explanation(command()).isEmpty());
    // Other tiles have one, too.
    infoButton->setAccessibleName(getText(u"MessageBox.Information"_s) + u", "_s + accessibleText());
}

void TileBase::addPassedOverlay()
{
    static const QStringList covered{COMMAND_GuidedTraining, COMMAND_TheoryTraining,
                                     COMMAND_PracticeByKnowledge, COMMAND_ExamSimulation};
    if (m_passedOverlay || !settings().studentTheoreticalTestPassed() || !covered.contains(command()))
        return;
    m_passedOverlay = new TilePassedOverlay;
    m_passedOverlay->setParent(this);
    m_passedOverlay->setSize(size());
    m_passedOverlay->setZ(99);
    m_passedOverlay->setParentItem(this);
    setEnabled(false);
}

bool TileBase::hasPicture() const
{
    return !TileContent::picture(command()).name.isEmpty();
}

void TileBase::updateDecoImage()
{
    // What was learned before the tile came is counted first: no light may show that is no longer true.
    FrameClock::instance().callLater(this, [this] { showDecoImage(); });
}

void TileBase::showDecoImage()
{
    if (!decoImage || !window())
        return;
    const TileContent::Picture picture = TileContent::picture(command());
    if (picture.name.isEmpty() || picture.name == m_decoImageName)
        return;
    m_decoImageName = picture.name;
    updateAccessible();
    ImageCacheManager::instance().setImageByName(picture.type, picture.name, decoImage);
}

void TileBase::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    onClick(part, infoButton, &TileBase::showInfo);
    onClick(part, statisticButton, &TileBase::showStatistic);
    if (part == decoImage) {
        m_decoImageName.clear();
        updateDecoImage();
    } else if (part == infoButton) {
        connect(infoButton, &PushButton::hoveredChanged, this, &TileBase::invalidateSkinState);
        updateInfoButton();
    } else if (part == statisticButton) {
        connect(statisticButton, &PushButton::hoveredChanged, this, &TileBase::invalidateSkinState);
    }
}

QString TileBase::currentSkinState() const
{
    const bool isButtonHovered =
        (infoButton && infoButton->isHovered()) || (statisticButton && statisticButton->isHovered());
    // What the pointer is over is the button, not the tile. A tile that is done with keeps its look.
    if (!isButtonHovered && isEnabled())
        return ItemRenderer::currentSkinState();
    return selected() && skin() && skin()->hasState(u"selected"_s) ? u"selected"_s : u"normal"_s;
}

QString TileBase::accessibleText() const
{
    return getText(titleKey());
}

QString TileBase::accessibleRemark() const
{
    return TileContent::remark(command());
}

void TileBase::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &TileBase::refresh);
    // The answers of the last practice or exam may be counted only now.
    const std::initializer_list<const DelayedActionCollector *> learningState{
        &m_flashCard, &SessionData::examSimulationStatistic()};
    for (const DelayedActionCollector *source : learningState)
        subscribe(source, &DelayedActionCollector::change, this, &TileBase::refresh);
    updateDecoImage();
}

void TileBase::leaveScreen()
{
    ItemRenderer::leaveScreen();
    ImageCacheManager::instance().clearImage(decoImage);
    m_decoImageName.clear();
}

void TileBase::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    ItemRenderer::geometryChange(newGeometry, oldGeometry);
    if (m_passedOverlay)
        m_passedOverlay->setSize(size());
}

// What a tap does

void TileBase::mousePressEvent(QMouseEvent *event)
{
    m_pressPosition = event->position();
    ItemRenderer::mousePressEvent(event);
}

void TileBase::mouseReleaseEvent(QMouseEvent *event)
{
    const QPointF way = event->position() - m_pressPosition;
    if (qAbs(way.x()) < TapRange && qAbs(way.y()) < TapRange)
        ItemRenderer::mouseReleaseEvent(event);
    else
        mouseUngrabEvent();
}

void TileBase::handleClick()
{
    if (command() == COMMAND_TheoryLesson)
        setSelected(!selected());
    else
        TileCommands::start(command(), this);
}

void TileBase::showInfo() const
{
    showMessage(TileContent::explanation(command()));
}

void TileBase::showStatistic() const
{
    status().setShowDashboardExamMenuFirst(statisticButton->property("showExamMenuFirst").toBool());
    status().setShowDashboard(true);
}

#include "moc_TileBase.cpp"
