#pragma once

#include <QStringList>

#include "VarnApplication.h"

/// An application without a screen that records the errors it is asked to show. Containers announce their
/// changes only while one exists.
class TestApplication : public VarnApplication
{
public:
    QString clientType() const override { return QStringLiteral("Test"); }
    double scaleFactor() const override { return 1; }
    void showErrorMessage(const QString &message) override { errorMessages.append(message); }

    QStringList errorMessages;
};
