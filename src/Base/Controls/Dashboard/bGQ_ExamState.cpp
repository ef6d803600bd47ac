#include "bGQ_ExamState.h"

#include "BGQExamSimulationStatistic.h"
#include "Guide.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

/// Phones have larger letters.
static int columnWidth(int tablet)
{
    return Guide::instance().isPhone() ? tablet * 3 / 2 : tablet;
}

int bGQ_ExamState::dateColumnWidth() const
{
    return columnWidth(95);
}

int bGQ_ExamState::errorPointColumnWidth() const
{
    return columnWidth(95);
}

int bGQ_ExamState::classColumnWidth() const
{
    const int others = dateColumnWidth() + errorPointColumnWidth() + resultColumnWidth() + 5;
    return dataGroup ? std::max(0, int(dataGroup->width()) - others) : 0;
}

void bGQ_ExamState::enterScreen()
{
    ExamState::enterScreen();
    subscribe(&SessionData::bGQ_ExamSimulationStatistic(), &BGQExamSimulationStatistic::change, this,
              &bGQ_ExamState::refreshInSight);
}

QVariantList bGQ_ExamState::exams() const
{
    QVariantList exams;
    const auto results = SessionData::bGQ_ExamSimulationStatistic().resultList();
    for (const BGQExamSimulationResult &result : results)
        exams += QVariant::fromValue(std::make_shared<BGQExamSimulationResult>(result));
    return exams;
}

QString bGQ_ExamState::infoKey() const
{
    return u"Info.LearningState.BGQExamStatistic"_s;
}

#include "moc_bGQ_ExamState.cpp"
