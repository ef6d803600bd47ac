#pragma once

#include "IPdfViewer.h"

/// Opens downloaded documents in the system's own viewer.
class PdfViewer : public IPdfViewer
{
public:
    /// Throws when the system has no viewer.
    void open(const DocumentUrlResponse &document) override;
};
