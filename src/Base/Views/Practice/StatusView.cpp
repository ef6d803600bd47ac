#include "StatusView.h"

#include "Accessors.h"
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
    return path.statusWrongCount() > 0 ? u"GuidedStepStatus"_s
           : path.completed()          ? u"GuidedFinishStatus"_s
                                       : u"GuidedStepFinishStatus"_s;
}

} // namespace

QString StatusView::statusClass(const QString &state)
{
    if (state == STATE_GuidedStatus)
        return guidedStatusClass();
    if (state == STATE_PracticeByKnowledge)
        return u"KnowledgeStatus"_s;
    if (state == STATE_EvalStatus)
        return u"EvalStatus"_s;
    if (Screen::is(state, Screen::OpenQuestions))
        return u"OpenFlashCardStatus"_s;
    if (Screen::is(state, Screen::TopicFilter | Screen::AnyKind))
        return u"FlashCardStatus"_s;
    throw std::logic_error(u"State '%1' not implemented!"_s.arg(state).toStdString());
}

QQuickItem *StatusView::createStatus(const QString &state)
{
    const FlashCard &cards = SessionData::getFlashCardByProductId(status().currentProductId());
    QVariantMap properties;
    if (state == STATE_VariantTrainer && cards.animationVariantCount() > 0)
        properties[u"integratedFilter"_s] = QVariant::fromValue(Skins::createItem(u"VariantFilter"_s));
    return Skins::createItem(statusClass(state), properties);
}

QQuickItem *StatusView::createFilter(const QString &state) const
{
    if (m_status->property("hasTopicFilter").toBool())
        return Skins::createItem(u"FlashCardFilter"_s);
    if (state != STATE_EvalStatus || !settings().evalAwardActive)
        return nullptr;
    return Skins::createItem(u"CompetitionPage"_s);
}

void StatusView::componentComplete()
{
    SkinnedComponent::componentComplete();
    if (!statusContainer)
        return;
    const QString state = status().currentState();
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
