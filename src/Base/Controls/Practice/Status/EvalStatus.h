/*
 * Describes a page with three topics of the same build, each a set of four skin parts whose names
 * end in 1, 2 or 3.
 */
#pragma once

#include "IStatusComponent.h"
#include "TouchButton.h"

/// The parts of the training that the driving school wants to have rated, each with the way to its
/// questionnaire.
class EvalStatus : public IStatusComponent
{
    Q_OBJECT
    /// Who takes part can win something.
    Q_PROPERTY(bool hasCompetition READ hasCompetition CONSTANT)
    QML_ELEMENT

public:
    using IStatusComponent::IStatusComponent;

    static bool hasCompetition();
    // The first and last parameter bear the names of the parts below and would hide them in the
    // body; the definition therefore calls them title and subtitle.
    void updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle) override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QString decoImageName() const override;

    SkinPart<QQuickItem> lblTitle{this, "lblTitle"};
    SkinPart<QQuickItem> lblSubtitle{this, "lblSubtitle"};

private:
    static constexpr auto Required = SkinPartBase::Required;

    // The order of the fields matters: m_theory, m_practical and m_overall are filled by position.
    // Only kind is not marked as required.
    struct Topic
    {
        SkinPart<QQuickItem> group;
        SkinPart<QQuickItem> title;
        SkinPart<QQuickItem> kind;
        SkinPart<TouchButton> start;
    };
    Topic m_theory{{this, "grpEval1", Required},
                   {this, "lblTopicTitle1", Required},
                   {this, "lblTopic1"},
                   {this, "btnStartEval1", Required}};
    Topic m_practical{{this, "grpEval2", Required},
                      {this, "lblTopicTitle2", Required},
                      {this, "lblTopic2"},
                      {this, "btnStartEval2", Required}};
    Topic m_overall{{this, "grpEval3", Required},
                    {this, "lblTopicTitle3", Required},
                    {this, "lblTopic3"},
                    {this, "btnStartEval3", Required}};

    static void show(const Topic &topic, const QString &titleKey, bool isOffered, bool isFinished);
};
