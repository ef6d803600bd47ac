#pragma once

#include "PracticeByTopicView.h"

/// The screen on which the student chooses a question sheet and practises it.
class PracticeByQuestionnaireView : public PracticeByTopicView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using PracticeByTopicView::PracticeByTopicView;

protected:
    QString textName() const override { return QStringLiteral("PracticeByQuestionnaire"); }
    QString decoImageName() const override { return QStringLiteral("decoPracticeByKnowledge.jpg"); }
};
