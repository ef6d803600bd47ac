#pragma once

#include "InfoPage.h"

/// The first hint to a question.
class Hint1Page : public InfoPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    using InfoPage::InfoPage;

    QString icon() const override;
    double popUpTop() const override { return 154; }

protected:
    QString defaultTitleKey() const override { return QStringLiteral("Question.Hint1"); }
};
