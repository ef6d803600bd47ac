#include "bGQ_ExamStateItemRenderer.h"

#include "Enum.h"
#include "GetText.h"
#include "StringUtil.h"

using namespace Qt::StringLiterals;

const BGQExamSimulationResult &bGQ_ExamStateItemRenderer::exam() const
{
    static const BGQExamSimulationResult none;
    const auto exam = data().value<std::shared_ptr<BGQExamSimulationResult>>();
    return exam ? *exam : none;
}

QStringList bGQ_ExamStateItemRenderer::points() const
{
    if (!exam().isCompleted)
        return {getText(u"LearningState.ExamNotFinished"_s)};
    const QString total = u" / "_s + StringUtil::fromNumber(exam().totalPoints());
    QStringList points{StringUtil::fromNumber(exam().points()) + total};
    if (!qIsNaN(exam().instructorPoints()))
        points.append(StringUtil::fromNumber(exam().instructorPoints()) + total);
    return points;
}

QVariantList bGQ_ExamStateItemRenderer::lines() const
{
    if (!exam().isCompleted)
        return {};
    const auto line = [](double result) {
        const bool isPassed = result == Enum::EXAMRESULT_Passed || result == Enum::EXAMRESULT_PassedNotRated;
        return QVariantMap{{u"result"_s, isPassed                              ? u"correct"_s
                                         : result == Enum::EXAMRESULT_NotRated ? u""_s
                                                                               : u"wrong"_s}};
    };
    QVariantList lines{line(exam().result())};
    // A verdict by the choice questions alone is not the instructor's.
    if (!qIsNaN(exam().instructorPoints()) && !qIsNaN(exam().instructorResult()))
        lines += line(exam().instructorResult());
    return lines;
}

#include "moc_bGQ_ExamStateItemRenderer.cpp"
