#pragma once

#include "VarnApplication.h"

/// An application object without screens. It keeps the error messages that it is asked to show.
class CoreTestApplication : public VarnApplication
{
public:
    QString clientType() const override { return QStringLiteral("Test"); }
    double scaleFactor() const override { return 1; }
    void showErrorMessage(const QString &message) override { errorMessages += message; }

    QStringList errorMessages;
};
