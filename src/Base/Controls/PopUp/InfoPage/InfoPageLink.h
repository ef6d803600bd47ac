#pragma once

#include "IconButton.h"

/// Leads from a page of information to the next one.
class InfoPageLink : public IconButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IconButton::IconButton;
};
