#pragma once

#include "IPdfViewer.h"

/// Opens downloaded documents in the system's own viewer.
class PdfViewer : public IPdfViewer
{
public:
    void open(const DocumentUrlResponse &document) override;
};
