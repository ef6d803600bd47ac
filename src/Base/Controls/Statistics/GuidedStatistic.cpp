#include "GuidedStatistic.h"

#include "Accessors.h"
#include "GetText.h"
#include "Guide.h"
#include "GuidedLearnPath.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "Texts.h"

#include <QPainter>

#include <cmath>

using namespace Qt::StringLiterals;

GuidedStatistic::GuidedStatistic(QQuickItem *parent) : LabelledDisplay(parent)
{
    connect(&student(), &Student::change, this, &GuidedStatistic::followProgress);
    connect(&Texts::instance(), &Texts::changed, this, &GuidedStatistic::followProgress);
}

void GuidedStatistic::setProgress(const GuidedProgress &progress)
{
    m_progress = progress;
    m_isKnown = true;
    repaint();
    emit progressChanged();
}

const IGuidedLearnPath &GuidedStatistic::guidedLearnPath() const
{
    return SessionData::guidedLearnPath();
}

void GuidedStatistic::componentComplete()
{
    LabelledDisplay::componentComplete();
    followProgress();
}

void GuidedStatistic::itemChange(ItemChange change, const ItemChangeData &value)
{
    LabelledDisplay::itemChange(change, value);
    if (change == ItemVisibleHasChanged && value.boolValue && m_isOutdated)
        followProgress();
}

void GuidedStatistic::followProgress()
{
    // A forecast takes long to work out, and each answer changes it.
    m_isOutdated = !isVisible();
    if (m_isOutdated)
        return;
    // Requests may wait that change everything.
    GuidedLearnPath::afterRequests(this, [this] { readProgress(); });
}

void GuidedStatistic::readProgress()
{
    const IGuidedLearnPath &path = guidedLearnPath();
    if (!path.isLoaded())
        return; // what was drawn last stays
    GuidedProgress progress;
    progress.stepIndex = path.completed() ? GuidedProgress::StepCount : path.stepIndex();
    progress.stepCorrectPercentage = path.stepCorrectPercentage();
    while (progress.completedNiveaus < GuidedProgress::NiveauCount &&
           path.isNiveauCompleted(progress.completedNiveaus))
        ++progress.completedNiveaus;
    progress.totalStatus = student().totalStatus();
    progress.showForecast = student().showForecast();
    if (progress.showForecast && progress.completed())
        progress.examsToGreen = student().countExamToStatusGreen();
    for (int niveau = 0; progress.showForecast && niveau < GuidedProgress::NiveauCount; ++niveau) {
        progress.dates[niveau] = student().getForecastDateText(niveau);
        progress.remainingDays[niveau] = student().getForecastRemainingDaysText(niveau);
    }
    setProgress(progress);
}

void GuidedStatistic::updateLabels()
{
    if (!m_isKnown)
        return;
    m_border = borderWeight();
    m_contentWidth = width() - 2 * m_border;
    m_contentHeight = height() - 2 * m_border;
    calculateValues();
    showLabels();
}

void GuidedStatistic::paint(QPainter *painter)
{
    if (m_isKnown)
        drawChildren(painter);
}

void GuidedStatistic::calculateValues()
{
    m_niveauWidth = std::floor((m_contentWidth - 5) * 0.5 / 3);
    m_finalStepWidth = m_contentWidth - 5 - 3 * m_niveauWidth;
    m_progressHeight = std::floor(m_contentHeight / (hasLabels() ? 3.5 : 2.5));
    m_detailHeight = std::floor((m_contentHeight - m_progressHeight - 1) / 4);
    m_stepWidth = std::floor((m_niveauWidth - 2) / 3);
    m_middleStepWidth = m_niveauWidth - 2 * (m_stepWidth + 1);
}

void GuidedStatistic::drawChildren(QPainter *painter)
{
    drawBackground(painter);
    drawShadowArea(painter);

    const QRectF groove(m_border, m_border, m_contentWidth, m_progressHeight);
    fillDown(painter, groove, {{0, 0x464646}, {1, 0x6D6D6D}});
    const double share = qBound(0.0, qIsNaN(m_progress.totalStatus) ? 0 : m_progress.totalStatus / 100, 1.0);
    const double filled = std::floor(m_contentWidth * share);
    if (filled >= 1) {
        QLinearGradient status(groove.topLeft(), groove.topRight());
        status.setStops({{0, 0xFF761A}, {0.5, 0xFFF71A}, {1, 0xA7E52C}});
        painter->setOpacity(0.75);
        painter->fillRect(QRectF(groove.topLeft(), QSizeF(filled, m_progressHeight)), status);
        painter->setOpacity(1);
    }
    fillDown(painter, {groove.topLeft(), QSizeF(m_contentWidth, 4)},
             {{0, QColor(0, 0, 0, 100)}, {1, QColor(0, 0, 0, 0)}});

    drawSteps(painter);

    const QColor line = 0x202020;
    const double top = m_border + m_progressHeight;
    const double stairs = 3 * m_niveauWidth + 2;
    for (const int niveau : {1, 2})
        painter->fillRect(QRectF(niveauX(niveau) - 1, top + 1, 1, bottom() - top - 1), line);
    painter->fillRect(QRectF(m_border, top, stairs, 1), line);
    painter->fillRect(QRectF(finalStepX(), top, m_finalStepWidth, 1), line);
}

void GuidedStatistic::drawBackground(QPainter *painter)
{
    fillDown(painter, boundingRect(), {{0, 0x3A3A3A}, {1, 0x777777}});
    fillDown(painter, boundingRect().adjusted(1, 1, -1, -1), {{0, 0x484848}, {1, 0x252525}});
    const QColor ground = 0x555555;
    painter->fillRect(QRectF(m_border, m_border, 3 * m_niveauWidth + 2, m_contentHeight), ground);
    painter->fillRect(QRectF(finalStepX(), m_border, m_finalStepWidth, m_contentHeight), ground);
}

void GuidedStatistic::drawShadowArea(QPainter *painter)
{
    for (int niveau = 0; niveau < GuidedProgress::NiveauCount; ++niveau) {
        const double height = niveau * m_detailHeight + stepOffset();
        if (height > 0) {
            fillDown(painter, {niveauX(niveau), bottom() - height, m_niveauWidth, height},
                     {{0, 0x111111}, {1, 0x373737}});
        }
    }
}

void GuidedStatistic::drawSteps(QPainter *painter)
{
    QPointF place(m_border, bottom() - m_detailHeight - stepOffset());
    for (int i = 0; i < GuidedProgress::StepCount; ++i) {
        const double width = i % 3 == 1 ? m_middleStepWidth : m_stepWidth;
        const double percentage = i < m_progress.stepIndex    ? 100
                                  : i == m_progress.stepIndex ? m_progress.stepCorrectPercentage
                                                              : 0;
        drawStep(painter, {place, QSizeF(width, m_detailHeight)}, percentage);
        place.rx() += width + 1;
        if (i % 3 == 2)
            place.ry() -= m_detailHeight;
    }
}

void GuidedStatistic::drawStep(QPainter *painter, const QRectF &step, double percentage)
{
    if (percentage < 100)
        painter->fillRect(step, QColor(0x6E6E6E));
    QRectF filled = step;
    filled.setWidth(step.width() * percentage / 100);
    if (percentage > 0)
        fillDown(painter, filled, {{0, 0xB4F630}, {0.498, 0xC3FF3F}, {0.502, 0xA4E620}, {1, 0xAFF12B}});
}

void GuidedStatistic::showLabels()
{
    if (hasLabels())
        updateNiveauLabels();
    updateLock();
}

void GuidedStatistic::updateNiveauLabels()
{
    const StringTableContainer &texts = SessionData::stringTable();
    // Elsewhere the names may be too long.
    const bool hasNames =
        dashboardMode() && texts.activeLanguageKey() == StringTableContainer::FALLBACK_LANGUAGE_KEY();
    const auto text = [&](int number) {
        return hasNames ? getText(u"GuidedStatistic.Niveau%1"_s.arg(number)) : QString::number(number) + u'.';
    };
    const double top = m_border + m_progressHeight + 3;
    // Where the rows are low, the numbers need nearly all of their height.
    const TextStyle style{.size = qMax(m_detailHeight * (dashboardMode() ? 0.6 : 0.8),
                                       qMin(m_detailHeight * 0.8, double(Guide::instance().captionText()))),
                          .color = 0xC0C0C0};
    for (int niveau = 0; niveau < GuidedProgress::NiveauCount; ++niveau) {
        showText(u"niveau%1"_s.arg(niveau), text(niveau + 1),
                 {niveauX(niveau), top, m_niveauWidth, m_detailHeight}, style);
    }

    const bool isNearGreen = m_progress.completed() && m_progress.showForecast;
    QRectF area(finalStepX(), top, m_finalStepWidth, m_detailHeight);
    if (isInTileOnPhone() && !isNearGreen) {
        const double lock = 15 + symbolSize(u"symbolLock"_s, 0.6).width();
        area = {area.x() + lock, top - 2, area.width() - lock, bottom() - top + 2};
        showText(u"niveau3"_s, text(4), area, {.size = 3 * m_detailHeight, .color = style.color});
    } else if (isNearGreen && !dashboardMode()) {
        showText(u"niveau3"_s, u"4. "_s + getText(u"Statistic.ExamMaturity"_s), area, style);
    } else {
        showText(u"niveau3"_s, text(4), area, style);
    }
}

void GuidedStatistic::updateLock()
{
    if (m_progress.completed() && m_progress.showForecast && hasLabels())
        return;
    const bool isPhone = Guide::instance().isPhone();
    const double scale = isInTileOnPhone() ? 0.6
                         : dashboardMode() ? (isPhone ? 1 : 0.75)
                         : tileMode()      ? 0.5
                                           : 0.4;
    const QString source = m_progress.completed() ? u"symbolUnlock"_s : u"symbolLock"_s;
    const QRectF room(finalStepX(), m_border + m_progressHeight + 1, m_finalStepWidth,
                      m_contentHeight - m_progressHeight - 1);
    QSizeF size = symbolSize(source, scale);
    // It would cover the number.
    const double height = room.height() - (isInTileOnPhone() || !hasLabels() ? 0 : m_detailHeight + 10);
    if (size.height() > height)
        size.scale(size.width(), height, Qt::KeepAspectRatio);
    QRectF place(QPointF(), size);
    place.moveCenter(room.center());
    if (isInTileOnPhone())
        place.moveLeft(room.left() + 15);
    else if (hasLabels())
        place.moveBottom(qMin(place.bottom() + size.height() / 5, room.bottom() - 5)); // below the number
    showSymbol(u"lock"_s, source, place);
}

bool GuidedStatistic::isInTileOnPhone() const
{
    return tileMode() && Guide::instance().isPhone();
}

#include "moc_GuidedStatistic.cpp"
