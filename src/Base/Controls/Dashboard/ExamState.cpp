/*
 * Feeds the list of exams and works out the column widths that its rows share. New statistics
 * refresh the list while it is in sight, and a new width of the list recomputes the columns.
 */
#include "ExamState.h"

#include "ExamSimulationStatistic.h"
#include "Guide.h"
#include "SessionData.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {
QPointer<ExamState> latest;
}

ExamState *ExamState::instance()
{
    return latest;
}

void ExamState::partAdded(const SkinPartBase &part)
{
    DashboardBlock::partAdded(part);
    onClick(part, btnInfo, [this] { explain(infoKey()); });
    if (part == dataGroup) {
        connect(dataGroup, &QQuickItem::widthChanged, this, &ExamState::updateColumns);
        // The list may have its width already, in which case no change would be signalled.
        updateColumns();
    }
}

QString ExamState::infoKey() const
{
    return u"Sandreef.Info.ExamStatistic"_s;
}

void ExamState::enterScreen()
{
    DashboardBlock::enterScreen();
    subscribe(&SessionData::examSimulationStatistic(), &ExamSimulationStatistic::change, this,
              &ExamState::refreshInSight);
}

void ExamState::refresh()
{
    // Phones keep the lists of all products.
    latest = this;
    dataGroup->setDataProvider(exams());
}

QVariantList ExamState::exams() const
{
    QVariantList exams;
    const auto results = SessionData::examSimulationStatistic().resultList();
    // Each row gets its own copy behind a shared pointer, the very type that the row asks its data
    // for.
    for (const ExamSimulationResult &result : results)
        exams += QVariant::fromValue(std::make_shared<ExamSimulationResult>(result));
    return exams;
}

// Their captions are long in some languages, and the columns before them have room to spare.

int ExamState::errorPointColumnWidth() const
{
    return Guide::instance().isPhone() ? 178 : 112;
}

int ExamState::resultColumnWidth() const
{
    return Guide::instance().isPhone() ? 116 : ColumnWidth;
}

void ExamState::updateColumns()
{
    if (dataGroup->width() <= 0)
        return;
    // The date and class columns share what is left, rounded down. Off phones, a width of 601
    // leaves 601 - (112 + 95 + 5) = 389, so each gets 194. A list that is too narrow gives 0, not
    // a negative width.
    const double free = dataGroup->width() - (errorPointColumnWidth() + resultColumnWidth() + 5);
    m_freeColumnWidth = std::max(0, int(std::floor(free / 2)));
    emit columnsChanged();
}

#include "moc_ExamState.cpp"
