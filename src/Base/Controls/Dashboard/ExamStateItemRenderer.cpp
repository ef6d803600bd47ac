/*
 * Turns the exam in the row's data into a date, result lines and a button that opens it again. The
 * widths come from the ExamState found among the row's parents. A change of language signals
 * dataChanged, so that the properties are read anew, and the offline mode switches the skin state.
 */
#include "ExamStateItemRenderer.h"

#include "Accessors.h"
#include "Enum.h"
#include "ExamReview.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

ExamStateItemRenderer::ExamStateItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

const ExamSimulationResult &ExamStateItemRenderer::exam() const
{
    // Static because the method returns a reference, which must outlive the call when the row has
    // no exam.
    static const ExamSimulationResult none;
    const auto exam = data().value<std::shared_ptr<ExamSimulationResult>>();
    return exam ? *exam : none;
}

ExamState *ExamStateItemRenderer::columns() const
{
    // Ends with null when no parent is an ExamState, and the cast below keeps it null.
    QQuickItem *item = parentItem();
    while (item && !qobject_cast<ExamState *>(item))
        item = item->parentItem();
    return static_cast<ExamState *>(item);
}

QString ExamStateItemRenderer::date() const
{
    // Without a positive timestamp the date is shown as the exam's own text.
    const qint64 timestamp = identity().timestamp;
    return timestamp > 0
               ? SessionData::stringTable().getShortDateString(QDateTime::fromMSecsSinceEpoch(timestamp))
               : identity().date;
}

QVariantList ExamStateItemRenderer::lines() const
{
    QVariantList lines;
    const auto add = [&](const ExamClassResult &result, const QString &name, const QString &mark) {
        lines +=
            QVariantMap{{u"name"_s, name}, {u"errorPoints"_s, result.wrongValueSum}, {u"result"_s, mark}};
    };
    // Name and mark stay empty for the basic knowledge; an exam flagged as old Mofa gets no such
    // line.
    if (exam().basicKnowledgeResult && !exam().isOldMofa)
        add(*exam().basicKnowledgeResult, {}, {});
    for (const ExamClassResult &result : exam().classResults) {
        // Whatever is not passed is marked wrong, including a result that is neither.
        add(result, result.licenseClassKey,
            result.result == Enum::EXAMRESULT_Passed ? u"correct"_s : u"wrong"_s);
    }
    return lines;
}

void ExamStateItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    onClick(part, btnReview, [this] { ExamReview::open(identity().examSimulationId); });
}

QString ExamStateItemRenderer::currentSkinState() const
{
    return status().offlineMode() ? u"offline"_s : u"online"_s;
}

void ExamStateItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&status(), &StatusManager::offlineModeChanged, this,
              &ExamStateItemRenderer::invalidateSkinState);
    // Dates and the names of the classes differ by language.
    subscribe(&Texts::instance(), &Texts::changed, this, &ItemRenderer::dataChanged);
    invalidateSkinState();
}

void ExamStateItemRenderer::itemChange(ItemChange change, const ItemChangeData &value)
{
    ItemRenderer::itemChange(change, value);
    // The columns are looked up through the parents, so a new parent can mean another list or
    // none.
    if (change == ItemParentHasChanged)
        emit columnsChanged();
}

#include "moc_ExamStateItemRenderer.cpp"
