#pragma once

#include "InfoPage.h"

/// The explanation of a question.
class Hint2Page : public InfoPage
{
    Q_OBJECT
    QML_ELEMENT

public:
    using InfoPage::InfoPage;

    QString icon() const override { return QStringLiteral("iconHint2"); }
    double popUpTop() const override { return 154; }

protected:
    QString defaultTitleKey() const override { return QStringLiteral("Question.Hint2"); }
};
