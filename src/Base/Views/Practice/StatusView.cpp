#include "StatusView.h"

#include "Enum.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "ImageCacheManager.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Texts.h"

#include <stdexcept>

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

/// The item fills the container.
void place(QQuickItem *item, QQuickItem *container)
{
    item->setParent(container);
    item->setParentItem(container);
    item->property("anchors").value<QObject *>()->setProperty("fill", QVariant::fromValue(container));
}

QString guidedStatusClass()
{
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    constexpr int LastStep = 8;
    return path.statusWrongCount() > 0    ? u"GuidedStepStatus"_s
           : path.stepIndex() == LastStep ? u"GuidedFinishStatus"_s
                                          : u"GuidedStepFinishStatus"_s;
}

} // namespace

QString StatusView::statusClass(const QString &state)
{
    static const QHash<QString, QString> classes{
        {STATE_PracticeByKnowledge, u"KnowledgeStatus"_s},
        {STATE_FlashCard, u"FlashCardStatus"_s},
        {STATE_bGQ_SingleChoiceTrainer, u"FlashCardStatus"_s},
        {STATE_BKF_SingleChoiceTrainer, u"FlashCardStatus"_s},
        {STATE_bGQ_OpenQuestionsTrainer, u"OpenFlashCardStatus"_s},
        {STATE_BKF_OpenQuestionsTrainer, u"OpenFlashCardStatus"_s},
        {STATE_AnimationTrainer, u"FlashCardStatus"_s},
        {STATE_RoadSignTrainer, u"FlashCardStatus"_s},
        {STATE_PictureTrainer, u"FlashCardStatus"_s},
        {STATE_NumericTrainer, u"FlashCardStatus"_s},
        {STATE_ChangedQuestionTrainer, u"FlashCardStatus"_s},
        {STATE_bGQ_ChangedQuestionsTrainer, u"FlashCardStatus"_s},
        {STATE_VariantTrainer, u"FlashCardStatus"_s},
        {STATE_EvalStatus, u"EvalStatus"_s},
    };
    if (state == STATE_GuidedStatus)
        return guidedStatusClass();
    if (!classes.contains(state))
        throw std::logic_error(u"State '%1' not implemented!"_s.arg(state).toStdString());
    return classes[state];
}

QQuickItem *StatusView::createStatus(const QString &state)
{
    const FlashCard &cards =
        SessionData::getFlashCardByProductId(StatusManager::instance().currentProductId());
    QVariantMap properties;
    if (state == STATE_VariantTrainer && cards.animationVariantCount() > 0)
        properties[u"integratedFilter"_s] = QVariant::fromValue(Skins::createItem(u"VariantFilter"_s));
    return Skins::createItem(statusClass(state), properties);
}

QQuickItem *StatusView::createFilter(const QString &state) const
{
    if (m_status->property("hasTopicFilter").toBool())
        return Skins::createItem(u"FlashCardFilter"_s);
    if (state != STATE_EvalStatus || !SessionData::settings().evalAwardActive)
        return nullptr;
    return Skins::createItem(u"CompetitionPage"_s);
}

void StatusView::componentComplete()
{
    SkinnedComponent::componentComplete();
    if (!statusContainer)
        return;
    const QString state = StatusManager::instance().currentState();
    try {
        m_status = qobject_cast<IStatusComponent *>(createStatus(state));
    } catch (const std::exception &error) {
        Log4Flex::error(QString::fromUtf8(error.what()));
    }
    if (!m_status)
        return;
    if (filterContainer) {
        if (QQuickItem *filter = createFilter(state))
            place(filter, filterContainer);
    }
    place(m_status, statusContainer);
    updateElements();
    m_status->updateDecoImage(decoImage, decoRightImage);
}

void StatusView::updateElements()
{
    if (m_status)
        m_status->updateElements(lblTitle, breadcrumb, lblSubtitle);
}

void StatusView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &StatusView::updateElements);
}

void StatusView::leaveScreen()
{
    ImageCacheManager &images = ImageCacheManager::instance();
    images.clearImage(decoImage);
    images.clearImage(decoRightImage);
    SkinnedComponent::leaveScreen();
}

#include "moc_StatusView.cpp"
