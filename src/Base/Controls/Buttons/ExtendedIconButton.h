#pragma once

#include <QColor>

#include "IconButton.h"

/// An icon button that tells more: a second and a third label and a warning mark, for skins that show them.
class ExtendedIconButton : public IconButton
{
    Q_OBJECT
    OBSERVABLE(QColor, label2color, Label2color, Qt::black)
    OBSERVABLE(QString, label2, Label2, {})
    OBSERVABLE(bool, showLabel2, ShowLabel2, true)
    OBSERVABLE(QString, label3, Label3, {})
    OBSERVABLE(bool, showWarning, ShowWarning, false)
    /// Leads nowhere for now; a tap says why.
    OBSERVABLE(bool, dimmed, Dimmed, false)
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
