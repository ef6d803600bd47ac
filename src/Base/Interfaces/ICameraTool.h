#pragma once

#include "IFileChooser.h"

/// The platform's camera: takes one photo for upload. The callbacks are those of IFileChooser.
class ICameraTool
{
public:
    virtual ~ICameraTool() = default;

    virtual void cameraTool(IFileChooser::Result result, IFileChooser::Error error) = 0;
};
