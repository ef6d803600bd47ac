#pragma once

#include "PercentageDisplayBase.h"
#include "SkinnedComponent.h"

/// How many chapters of the e-book the student has completed in the language of the app.
class EbookStatistic : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit EbookStatistic(QQuickItem *parent = nullptr);

protected:
    void enterScreen() override;

    SkinPart<QQuickItem> lblChapters{this, "lblChapters", SkinPartBase::Required};
    SkinPart<QQuickItem> lblChapterCount{this, "lblChapterCount", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> ebookPercentage{this, "ebookPercentage", SkinPartBase::Required};

private:
    void updateText();
};
