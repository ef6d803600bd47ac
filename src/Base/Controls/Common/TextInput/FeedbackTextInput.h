#pragma once

#include "TextField.h"

/// Shows the expected number beside the one that the student gave.
class FeedbackTextInput : public TextField
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit FeedbackTextInput(QQuickItem *parent = nullptr);

    /// The text does not fit.
    bool isTruncated() const { return textDisplay && textDisplay->property("truncated").toBool(); }

protected:
    QString accessibleRemark() const override;
};
