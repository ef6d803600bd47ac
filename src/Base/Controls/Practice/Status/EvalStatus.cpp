/*
 * Offers up to three questionnaires: theory, practical and overall. Each button is tied to its
 * point when the part arrives, while updateElements() writes the texts and takes from the settings
 * which topics are shown and which are finished. The title and breadcrumb passed in are hidden, as
 * this page brings labels of its own.
 */
#include "EvalStatus.h"

#include "Accessors.h"
#include "Enum.h"
#include "EvalManager.h"
#include "GetText.h"
#include "ScreenReader.h"
#include "SettingContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void EvalStatus::partAdded(const SkinPartBase &part)
{
    IStatusComponent::partAdded(part);
    // Each call of partAdded() brings one part, so at most one of the three comparisons fits. The
    // inner lambda copies point, because it runs long after this call.
    const auto startWith = [&](const Topic &topic, const QString &point) {
        if (part == topic.start)
            connect(topic.start, &TouchButton::clicked, this,
                    [point] { EvalManager::instance().startPoint(point); });
    };
    startWith(m_theory, Enum::EVAL_POINT_Theory);
    startWith(m_practical, Enum::EVAL_POINT_Practical);
    startWith(m_overall, Enum::EVAL_POINT_Overall);
}

void EvalStatus::enterScreen()
{
    IStatusComponent::enterScreen();
    for (const QString &key : {u"EvalStatus.Subtitle3"_s, u"StatusView.EvalSelection"_s})
        ScreenReader::say(this, getText(key));
}

void EvalStatus::updateElements(QQuickItem *title, QQuickItem *breadcrumb, QQuickItem *subtitle)
{
    title->setVisible(false);
    breadcrumb->setVisible(false);
    writeLabel(subtitle, getText(u"StatusView.EvalSelection"_s));
    // lblTitle and lblSubtitle are the parts of this class, not the items passed in.
    writeLabel(lblTitle, getText(u"EvalStatus.Title"_s));
    writeLabel(lblSubtitle, getText(u"EvalStatus.Subtitle3"_s));
    show(m_theory, u"EvalStatus.Topic1"_s, settings().evalShowTopic1, settings().evalTopic1Finished);
    show(m_practical, u"EvalStatus.Topic2"_s, settings().evalShowTopic2, settings().evalTopic2Finished);
    show(m_overall, u"EvalStatus.Topic3"_s, settings().evalShowTopic3, settings().evalTopic3Finished);
}

void EvalStatus::show(const Topic &topic, const QString &titleKey, bool isOffered, bool isFinished)
{
    // Without a group there is nothing to fill yet. start is used below without a check of its
    // own, so a skin must bring both.
    if (!topic.group)
        return;
    topic.group->setVisible(isOffered);
    writeLabel(topic.title, getText(titleKey));
    writeLabel(topic.kind, getText(u"EvalStatus.Topics"_s));
    topic.start->setLabel(getText(isFinished ? u"EvalStatus.Finished"_s : u"EvalStatus.Start"_s));
    // A finished topic stays visible but cannot be started again.
    topic.start->setEnabled(!isFinished);
}

bool EvalStatus::hasCompetition()
{
    return settings().evalAwardActive;
}

QString EvalStatus::decoImageName() const
{
    // The rules of a competition take that place.
    return hasCompetition() ? QString() : u"decoEval.jpg"_s;
}

#include "moc_EvalStatus.cpp"
